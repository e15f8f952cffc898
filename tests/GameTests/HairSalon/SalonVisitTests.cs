using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.HairSalon.Tools;
using SnowTown.HairSalon.Water;
using SnowTown.Kit;
using SnowTown.Places;
using SnowTown.Playing;
using SnowTown.Shell.FirstTime;
using SnowTown.Shell.Records;
using SnowTown.Shell.Stars;

namespace GameTests.HairSalon;

public sealed class SalonVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "HairSalon" });
    readonly List<int> _earned = [];

    public SalonVisitTests()
    {
        (Record.FlowStep, Record.ShowCompleteTimes, Record.maxStar) = (FirstStep.Over, 1, 3);
        LumoRoot.GetInstance<GenerateStarSingal>()!.Add((_, points) => _earned.Add(points));
        _game.Wait(2.5f);
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;
    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;

    static string At(Vector3 place)
    {
        var seen = Camera.Main!.ToScreen(place);
        return $"{seen.X},{seen.Y}";
    }

    static bool Has<T>() where T : HairSalonBaseItem => SceneObject.FindFirst<T>() is { Object.Active: true, IsTouchEnabled: true };

    /// <summary>And lets it fly back.</summary>
    void Take(float seconds, string tool, string to)
    {
        _game.Drag(seconds, tool, to);
        _game.Wait(1);
    }

    /// <summary>Over every spot of her hair, and a while on each.</summary>
    void Rub<T>(float seconds) where T : HairSalonDwellItem
    {
        string[] spots = [.. SceneObject.FindAll<HairsalonWaterItem>().Select(spot => spot.Object.Name)];
        _game.Hold(0.5f, typeof(T).Name, spots[0]);
        foreach (var spot in spots)
        {
            _game.Hold(0.3f, spot);
            _game.Wait(seconds);
        }
        _game.Release();
        _game.Wait(3.5f);
    }

    void Cut()
    {
        foreach (var tuft in HairSalonScissorsView.Locks)
            if (Has<HairSalonScissorsView>())
                Take(0.6f, "HairSalonScissorsView", At(tuft.Middle));
        _game.Wait(3);
    }

    void Curl()
    {
        var strand = 0;
        foreach (var curler in SceneObject.FindAll<HairSalonCurlerView>().ToArray())
        {
            var place = Interface.ToScreen(curler.Transform.Position);
            Take(0.6f, $"{place.X},{place.Y}", At(HairSalonCurlerView.Strands[strand++].Middle));
        }
    }

    [Fact]
    public void WashedCutAndDyedHairWinsAStarAndIsHersTomorrow()
    {
        Cut();
        Rub<HairSalonShampooView>(0.4f);
        Rub<HairSalonShowerView>(0.4f);
        Rub<HairSalonDirerView>(0.9f);
        Assert.Equal([18, 18, 18, 18], _earned);
        Curl();
        _game.Until("object HairColorAuto", 20);
        _game.Wait(2);
        Assert.True(Girl.Dress.ItemIsDressed("hair_001_001"));

        _game.Tap("Hair salon_style_002");
        _game.Until($"object {GameFinishedStarView.Template}", 20);
        _game.Until("object NextButton");
        _game.Wait(1);
        _game.Tap("HairColorAuto");
        _game.Wait(2);
        _game.Tap("Hair salon_color_auto_002");
        _game.Wait(1);
        Assert.Equal(Enumerable.Repeat(18, 7), _earned);

        _game.Restart();
        _game.Wait(2);
        Assert.True(Girl.Dress.ItemIsDressed("hair_002_001"));
        Assert.Equal(11, LumoRoot.GetInstance<GameGlobalData>()!.curRoleInfos.hairColorIndex);
        Assert.Equal(HairColorData.Instance.GetPaintData(11), Girl.Appearance.HairDye);
        _game.Expect("row state GameRecordState currentStar 1");
        Assert.Equal(1, LumoRoot.GetInstance<GameCenterRecordModel>()!.CompleteHairSalonTime);
    }

    /// <summary>In the chair her hair hangs loose, with tufts. Who leaves in the middle has her own again, and her hat.</summary>
    [Fact]
    public void WhoLeavesInTheMiddleLooksAsBefore()
    {
        var hair = Girl.Dress.GetDressItemsByCategory("hair")[0];
        Assert.False(hair.IsActive);
        Take(0.6f, "HairSalonScissorsView", At(HairSalonScissorsView.Locks[0].Middle));
        Assert.Equal(4, SceneObject.FindAll<HairSalonCroppedHairAnim>().Count());
        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        Assert.True(hair.IsActive);
        Assert.Null(Girl.Dress.GetDressObject("hairforsalon"));
        Assert.Empty(SceneObject.FindAll<HairSalonCroppedHairAnim>());
    }
}

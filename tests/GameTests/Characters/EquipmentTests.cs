/*
 * Puts the skis-and-poles control on the girl and drives it with item taps, as a player would. The
 * game starts at its cover scene, the control is bound to the object her animation runs on, and
 * half a second passes after each tap. The result is then read from the saved record, the model's
 * name and the bones that the halves hang from.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests.Characters;

/// <summary>The pair of skis that she holds in the shop, and takes to the slope.</summary>
public sealed class EquipmentTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose() => _game.Dispose();

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;

    /// <summary>
    /// Taps build on one another: the third name in the last case undoes the second choice, so 7,
    /// 6, then 7 again.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7, "skis_002_003")]
    [InlineData(1, "skis_002_003", "skis_002_003")]                   // put back
    [InlineData(6, "skis_002_003", "skis_002_002")]
    [InlineData(7, "skis_002_003", "skis_002_002", "skis_002_002")]   // the pair before
    public void HerHandsAlwaysHoldAPair(int held, params string[] taps)
    {
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
        girl.Object.ActiveSelf = true;
        var control = girl.Object.Add<GameSkisAndPolesNewControl>();
        control.Init(girl.Animation.Object);
        _game.Wait(0.5f);
        foreach (var tap in taps)
        {
            control.OnItemClick(tap);
            _game.Wait(0.5f);
        }
        Assert.Equal((held, 1), (Record.SkiDressIndex, Record.SkiPolesDressIndex));
        Assert.Equal($"skis/skis_{held:D3}", control.Skis[0].Name);
        Assert.All(control.Skis[1..], half => Assert.Equal("Bip001 R Hand", half.Transform.Parent!.Object.Name));
        Assert.All(control.skipoles[1..], half => Assert.Equal("Bip001 L Hand", half.Transform.Parent!.Object.Name));

        // Kept before Destroy, because the parts are asked afterwards whether they still exist.
        var skis = control.Skis;
        control.Destroy();
        _game.Step();
        Assert.All(skis, part => Assert.False(part.Exists()));
    }
}

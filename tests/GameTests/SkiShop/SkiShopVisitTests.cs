/*
 * Tests the shop where she chooses her ski gear: what is put on, what is kept, what earns points
 * and what happens when she leaves too early. GoToTown and GoToShop are two ways in, the first
 * with the story over and two stars of three, the second straight to the shop and listening for
 * points. Tap presses an item's button directly, while the long visit goes through the screen.
 * Several tests destroy a control in mid-movement, which stands for leaving the scene.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Characters.Outfits;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Stars;
using SnowTown.SkiShop;

namespace GameTests.SkiShop;

public sealed class SkiShopVisitTests : IDisposable
{
    static readonly string[] Worn = ["goggles_002_001", "gloves_002_001", "helmet_002_001"];

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });
    /// <summary>
    /// Filled by the star signal once GoToShop has run. xUnit makes a new object for each case, so
    /// it starts empty.
    /// </summary>
    readonly List<int> _earned = [];

    /// <summary>
    /// The journal is read after the game has closed, so errors while closing fail the test too.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;
    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
    static LumoRoleDress Dress => Girl.Dress;

    void GoToTown()
    {
        (Record.FlowStep, Record.ShowCompleteTimes, Record.maxStar, Record.currentStar) = (FirstStep.Over, 1, 3, 2);
        Record.SetData("track_guide_over", 1);
        _game.Enter("Map");
        _game.Until("scene Map");
        _game.Wait(3.5f);
    }

    void GoToShop()
    {
        _game.Enter("SkiEquipment");
        _game.Until("scene SkiEquipment");
        _game.Wait(3);
        // Added when the shop has settled, so points given on the way in don't count.
        LumoRoot.GetInstance<GenerateStarSingal>()!.Add((_, points) => _earned.Add(points));
    }

    /// <summary>Also what lies beyond the wheel's edge.</summary>
    void Tap(string item, float wait = 0.6f)
    {
        SceneObject.Find(item)!.Get<GameSkiEquipItemButton>()!.OnButtonClick();
        _game.Wait(wait);
    }

    /// <summary>
    /// Looks at the direct children of the bone and takes those whose names begin with "bone_",
    /// which is how gear in a hand or on a foot is counted.
    /// </summary>
    static string[] OnBone(string bone) =>
        [.. Girl.Transform.Find(bone)!.Children.Select(part => part.Object.Name).Where(name => name.StartsWith("bone_"))];

    [Fact]
    public void WhatSheChoosesWinsAStarAndIsWhatSheSkisWithTodayAndTomorrow()
    {
        GoToTown();
        _game.Drag("1100,650", "500,650", 0.6f);
        _game.Wait(2);
        _game.Tap("SkiEquipmentButton");
        _game.Until("scene SkiEquipment", 20);
        _game.Wait(3);
        // Skis, poles and goggles are enough for the star. Gloves and helmet come after it and
        // must be kept all the same.
        foreach (var (kind, item) in new[] { ("skis", "skis_002_001"), ("skipoles", "ski_poles_002_001"), ("goggles", Worn[0]) })
            _game.Choose(kind, item);
        _game.Until($"object {GameFinishedStarView.Template}", 20);
        _game.Until("object NextButton");
        _game.Wait(1);
        _game.Choose("gloves", Worn[1]);
        _game.Choose("helmet", Worn[2]);
        Assert.True(Record.EquipmentComplete);

        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        // She came with 2 stars of 3, so the one won here fills the count.
        _game.Until("text 3 / 3");
        _game.Wait(2);
        _game.Tap("FreeStyleSkiingButton");
        _game.Until("scene FreeStypeSkiing", 20);
        _game.Wait(1);
        Assert.All(Worn, id => Assert.True(Dress.ItemIsDressed(id)));
        var gear = SceneObject.FindFirst<EquipmentControl>()!;
        // The shop's names and the scene's differ: choosing skis_002_001 gives model skis_005 and
        // index 5 in the record, and the poles go the same way.
        Assert.Equal(("skis/skis_005", "skipoles/ski_poles_005"), (gear.Skis[0].Name, gear.skipoles[0].Name));
        // One on each foot: a second would mean that an old pair was left on.
        Assert.Equal([1, 1], [OnBone("Bip001 L Foot").Length, OnBone("Bip001 R Foot").Length]);

        _game.Restart();
        _game.Until("object StartButton", 20);
        Assert.Equal((5, 5), (Record.SkiDressIndex, Record.SkiPolesDressIndex));
        Assert.All(Worn, id => Assert.True(Dress.ItemIsDressed(id)));
    }

    /// <summary>Taps too soon after another don't count, and no hand ever holds two pairs.</summary>
    [Fact]
    public void SkisTappedAgainGiveWayToThePairBefore()
    {
        GoToShop();
        Tap("skis_002_001");
        Tap("skis_003_002", wait: 0.1f);
        // Comes 0.1 seconds after the last tap and is ignored, so the index stays at the 10 of
        // skis_003_002.
        Tap("skis_004_001");
        Assert.Equal((10, 10), (Record.SkiDressIndex, Record.SkiUiStatusIndex));
        Assert.Equal(2, OnBone("Bip001 R Hand").Length);
        // The second tap on the same pair takes it back, and the 5 of skis_002_001 returns.
        Tap("skis_003_002");
        Assert.Equal((5, 5), (Record.SkiDressIndex, Record.SkiUiStatusIndex));
    }

    /// <summary>Also when she gets another pair while she hops.</summary>
    [Fact]
    public void NewSkisAreTriedAndComeBackIntoHerHand()
    {
        GoToShop();
        Tap("skis_002_001");
        // A share of 1 is fully under her feet, 0 is back in the hand.
        _game.Until(() => AreUnderHerFeet(1), 1.5f);
        // Tapped while the first pair is still under her feet, so the new one has to take over in
        // the middle of the hop.
        Tap("skis_003_002");
        _game.Until(() => AreUnderHerFeet(1), 1);
        _game.Until(() => AreUnderHerFeet(0), 3);
        Assert.Equal(2, OnBone("Bip001 R Hand").Length);

        // The pattern asks for exactly three things, the last two being the skis. With any other
        // number it is false, and Until goes on waiting.
        static bool AreUnderHerFeet(float share) =>
            SceneObject.FindFirst<GameSkisAndPolesNewControl>()!.Skis is [_, var left, var right]
                && left.Get<HeldUpright>()!.OnFoot == share && right.Get<HeldUpright>()!.OnFoot == share;
    }

    [Fact]
    public void SkisStillOnTheirWayAreHersToo()
    {
        GoToShop();
        Tap("skis_002_001", wait: 0.05f);
        // Destroyed 0.05 seconds after the tap, before the skis have arrived. The choice must be
        // in the record even so.
        SceneObject.Find("SceneManager")!.Get<GameSkisAndPolesNewControl>()!.Destroy();
        _game.Step();
        Assert.Equal((5, 5), (Record.SkiDressIndex, Record.SkiUiStatusIndex));
    }

    [Theory]
    [InlineData(false, "skis", "skis_003_001", 35)]
    [InlineData(true, "skis", "skis_003_001", 35)]
    [InlineData(false, "gloves", "gloves_003_001", 35)]
    [InlineData(true, "gloves", "gloves_003_001", 25)]
    [InlineData(true, "helmet", "helmet_003_001", 25)]
    [InlineData(true, "goggles", "goggles_003_001", 35)]
    [InlineData(false, "skis", "skis_001_001", 0)]              // everybody has those
    [InlineData(false, "skipoles", "ski_poles_001_001", 0)]
    public void OnlyWhatIsNewInThisVisitPays(bool hasWonHereBefore, string kind, string item, int points)
    {
        GoToShop();
        // Set after she is in the shop and before the first tap, as the pay for gloves depends on
        // it: 35 without an earlier win, 25 with one.
        Record.EquipmentComplete = hasWonHereBefore;
        _game.Open(kind);
        // Three taps put the item on, off and on again or leave it, yet at most one payment may
        // come of them.
        for (var i = 0; i < 3; i++)
            Tap(item);
        // A row with 0 points expects no signal at all, not a payment of 0.
        Assert.Equal(points > 0 ? [points] : [], _earned);
    }

    /// <summary>
    /// A helmet can't be seen on her while it still falls, and then its ears are pressed in. It must never stay so.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.45f)]
    public void WhoeverLeavesWhileTheHelmetComesHasItOnWithItsEars(float seconds)
    {
        GoToShop();
        _game.Open("helmet");
        Tap("helmet_005_001", wait: seconds);
        // Both waits must end before the helmet is in place, or the test would see nothing but the
        // finished state.
        Assert.False(IsWhole);
        SceneObject.Find("SceneManager")!.Get<GearDelivery>()!.Destroy();
        _game.Step();
        Assert.True(IsWhole);
    }

    /// <summary>
    /// Whole means active, with exactly two shapes on the mesh and both at 0. A helmet she doesn't
    /// have gives false, not an exception.
    /// </summary>
    static bool IsWhole => Dress.GetDressItem("helmet_005_001")! is { IsActive: true } helmet
        && helmet.ItemRenderers[0].Mesh!.Shapes is { Length: 2 } sides
        && Enumerable.Range(0, sides.Length).All(side => helmet.ItemRenderers[0].GetShape(side) == 0);
}

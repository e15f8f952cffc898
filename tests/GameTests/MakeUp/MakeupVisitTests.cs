/*
 * Plays whole visits to the make-up room and checks her face by comparing texture pixels with the
 * drawn patterns. The constructor listens for earned points and waits for the scene, and the tests
 * then work through MakeupPlay, single fingers or raw input events. Several go on to other scenes
 * to see what stays on her face. Since Body asks for the current role each time, it follows her
 * from scene to scene.
 */
using GameTests.Kit.Hands;
using GameTests.Spa;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;
using SnowTown.Clinic;
using SnowTown.Kernel.Contexts;
using SnowTown.MakeUp;
using SnowTown.Playing;
using SnowTown.Presentation.Sounds;
using SnowTown.Records;
using SnowTown.Shell.Stars;
using SnowTown.Spa;
using SnowTown.Stories;

namespace GameTests.MakeUp;

public sealed class MakeupVisitTests : IDisposable
{
    const string Face = "_LayerTex1", Eyes = "_LayerTex2";

    readonly Player _game = Player.Start(new() { Scene = "MakeUp" });
    readonly List<int> _earned = [];

    public MakeupVisitTests()
    {
        // Added before anything is put on, so that _earned holds the points of each payment in
        // order.
        LumoRoot.GetInstance<GenerateStarSingal>()!.Add((_, points) => _earned.Add(points));
        _game.Wait(2.5f);
    }

    public void Dispose() => _game.Dispose();

    static LumoRoleBody Body => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Body;

    /// <summary>How much of a piece is to be seen on her, or on another girl, from 0 to 1.</summary>
    static float Shown(string layer, string pattern, LumoRoleEntity? girl = null)
    {
        // Worn and drawn pixels are compared by the same index, so a pattern must have the size
        // and layout of the texture on her head.
        var worn = (girl?.Body ?? Body).GetRenderer(LumoRoleRendererID.Head)!.Materials[0].GetTexture(layer)!.Pixels().ToArray();
        var drawn = Resources.Get<Texture>(pattern)!.Pixels().ToArray();
        // Only nearly opaque pixels count, since paler ones mix with the skin and never show the
        // pattern's own colour.
        int[] full = [.. Enumerable.Range(0, drawn.Length).Where(i => drawn[i].A > 240)];
        // A pixel is shown if its three channel differences add up to less than 24: 10 + 6 + 4 =
        // 20 counts, 10 + 10 + 10 = 30 doesn't.
        return full.Count(i => Math.Abs(worn[i].R - drawn[i].R) + Math.Abs(worn[i].G - drawn[i].G)
            + Math.Abs(worn[i].B - drawn[i].B) < 24) / (float)full.Length;
    }

    [Fact]
    public void ThreeNewPiecesWinAStarAndStayOnHerFace()
    {
        _game.Open(LumoMakeupCategory.Lipstick);
        _game.Rub(LumoMakeupCategory.Lipstick);
        Assert.InRange(Shown(Face, "texture/lipstick/lipstick_001"), 0.85f, 1);
        _game.Open(LumoMakeupCategory.Eyeshadow);
        _game.Rub(LumoMakeupCategory.Eyeshadow, 2);
        Assert.InRange(Shown(Eyes, "texture/eyeshadow/eyeshadow_002"), 0.85f, 1);

        _game.Open(LumoMakeupCategory.Lipstick);
        // Wiping the mouth must leave the eyes alone; they lie in another layer.
        WipeOff(MakeupClearTag.Mouth);
        Assert.InRange(Shown(Face, "texture/lipstick/lipstick_001"), 0, 0.05f);
        Assert.InRange(Shown(Eyes, "texture/eyeshadow/eyeshadow_002"), 0.85f, 1);

        _game.Open(LumoMakeupCategory.Painting);
        _game.Rub(LumoMakeupCategory.Painting);
        Assert.InRange(Shown(Face, "texture/painting/painting_001"), 0.85f, 1);
        // The lipstick is gone by now but still counts: three new pieces, 35 points each, and
        // wiping neither adds a payment nor takes one back.
        Assert.Equal([35, 35, 35], _earned);
        _game.Until("object NextButton", 20);
        _game.Wait(1);
        _game.Tap("NextButton");
        _game.Until("scene Map", 20);
        Assert.True(LumoRoot.GetInstance<GameRecordStateModel>()!.MakeupComplete);
        Assert.Equal(1, LumoRoot.GetInstance<GameRecordStateModel>()!.currentStar);

        _game.Enter("DressUp");
        _game.Until("scene DressUp", 20);
        // Another skin exchanges the face below the painting for blush_deep. Both must be visible
        // afterwards, so the painting has to be laid on the new face.
        Body.Owner.Appearance[ShapingCategory.Skin] = 7;   // lips have another colour then
        Assert.InRange(Shown(Face, "texture/painting/painting_001"), 0.85f, 1);
        Assert.InRange(Shown(Face, "texture/face/blush_deep"), 0.85f, 1);
        _game.Enter("MakeUp");
        _game.Until("scene MakeUp", 20);
        // A new visit starts with a clean face, although she wore the painting everywhere else.
        Assert.InRange(Shown(Face, "texture/painting/painting_001"), 0, 0.05f);
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>Foam and fever need a clean face. Outside she is as she was, also where she speaks.</summary>
    [Fact]
    public void SpaAndClinicTreatACleanFaceAndTakeNothingFromHer()
    {
        const string butterfly = "texture/painting/painting_001";
        _game.Open(LumoMakeupCategory.Painting);
        _game.Rub(LumoMakeupCategory.Painting);

        Visit("Spa");
        // The spa treats a character of its own, so that one is examined instead of the current
        // role, as in the clinic below.
        Assert.InRange(Shown(Face, butterfly, SceneObject.FindFirst<SpaCharacterControl>()!.Character), 0, 0.1f);
        // Foam and water go over the whole face here, and the painting must still be there in the
        // restaurant.
        _game.Use("cleanser", 0.8f, SpaPlay.WholeFace);
        _game.Use("nozzle", 0.8f, SpaPlay.WholeFace);
        Visit("Clinic");
        Assert.InRange(Shown(Face, butterfly, SceneObject.FindFirst<ClinicSceneManager>()!.clinicModel), 0, 0.1f);

        Visit("Restaurant");
        Assert.InRange(Shown(Face, butterfly), 0.85f, 1);
        var stories = LumoStoryDialogManager.Instance!;
        stories.Run(stories.ShowDialog(LumoStoryDialogDB.GeneralLeft(GameRoleID.Lumo, ["I'm a butterfly!"], isBubble: false)));
        _game.Until("object Speaker", 5);
        // The speaker in the dialog is a separate figure and must wear the painting as well.
        Assert.InRange(Shown(Face, butterfly, SceneObject.Find("Speaker")!.Get<LumoRoleEntity>()), 0.85f, 1);
        Assert.Empty(_game.Journal.Errors);
    }

    void Visit(string scene)
    {
        _game.Enter(scene);
        _game.Until($"scene {scene}", 20);
        _game.Wait(2);
    }

    /// <summary>After each stroke the hand comes back, and takes a tool that she hasn't used.</summary>
    [Fact]
    public void HandsLeadToTheStar()
    {
        new HandFollower(_game).PlayUntil(() => _earned.Count == 3, 60);
        _game.Until("object NextButton", 20);
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>Also after mascara, from which she has looked away.</summary>
    [Fact]
    public void SheShowsBothCheeksForTheStarWhateverWonIt()
    {
        // Two payments are made directly, so the mascara is the third new piece and wins the star.
        MakeupPlay.Manager.PayForNew("one", isEasy: false);
        MakeupPlay.Manager.PayForNew("two", isEasy: false);
        _game.Open(LumoMakeupCategory.Eyelash);
        _game.Rub(LumoMakeupCategory.Eyelash);
        Assert.Equal("face_happylook", Body.Owner.Animation.CurrAnimData?.AnimName);
    }

    /// <summary>From temple to temple between two readings of the hand, over open eyes: their lids are painted, too.</summary>
    [Fact]
    public void AQuickHandLeavesNoGaps()
    {
        _game.Open(LumoMakeupCategory.Painting);
        MakeupPlay.Manager.View.ZoomCameraToCharacter(true);
        _game.Wait(0.6f);
        var seen = MakeupPlay.Manager.Areas.Of(LumoMakeupCategory.Painting, 3).Outlines.First()
            .Select(point => Camera.Main!.ToScreen(point)).ToList();
        // Stays 50 units inside both ends, so that the whole line lies on the face.
        var (left, right, y) = (seen.Min(p => p.X) + 50, seen.Max(p => p.X) - 50, seen.Average(p => p.Y));
        var skin = PaintSurface.Of(Body.GetRenderer(LumoRoleRendererID.Head)!);
        // Notes 60 evenly spaced spots of the skin, from i / 59 = 0 to 1, before the stroke
        // begins. A spot beside the face would have no value and fail here.
        var below = Enumerable.Range(0, 60).Select(i => skin.Below(new(float.Lerp(left, right, i / 59f), y))!.Value.Uv).ToList();

        string[] ends = [$"{left + MakeupPlay.HandBeside},{y - MakeupPlay.HandBeside}",
            $"{right + MakeupPlay.HandBeside},{y - MakeupPlay.HandBeside}"];
        // Each leg lasts a single sixtieth of a second, so the hand jumps across the whole face
        // between two readings and the stroke has to be filled in between.
        _game.Drag(1 / 60f, ["Painting_001", .. Enumerable.Range(0, 10).Select(i => ends[i % 2])]);
        var (worn, clean) = (Body.GetRenderer(LumoRoleRendererID.Head)!.Materials[0].GetTexture(Face)!,
            Resources.Get<Texture>("texture/face/blush")!);
        // Without smoothing each sample is a single pixel, so painted neighbours can't hide a gap.
        Assert.All(below, uv => Assert.NotEqual(clean.Sample(uv, smooth: false), worn.Sample(uv, smooth: false)));
    }

    /// <summary>Small hands lie on the screen with all their fingers.</summary>
    [Fact]
    public void ASecondFingerLeavesTheToolInTheFirstHand()
    {
        var mouth = Camera.Main!.ToScreen(MakeupPlay.Manager.Areas[MakeupClearTag.Mouth].Middles.First());
        // The first finger takes the eyeshadow and holds it over her mouth, while the second taps
        // the lipstick category.
        InputSystem.Feed(InputEvent.Press(Interface.ToScreen(SceneObject.Find("Eyeshadow_001")!.Transform.Position), 1));
        _game.Wait(0.1f);
        InputSystem.Feed(InputEvent.Move(new(mouth.X, mouth.Y), 1));
        _game.Wait(0.1f);
        var lipsticks = Interface.ToScreen(SceneObject.Find("Categories/Content/Lipstick")!.Transform.Position);
        InputSystem.Feed(InputEvent.Press(lipsticks, 2));
        _game.Wait(0.05f);
        InputSystem.Feed(InputEvent.Release(lipsticks, 2));
        _game.Wait(2);
        // If the second finger had switched the category, the eyeshadow would have given way to
        // the lipsticks within these two seconds.
        Assert.NotNull(SceneObject.Find("Eyeshadow_001"));
        InputSystem.Feed(InputEvent.Release(new(mouth.X, mouth.Y), 1));
        _game.Wait(1);
        // Once the first finger is up, the same category opens as usual.
        _game.Open(LumoMakeupCategory.Lipstick);
        Assert.NotNull(SceneObject.Find("Lipstick_001"));
    }

    [Fact]
    public void OnlyOneFingerCountsAfterwardsWhateverSheLeavesWith()
    {
        // Kept from before the change of scene, so that the volume at the end is read from the
        // same group.
        var music = SoundManagerPlayer.SetAudioGroup(SoundLayer.Music);
        _game.Open(LumoMakeupCategory.Eyeshadow);
        Assert.True(Pointers.MultiTouch);
        new Finger(_game).Press("Eyeshadow_001").Move(-200, 0);
        Assert.False(Pointers.MultiTouch);
        _game.Wait(1);
        Assert.InRange(music.Volume, 0, 0.9f);   // she has shut her eyes
        // She leaves with the finger still down and the tool in hand, so the room has to bring
        // back the music by itself.
        _game.Enter("Map");
        _game.Until("scene Map", 20);
        Assert.False(Pointers.MultiTouch);
        Assert.Equal(1, music.Volume);
    }

    void WipeOff(MakeupClearTag place)
    {
        var wheel = SceneObject.Find("Wheel")!.Get<SnowTown.Look.Parts.ChoiceWheel>()!;
        // Turns the wheel until its last item lies within 1.1 item heights of the middle. The
        // pause lets each step finish; otherwise the loop would read an old position and turn too
        // far.
        while (MathF.Abs(wheel.Items[^1].Transform.LocalPosition.Y) > wheel.itemSizeY * 1.1f)
        {
            wheel.onClickArrawButton(true);
            _game.Wait(0.4f);
        }
        MakeupPlay.Manager.View.ZoomCameraToCharacter(true);
        _game.Wait(0.6f);
        var seen = Camera.Main!.ToScreen(MakeupPlay.Manager.Areas[place].Middles.First());
        _game.Drag("makeup_item_clear", $"{seen.X},{seen.Y}", 0.6f);
        _game.Wait(1);
    }
}

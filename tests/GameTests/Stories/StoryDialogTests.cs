/*
 * Plays story dialogs in a running game and checks what shows, what closes them and where the girl
 * stands meanwhile. Either a test hands a dialog to Stories.Run or the game's own story brings one
 * up; then Wait, Tap, Press, Until and Step move the game on between the checks. The manager and
 * the girl are looked up at the moment of use, so a game must have been started first. The test of
 * the texts needs no dialog at all: it puts line after line into a single box and measures it.
 */
using System.Text.RegularExpressions;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Presentation.Texts;
using SnowTown.Records;
using SnowTown.Stories;

namespace GameTests.Stories;

public class StoryDialogTests
{
    const string BesideTheBox = "700,200";

    /// <summary>
    /// Looked up on every use and not kept, because each test starts its own game; before
    /// Player.Start there is no manager to rely on.
    /// </summary>
    static LumoStoryDialogManager Stories => LumoStoryDialogManager.Instance!;

    static LumoStoryDialogDataModel Romy(params string[] lines) =>
        LumoStoryDialogDB.GeneralLeft(GameRoleID.Report, lines, isBubble: false);
    static LumoStoryDialogDataModel Dave(params string[] lines) =>
        LumoStoryDialogDB.GeneralRight(GameRoleID.Judge, lines, isBubble: false);

    static LumoStoryDialogDataModel Her(params string[] lines) =>
        LumoStoryDialogDB.GeneralLeft(GameRoleID.Lumo, lines, isBubble: false);

    /// <summary>
    /// Takes the tags out before comparing, so "&lt;b&gt;One&lt;/b&gt;" counts as "One". The whole
    /// text must match: a view that holds only "On" doesn't say "One".
    /// </summary>
    static bool Says(string text) =>
        SceneObject.FindAll<StoryTextView>().Any(view => Regex.Replace(view.Object.Get<Label>()!.Text, "<.*?>", "") == text);

    /// <summary>
    /// Two quick presses are one answer; who mustn't be tapped away still hears the key; who has to go goes by himself.
    /// </summary>
    [Fact]
    public void EachLineIsClosedOnceByWhatMayCloseIt()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        var hasEnded = false;
        // The mask can't be tapped away here, which leaves two ways to close a line: the key, or
        // the 3 seconds of autoCloseTime.
        var dialog = Romy("One", "Two", "Three");
        (dialog.canClickMaskClose, dialog.autoClose, dialog.autoCloseTime) = (false, true, 3);
        Stories.Run(Stories.ShowDialog(dialog, () => hasEnded = true));
        game.Wait(1);
        // This tap must change nothing: "One" is still there 0.7 seconds later.
        game.Tap(BesideTheBox);
        game.Wait(0.7f);
        Assert.True(Says("One"));
        // Both presses come with no wait between them. If each counted, "Two" would be closed as
        // well and the check for it below would fail.
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        game.Wait(1.5f);
        Assert.True(Says("Two"));
        // With the 1.5 seconds before, 4 have gone by since the keys, more than the 3 after which
        // "Two" closes without any help.
        game.Wait(2.5f);
        Assert.True(Says("Three"));
        game.Until(() => hasEnded);
        game.Wait(0.1f);
        // The dialog has cleared up after itself, and Escape was spent on the line instead of
        // leading out of the scene.
        game.Expect("no object CameraParent");
        game.Expect("scene Shaping");
    }

    /// <summary>Whoever has nothing to say is passed over.</summary>
    [Fact]
    public void TwoSpeakInTurn()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        var heard = new List<string>();
        // Notes line i of whoever's turn it is, or "" when that speaker has no line i. Dave has
        // two lines and Romy three, so in the last round his i is 2 and ElementAtOrDefault gives
        // null, which becomes "".
        Stories.Run(Stories.ShowChatDialog(Romy("1", "3", "5"), Dave("2", ""), (i, said, _) =>
            heard.Add(said.contentTexts.ElementAtOrDefault(i) ?? "")));
        var read = new List<string>();
        // Goes on until the dialog has taken its CameraParent away; 200 rounds are the limit, so a
        // dialog that hangs fails in the comparisons below.
        for (var i = 0; i < 200 && SceneObject.Find("CameraParent") != null; i++)
        {
            // Looks before tapping, since the tap may close the line. A line seen in several
            // rounds is noted once, in the order of its first showing.
            foreach (var line in new[] { "1", "2", "3", "5" })
                if (Says(line) && !read.Contains(line))
                    read.Add(line);
            if (Stories.isUseMask)
                game.Tap(BesideTheBox);
        }
        // The callback comes for empty turns too: three rounds of two speakers make six entries.
        // On the screen only the four lines with words turn up.
        Assert.Equal(["1", "2", "3", "", "5", ""], heard);
        Assert.Equal(["1", "2", "3", "5"], read);
    }

    [Fact]
    public void WhoLeavesInMidSentenceTakesNobodyAlong()
    {
        using var game = Player.Start(new() { Scene = "Shaping" });
        var hasEnded = false;
        Stories.Run(Stories.ShowDialog(Dave("I'll never finish this"), () => hasEnded = true));
        game.Wait(1);
        game.Enter("Map");
        game.Until("scene Map", 20);
        game.Expect("no object CameraParent");
        // Leaving the scene is no ending: the callback stays uncalled, yet the mask must be gone
        // or it would go on catching taps on the map.
        Assert.False(hasEnded || Stories.isUseMask);
        Assert.Empty(game.Journal.Errors);
    }

    /// <summary>Her portrait takes her place while she speaks. Whoever breaks her off still finds her in the shop.</summary>
    [Fact]
    public void SheNeverStandsBesideHerself()
    {
        using var game = Player.Start(new() { Scene = "DressUp" });
        game.Until("scene DressUp", 20);
        game.Wait(1);
        Stories.Run(Stories.ShowDialog(Dave("You look great!"), null));
        game.Wait(1);
        Assert.True(IsInScene);
        // Clears his dialog first, so that hers is the only one when her figure is looked for.
        Stories.CleanAllDialog();
        Stories.Run(Stories.ShowDialog(Her("I know!"), null));
        game.Wait(1);
        Assert.False(IsInScene);
        // Breaks her off before the line has ended by itself; her figure has to come back by this
        // way too.
        Stories.CleanAllDialog();
        game.Wait(0.1f);
        Assert.True(IsInScene);
    }

    /// <summary>She leaves her chair only behind her close-up, and sits there again before that goes.</summary>
    [Theory]
    [InlineData("Restaurant", 1280)]
    [InlineData("Restaurant", 640)]
    [InlineData("DressUp", 1280)]
    public void NobodySeesHerPlaceEmpty(string scene, int width)
    {
        using var game = Player.Start(new() { Scene = scene, Width = width });
        game.Until($"scene {scene}", 20);
        game.Wait(2);
        // wasAway remembers that she was hidden at least once. Without it the test would also pass
        // if she never left and nothing in the loop had been checked.
        var (hasEnded, wasAway) = (false, false);
        Stories.Run(Stories.ShowDialog(Her("I know!"), () => hasEnded = true));
        // Looks after every single step, because an empty place might show for one picture only.
        for (var i = 0; !hasEnded; i++, game.Step())
        {
            // After some 90 steps the line is closed from here, again at each step until the
            // callback comes; so her return is watched as well as her leaving.
            if (i > 90)
                Stories.OnMaskClose();
            if (IsInScene)
                continue;
            wasAway = true;
            // While she is hidden, the close-up's camera must stand at its place, within 0.01 of
            // 0, and not be sliding in or out. Her empty place must lie between 100 and 360 across
            // the screen, where the close-up covers it.
            Assert.Equal(0, SceneObject.Find("CameraParent/Camera")!.Transform.LocalPosition.X, 0.01f);
            Assert.InRange(Camera.Main!.ToScreen(Girl.Transform.Position).X, 100, 360);
        }
        Assert.True(wasAway);
    }

    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
    /// <summary>
    /// One enabled renderer anywhere below her is enough to count as being there, so "away" means
    /// that the whole figure is switched off.
    /// </summary>
    static bool IsInScene => Girl.Object.GetAll<Renderer>(Search.Below).Any(renderer => renderer.Enabled);

    /// <summary>
    /// In any window she stands where the speaker leaves room; when she speaks herself, behind her own close-up.
    /// </summary>
    [Theory]
    [InlineData(960)]
    [InlineData(1280)]
    public void NobodyElseHidesHerOnTheSlope(int width)
    {
        using var game = Player.Start(new() { Scene = "FreeStypeSkiing", HasStories = true, Width = width });
        game.ConfirmCountry();
        game.Tap("Mia/Name");
        // The sign of SpeaksFrom tells the speaker's side. It is waited for, as the story begins
        // in its own time after the tap; the 2 seconds that follow let her reach her place.
        game.Until(() => Stories.SpeaksFrom < 0);
        game.Wait(2);
        Assert.InRange(PlaceOnScreen(), 0.58f, 0.8f);
        game.Tap(BesideTheBox);
        game.Until(() => Stories.SpeaksFrom > 0);
        game.Wait(2);
        Assert.InRange(PlaceOnScreen(), 0.74f, 0.86f);

        // A share of the window's width, so the same bounds hold for both widths: 0.58 is about
        // 557 of 960 and 742 of 1280.
        static float PlaceOnScreen() =>
            Camera.Main!.ToScreen(LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Transform.Position).X / Screen.Width;
    }

    /// <summary>
    /// All that is ever told, in each language and form of window: two lines, or more where the window is narrow.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 2)]
    [InlineData(960, 720, 3)]
    [InlineData(640, 720, 4)]
    [InlineData(1680, 720, 2)]
    public void EveryLineFitsItsPaper(int width, int height, int mostLines)
    {
        using var game = Player.Start(new() { Scene = "Shaping", Width = width, Height = height });
        var lines = LumoLocalization.dictionary.Keys.Where(key => key.Contains("_story_")).ToList();
        // If the keys were ever named differently the list would be empty, and the loops below
        // would find no faults in nothing.
        Assert.NotEmpty(lines);
        var box = LumoLoad.Instantiate<LumoStoryDialogItemControl>("StoryDialogRight", Stories.m_ItemParent)!;
        var faults = new List<string>();
        foreach (var language in LumoLocalization.knownLanguages.Order())
        {
            LumoLocalization.SetLanguage(language);
            foreach (var key in lines)
            {
                // Fills the gaps with long values, so that a line which fits here has room to
                // spare for shorter ones. Each capital X in the text is replaced.
                box.m_text.Text = LumoLocalization.Get(key).Replace("#name#", "Anna-Katharina").Replace("X", "-25");
                // The box gets one step to lay out the new text before it is measured.
                game.Step();
                var place = box.m_text.Object.Area.Size;
                if (place.Y > mostLines * 41 || box.m_text.PreferredSize.X > place.X + 1 || !box.m_text.Fits(leastScale: 1))
                    faults.Add($"{language} {key}: {place.Y / 41} lines");
            }
        }
        Assert.Empty(faults);
    }
}

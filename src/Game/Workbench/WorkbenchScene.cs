/*
 * Builds a canvas with a button that counts its presses and, for developers only, a set of doors
 * into the rest of the game. Doors adds the scene switcher and buttons for pages, trophies,
 * stories, rankings, a test run and a reset; OpenWheel fills the drag wheel with the lipsticks of
 * the makeup data.
 */
using SnowTown.Backstage.Online.Social;
using SnowTown.Characters.Looks;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Rankings.Lists;
using SnowTown.Rankings.Medals;
using SnowTown.Shell.Buttons;
using SnowTown.Shell.Loading;
using SnowTown.Shell.Wheels;
using SnowTown.Stories;

namespace SnowTown.Workbench;

/// <summary>A small scene for developers to try things in; the game never leads here.</summary>
static class WorkbenchScene
{
    [Scene("Workbench")]
    static void Build()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var count = 0;
        var label = canvas.Child("Count").Add<Label>(label => label.Text = "0");
        var button = canvas.Child("Button");
        button.Area.Position = new(0, -100, 0);
        button.Area.SetSize(240, 90);
        button.Add<Picture>(picture => picture.Color = Color.Hex(0xF7A8C4));
        // The count lives in the lambda and is raised before it is written, so the first press
        // shows 1.
        button.Add<Button>().Clicked += () => label.Text = $"{++count}";
        if (App.IsDeveloper)
            Doors(canvas);
    }

    /// <summary>Its last rows are lipsticks.</summary>
    static void OpenWheel()
    {
        var colors = LumoRoot.GetInstance<ILumoMakeupData>()!.GetItemList(LumoMakeupCategory.Lipstick)!;
        // Select makes the buttons only as Take walks through them, so the wheel is already open
        // by then. Each color needs at least one icon path, since the first is read unchecked.
        DragManager.Open().Take(colors.Select(color =>
        {
            var button = new SceneObject($"Lipstick{color.m_Index}").Sized(66, 66);
            Ui.Picture(button, "Icon", Resources.Get<Sprite>(color.m_IconPaths[0]), 66, 66, takesTouches: true);
            return button;
        }));
    }

    /// <summary>Into every place of the game, and back to its beginning.</summary>
    static void Doors(SceneObject canvas)
    {
        // Switched on as soon as the doors are built, and nothing here switches it off again.
        LumoDebugSettingsData.Instance.IsGodModeEnabled = true;
        // The list of excluded scenes is emptied, so the switcher leaves none out.
        canvas.Child("Doors").At(Corner.Left, 200, 0).Add<SimpleSceneSwitcher>(doors => doors._excludedSceneIds = []);
        Ui.Button<GameShowInterstitialButton>(canvas, "Pages", "", Palette.Sky).Sized(420, 80).At(Corner.Right, 260, 60);
        Ui.Button<Button>(canvas, "Trophies", "My trophies", Palette.Violet).Sized(420, 80)
            .At(Corner.Right, 260, 180).Clicked += TrophyPopup.Open;
        Ui.Button<SkipStoryButton>(canvas, "Stories", "", Palette.Amber).Sized(420, 80).At(Corner.Right, 260, -300);
        Ui.Button<Button>(canvas, "Countries", "Countries", Palette.Leaf).Sized(420, 80)
            .At(Corner.Right, 260, 300).Clicked += RankingsPopup.Open;
        Small("Leaderboard", "podium", 405).Object.Add<LeaderboardButtonView>();
        Small("Achievements", "trophy", 260).Object.Add<AchievementsButtonView>();
        Small("Wheel", "mirror", 550).Clicked += OpenWheel;
        var rank = Small("BetterRun", "skier", 115);
        // The tester sits on the button's own object and so lives as long as the button does.
        rank.Clicked += rank.Object.Add<TestRank>().testRunnerScore;
        Ui.Button<LumoResetButton>(canvas, "Reset", "Reset", Palette.Rose).Sized(420, 80).At(Corner.Right, 260, -60);

        // These stand in one row at height -180, with x 115, 260, 405 and 550: steps of 145 for a
        // width of 130 leave 15 between them.
        Button Small(string name, string icon, float x) =>
            Ui.Button(canvas, name, "", Palette.Mint, icon).Sized(130, 80).At(Corner.Right, x, -180);
    }
}

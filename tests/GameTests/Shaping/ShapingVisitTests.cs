/*
 * Chooses features in the shaping room and types names, then checks the girl, her record and the
 * star. Several tests restart the game to see what was saved, and therefore Girl and Record are
 * looked up afresh at each use instead of being held in fields. The constructor waits 2 seconds
 * before the first tap; after a restart the test has to do its own waiting.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests.Shaping;

public sealed class ShapingVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Shaping" });

    public ShapingVisitTests() => _game.Wait(2);

    public void Dispose() => _game.Dispose();

    static LumoRoleEntity Girl => LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
    static GameRoleDB Record => LumoRoot.GetInstance<GameGlobalData>()!.curRoleInfos;

    /// <summary>
    /// Opens the list of a category and taps one place in it. Places count from 1 and are written
    /// with three digits: Face and 3 give Face_003. The waits let the list open and the choice take
    /// effect.
    /// </summary>
    void Choose(ShapingCategory kind, int place)
    {
        if (kind != ShapingCategory.Eyebrow)
            _game.Tap($"Categories/Content/{kind}");
        _game.Wait(1);
        _game.Tap($"{kind}_{place:D3}");
        _game.Wait(1);
    }

    [Fact]
    public void WhatIsChosenIsHerFaceTomorrowAndThreeNewColoursWinAStar()
    {
        Choose(ShapingCategory.Eye, 1);     // the list of eyes runs backwards
        Choose(ShapingCategory.Face, 3);
        Choose(ShapingCategory.Mouth, 2);
        Choose(ShapingCategory.Nose, 2);
        Choose(ShapingCategory.Skin, 3);
        // Five choices bring no NextButton yet; it is expected only after two eye colours and an
        // eyebrow more.
        _game.Expect("no object NextButton");
        Choose(ShapingCategory.Eyecolor, 3);
        _game.Tap("Eyecolor_001");
        _game.Wait(1);
        _game.Tap("Categories/Content/Eyebrow");
        _game.Wait(1);
        _game.Tap("Eyebrow_002");
        _game.Until("object NextButton", 30);
        LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = FirstStep.Over;   // a new player has to be somebody
        _game.Tap("selectRole");
        _game.Until("object CloseButton", 20);
        _game.Wait(1);
        _game.Tap("CloseButton");
        _game.Wait(1);
        _game.Expect("object NextButton");

        _game.Restart();
        _game.Wait(2);
        ShapingCategory[] features = [ShapingCategory.Eye, ShapingCategory.Face, ShapingCategory.Mouth, ShapingCategory.Nose,
            ShapingCategory.Skin, ShapingCategory.Eyecolor, ShapingCategory.Eyebrow];
        // Appearance counts from 0, places from 1: Face 3 is stored as 2, Mouth 2 as 1. Eye is the
        // exception, since place 1 of its backward list is stored as 5. Eyecolor was chosen twice,
        // and the later choice, 001, counts.
        Assert.Equal([5, 2, 1, 1, 2, 0, 1], features.Select(feature => Girl.Appearance[feature]));
        _game.Expect("row state GameRecordState currentStar 1");
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>However quickly she is tapped, in the end each part has one shape and no rest of another one.</summary>
    [Fact]
    public void AStormOfTapsLeavesOneShape()
    {
        _game.Tap("Categories/Content/Face");
        _game.Wait(1);
        for (var tap = 0; tap < 30; tap++)
        {
            // Goes round Face_001, 002 and 003; the last tap is number 29, and 29 % 3 + 1 = 3, so
            // the third face has to win.
            _game.Tap($"Face_{tap % 3 + 1:D3}");
            _game.Wait(0.05f);
        }
        _game.Wait(1);
        var head = Girl.Body.GetRenderer(LumoRoleRendererID.Head)!;
        // Reads shapes 6 to 11. Only shape 9 may be at 100; anything above 0 beside it would be
        // left over from an earlier tap.
        Assert.Equal([0, 0, 0, 100, 0, 0], Enumerable.Range(6, 6).Select(head.GetShape));
        Assert.Equal(2, Record.facesize);
    }

    [Fact]
    public void ANewNameIsShownAndKept()
    {
        _game.Tap("rename");
        _game.Wait(1);
        // Four presses empty the name, and without a name Save is not offered.
        for (var letter = 0; letter < 4; letter++)
            _game.Press(Key.Backspace);
        _game.Wait(0.2f);
        _game.Expect("no object Save");
        _game.Type("zoë \"</>;");
        _game.Wait(0.2f);
        _game.Tap("Save");
        _game.Wait(2);
        _game.Expect("text ZOË");
        _game.Restart();
        Assert.Equal("ZOË", Record.name);
    }

    /// <summary>
    /// Letters of other alphabets, hyphen and apostrophe stay, and small letters become capitals.
    /// Slashes, dots, quotes, control characters and emoji are dropped, a long name is cut, and
    /// blanks alone leave an empty name.
    /// </summary>
    [Theory]
    [InlineData("anna-lena", "ANNA-LENA")]
    [InlineData("WWWWWWWWWWWWWWW", "WWWWWWWWWWWW")]
    [InlineData("さくら", "さくら")]
    [InlineData("юлия", "ЮЛИЯ")]
    [InlineData("   ", "")]
    [InlineData("../a\\b\n\u0000\"c'", "ABC'")]
    [InlineData("😀d'arc", "D'ARC")]
    public void ANameIsMadeOfLetters(string typed, string name) => Assert.Equal(name, GirlsName.Clean(typed));
}

/*
 * Turns the clothes wheel of the dressing room by arrows, by finger and by code, and checks where
 * it comes to rest. The constructor opens the scene and takes the wheel from it after a short
 * wait, and the tests then compare Middle, the thing nearest the centre, with the one expected.
 * The wheel rests between the second thing and the last but one. A last test covers plain lists,
 * where the thing in the middle of the screen grows as well.
 */
using SnowTown.Look.Parts;
using SnowTown.Playing;
using SnowTown.Styling;

namespace GameTests.DressUp;

/// <summary>The wheel that all styling scenes share, with the tops on it.</summary>
public sealed class ClothesWheelTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "DressUp" });
    readonly ChoiceWheel _wheel;

    public ClothesWheelTests()
    {
        _game.Wait(1.5f);
        _wheel = SceneObject.Find("Wheel")!.Get<ChoiceWheel>()!;
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Found anew at each read from the distance to height 0, so it also tells what is passing
    /// while the wheel rolls.
    /// </summary>
    int Middle => _wheel.Items.Index().MinBy(item => MathF.Abs(item.Item.Transform.LocalPosition.Y)).Index;
    int Last => _wheel.Items.Count - 1;

    [Fact]
    public void TheSecondThingLiesInTheMiddleFirst()
    {
        Assert.Equal(1, Middle);
        Assert.Equal([0.8f, 1, 0.8f], _wheel.Items.Take(3).Select(item => item.Transform.LocalScale.X));
        Assert.False(_wheel.UpArrow.Interactive);
        // The call goes past the switched-off arrow, so the wheel itself must refuse to go back
        // from index 1.
        _wheel.onClickArrawButton(false);
        _game.Wait(1);
        Assert.Equal(1, Middle);
    }

    [Fact]
    public void ArrowsGoOnByOneAndRestForAMoment()
    {
        _wheel.onClickArrawButton(true);
        _wheel.onClickArrawButton(true);   // too soon
        _game.Wait(1);
        Assert.Equal(2, Middle);
        Assert.Equal(0, _wheel.Items[2].Transform.LocalPosition.Y, 0.1f);
        // From index 2 to the last but one takes Last - 3 clicks, and the loop makes Last of them.
        // With 20 things that is 19 clicks where 16 would do, and the spare ones must change
        // nothing.
        for (var i = 0; i < Last; i++)
        {
            _game.Wait(0.25f);
            _wheel.onClickArrawButton(true);
        }
        _game.Wait(1);
        Assert.Equal(Last - 1, Middle);
        Assert.False(_wheel.DownArrow.Interactive);
    }

    /// <summary>However hard it is thrown, the first and the last thing never come to the middle.</summary>
    [Theory]
    [InlineData(180, 0.8f, 2)]
    [InlineData(180, 0.15f, 3)]
    [InlineData(300, 0.05f, 8)]
    [InlineData(300, 0.02f, 18)]
    [InlineData(-300, 0.02f, 1)]
    public void TheWheelFollowsTheFingerAndIsThrownOn(float units, float seconds, int middle)
    {
        // The same way in less time throws the wheel further: 180 units reach index 2 in 0.8
        // seconds but 3 in 0.15. The pull back ends at 1, where the wheel already stands.
        _game.Drag("1110,420", $"1110,{420 + units}", seconds);
        _game.Wait(1.5f);
        Assert.Equal(middle, Middle);
        Assert.Equal(0, _wheel.Items[middle].Transform.LocalPosition.Y, 0.1f);
    }

    /// <summary>It goes to the next new thing without a sound, and a finger may turn it on at any time.</summary>
    [Fact]
    public void OnlyWhoTurnsItHearsItTick()
    {
        var ticks = 0;
        _wheel.Ticked += () => ticks++;
        _wheel.RollTo(_wheel.Items[9]);
        _game.Wait(1.5f);
        Assert.Equal((9, 0), (Middle, ticks));
        _wheel.RollTo(_wheel.Items[2]);
        _game.Wait(0.5f);
        // Makes sure that the wheel is still between 9 and 2 when the arrow is clicked.
        Assert.InRange(Middle, 3, 8);
        _wheel.onClickArrawButton(true);
        _game.Wait(1.5f);
        // The click counts from the goal of the roll, 2, and not from the thing that is just
        // passing, so the wheel rests at 3.
        Assert.Equal(3, Middle);
        Assert.Equal(0, _wheel.Items[3].Transform.LocalPosition.Y, 0.1f);
        Assert.InRange(ticks, 1, 6);
    }

    [Fact]
    public void InPlainListsTheThingInTheMiddleOfTheScreenGrows()
    {
        var list = SceneObject.Find("Canvas_UI")!.Child("List");
        var (near, far) = (list.Child("Near"), list.Child("Far"));
        far.Transform.LocalPosition = new(0, 350, 0);
        near.Add<ItemBtnScrollFocus>();
        far.Add<ItemBtnScrollFocus>();
        _game.Wait(1);
        Assert.Equal((1, 0.8f), (near.Transform.LocalScale.X, far.Transform.LocalScale.X));
        // Far lies 350 above the list's middle, so moving the list down by 350 brings it to where
        // Near was.
        list.Transform.LocalPosition = new(0, -350, 0);
        _game.Wait(1);
        Assert.Equal((0.8f, 1), (near.Transform.LocalScale.X, far.Transform.LocalScale.X));
        // What has grown must also be the last among its siblings.
        Assert.Equal(far.Transform, list.Transform.Children[^1]);
    }
}

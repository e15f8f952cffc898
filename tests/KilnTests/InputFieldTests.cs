/// <summary>
/// Drives an input field through fed pointer and key events: a tap focuses it, typed text is cut to
/// its limit, keys are kept from the game while it writes, and Enter hands over the text and gives
/// the keyboard back.
/// </summary>
public class InputFieldTests : EngineTest
{
    [Fact]
    public void AFieldTakesTheKeyboardUntilThePlayerIsDone()
    {
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        canvas.Child("field").Add<Picture>();
        var field = canvas.Transform.Find("field")!.Object.Add<InputField>(f => f.Longest = 5);
        var ended = "";
        field.Ended += text => ended = text;
        Engine.Step();

        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        InputSystem.Feed(InputEvent.Press(middle));
        InputSystem.Feed(InputEvent.Release(middle));
        Steps(2);
        Assert.True(field.Focused);

        InputSystem.Feed(InputEvent.Press(Key.A));
        // Longest counts UTF-16 units: three letters and the emoji's two make 5, so the space
        // after it is already too much.
        InputSystem.Feed(InputEvent.Type("Ana😀 and more"));
        Engine.Step();
        Assert.Equal("Ana😀", field.Text);
        Assert.False(Keys.IsDown(Key.A));   // it writes, it doesn't steer

        // One backspace takes both halves of the emoji.
        InputSystem.Feed(InputEvent.Press(Key.Backspace));
        Engine.Step();
        InputSystem.Feed(InputEvent.Press(Key.Enter));
        Engine.Step();
        Assert.Equal("Ana", ended);
        Assert.True(Keys.IsDown(Key.A));
    }
}

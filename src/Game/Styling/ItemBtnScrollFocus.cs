using SnowTown.Kit.Buttons;

namespace SnowTown.Styling;

/// <summary>For things in plain lists: one near the middle of the screen grows and comes to the front.</summary>
public sealed class ItemBtnScrollFocus : SceneComponent
{
    const float Reach = 1.45f;   // metres of the interface, up and down
    const float Small = 0.8f, GrowSeconds = 0.8f, FrontAfter = 0.2f;

    bool? _isFocused;

    protected override void OnStart()
    {
        if (Object.Get<LumoUINormalButton>() is { } button)
            button.pressScale.Used = false;
    }

    protected override void OnFrame()
    {
        var isFocused = MathF.Abs(Transform.Position.Y) <= Reach;
        if (isFocused == _isFocused)
            return;
        _isFocused = isFocused;
        StopRoutines();
        Run(Focus(isFocused));
    }

    IEnumerator Focus(bool isFocused)
    {
        Tween.Cancel(Object);
        Tween.Scale(Object, new(isFocused ? 1 : Small), GrowSeconds).With(Ease.OutElastic);
        yield return Wait.Seconds(FrontAfter);
        Transform.SiblingIndex = isFocused ? Transform.Parent!.Children.Count - 1 : 0;
    }
}

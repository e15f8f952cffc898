/*
 * Shows and hides the button that leads into the map scene. InShow gates Show and Hide, so a
 * repeated call neither restarts the motion nor cancels it twice. A click stops the motion and
 * enters the scene without the base click, so no click signal or event goes out.
 */
namespace SnowTown.Kit.Buttons;

/// <summary>The way into the town: it springs up, breathes, and leads to the map.</summary>
public class LumoStartButton : LumoUINormalButton
{
    const float SpringSeconds = 0.8f, BreathSeconds = 1, BreathSize = 1.1f;

    public bool InShow;

    public void Show()
    {
        if (InShow)
            return;
        InShow = true;
        Object.ActiveSelf = true;
        PlayPingpong();
    }

    public void Hide()
    {
        if (!InShow)
            return;
        InShow = false;
        StopPingpong();
        Object.ActiveSelf = false;
    }

    protected override void OnClick()
    {
        StopPingpong();
        LumoMainController.EnterScene(LumoSceneID.Map);
    }

    protected virtual void PlayPingpong()
    {
        Tween.Cancel(Object);
        // At zero, the scale is too small for OnRegister to take it as the original one.
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Object, Vector3.One, SpringSeconds).With(Ease.OutElastic).Then(() =>
            Tween.Scale(Object, new(BreathSize), BreathSeconds).With(Ease.Linear).Repeat(-1, backAndForth: true));
    }

    protected virtual void StopPingpong()
    {
        // The breathing repeats without end, so it has to be cancelled before the scale is reset.
        Tween.Cancel(Object);
        Transform.LocalScale = Vector3.One;
    }
}

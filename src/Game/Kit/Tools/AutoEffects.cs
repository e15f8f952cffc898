using SnowTown.Kit.Buttons;

namespace SnowTown.Kit.Tools;

/// <summary>Blinks another object.</summary>
public sealed class UIAutoActive : SceneComponent
{
    /// <summary>Seconds, between changes and before the first one.</summary>
    public float timeDuration = 1, delayTime;
    public SceneObject? targetAnimObj;
    public bool stopEffect;

    float timeRecord;

    protected override void OnStart() => timeRecord = Clock.Now + delayTime;

    protected override void OnFrame()
    {
        if (stopEffect || !targetAnimObj.Exists() || timeRecord >= Clock.Now)
            return;
        targetAnimObj.ActiveSelf = !targetAnimObj.ActiveSelf;
        timeRecord = Clock.Now + timeDuration;
    }

    public void ShowEffect(bool pShow)
    {
        (stopEffect, timeRecord) = (!pShow, Clock.Now + delayTime);
        if (targetAnimObj.Exists())
            targetAnimObj.ActiveSelf = pShow;
    }
}

/// <summary>Turns another object for ever.</summary>
public sealed class UIAutoRotate : SceneComponent
{
    public SceneObject? targetAnimObj;
    public bool stopEffect;
    public Vector3 rotateAxis = Vector3.UnitY;

    /// <summary>Degrees in a second.</summary>
    public float rotateSpeed = 60;

    protected override void OnFrame()
    {
        if (!stopEffect && targetAnimObj.Exists())
            targetAnimObj.Transform.LocalRotation *= Turns.FromAngles(rotateAxis * (Clock.Delta * rotateSpeed));
    }

    public void ShowEffect(bool pShow) => stopEffect = !pShow;
}

/// <summary>Moves, turns and scales an object from its start on: a channel for each that is set.</summary>
public sealed class UIAutoTransform : SceneComponent
{
    /// <summary>Without a start: from where the object is. The legs as <see cref="Tween.Repeat"/> takes them.</summary>
    public sealed record Channel(Vector3 End, Vector3? Start = null, float Time = 1, Ease Ease = Ease.Linear, int Legs = 1,
        bool BackAndForth = false, bool World = false);

    /// <summary>Without it: its own object.</summary>
    public SceneObject? tweenTarget;
    public Channel? Position, Angles, Scale;

    protected override void OnStart()
    {
        var target = tweenTarget ?? Object;
        var pose = target.Transform;
        if (Position is { } way)
        {
            if (way.Start is { } start)
                _ = way.World ? pose.Position = start : pose.LocalPosition = start;
            Begin(way, Tween.Move(target, way.End, way.Time, way.World));
        }
        if (Angles is { } turn)
        {
            if (turn.Start is { } start)
                _ = turn.World ? pose.Angles = start : pose.LocalAngles = start;
            Begin(turn, Tween.Turn(target, turn.End, turn.Time, turn.World));
        }
        if (Scale is { } growth)
        {
            pose.LocalScale = growth.Start ?? pose.LocalScale;
            Begin(growth, Tween.Scale(target, growth.End, growth.Time));
        }
    }

    static void Begin(Channel channel, Tween tween) => tween.With(channel.Ease).Repeat(channel.Legs, channel.BackAndForth);
}

/// <summary>Lays out the texts of a message with one button, or with two beside each other.</summary>
public sealed class GameUIAlertViewContentAdjuster : SceneComponent
{
    /// <summary>The last two lie on their buttons.</summary>
    public Label title = null!, message = null!, buttonOne = null!, buttonTwo = null!;
    public float buttonOffsetX = 112;

    public void UpdateContent(string pTitle, string pMessage, string pButtonOne, string? pButtonTwo)
    {
        (title.Text, message.Text, buttonOne.Text, buttonTwo.Text) = (pTitle, pMessage, pButtonOne, pButtonTwo ?? "");
        var (one, two) = (ButtonOf(buttonOne), ButtonOf(buttonTwo));
        two.Object.ActiveSelf = !string.IsNullOrEmpty(pButtonTwo);
        one.SetLocal_X(two.Object.ActiveSelf ? -buttonOffsetX : 0);
        two.LocalPosition = one.LocalPosition with { X = buttonOffsetX };
    }

    static Transform ButtonOf(Label text) => text.Object.Get<LumoUINormalButton>(Search.Above | Search.Inactive)!.Transform;
}

using SnowTown.Look;

namespace SnowTown.Stories.Guides;

/// <summary>A hand that presses on a thing and pulls it to where it belongs.</summary>
public sealed class QWGuideDrag : SceneComponent
{
    const float Pause = 0.1f, PressSeconds = 0.3f, HoldSeconds = 0.3f, PullSeconds = 0.8f, RubSeconds = 0.4f, AwaySeconds = 0.3f;
    const float Pressed = 0.88f;

    Routine? m_DragCoroutine;

    public Picture m_HandeImage { get; set; } = null!;

    /// <summary>
    /// What it shows, in the interface's world: from the first place to the second, and rubbing on without letting go.
    /// </summary>
    public Vector3[] Way { get; private set; } = [];

    /// <summary>How long it stays at the end.</summary>
    public float RestSeconds { get; private set; }

    /// <summary>Rounds, unless it goes on until it is stopped.</summary>
    public int FingerMaxNum { get; set; } = 3;

    public static QWGuideDrag Add(SceneObject parent)
    {
        var hand = parent.Child("Drag").Sized(10, 10);
        var glove = Ui.Picture(hand, "Glove", Sprites.Glove, 120, 120);
        glove.Object.Area.Pivot = new(0.37f, 0.92f);
        glove.Object.Area.Position = default;
        hand.ActiveSelf = false;
        return hand.Add<QWGuideDrag>(drag => drag.m_HandeImage = glove);
    }

    /// <summary>Both places in the interface's world.</summary>
    public void Play(Vector3 startPos, Vector3 endPos, bool pLoop) => Play([startPos, endPos], pLoop);

    public void Play(Vector3[] way, bool pLoop, float restSeconds = 0.5f)
    {
        Stop();
        Object.ActiveSelf = true;
        (Way, RestSeconds) = (way, restSeconds);
        m_DragCoroutine = Run(Drag(pLoop));
    }

    public void Stop()
    {
        Tween.Cancel(Object);
        m_DragCoroutine?.Stop();
        Object.ActiveSelf = false;
    }

    IEnumerator Drag(bool loop)
    {
        m_HandeImage.Enabled = false;
        yield return Wait.Seconds(Pause);
        for (var round = 0; round < FingerMaxNum || loop; round++)
        {
            Transform.Position = Way[0];
            m_HandeImage.Enabled = true;
            m_HandeImage.Transform.LocalScale = Vector3.One;
            Tween.Scale(m_HandeImage.Object, new(Pressed), PressSeconds);
            yield return Wait.Seconds(PressSeconds + HoldSeconds);
            Tween.Move(Object, Way[1], PullSeconds, world: true).With(Ease.Linear);
            yield return Wait.Seconds(PullSeconds);
            foreach (var place in Way[2..])
            {
                Tween.Move(Object, place, RubSeconds, world: true);
                yield return Wait.Seconds(RubSeconds);
            }
            yield return Wait.Seconds(RestSeconds);
            m_HandeImage.Enabled = false;
            yield return Wait.Seconds(AwaySeconds);
        }
        Object.ActiveSelf = false;
    }
}

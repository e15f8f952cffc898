using SnowTown.Look;

namespace SnowTown.MakeUp;

/// <summary>A hand that shows a movement by itself: three times, then it rests and begins again.</summary>
public sealed class MakeupGestureMove : SceneComponent
{
    const int Plays = 3;
    const float Rest = 5, MoveSeconds = 0.5f, StaySeconds = 0.2f, BackSeconds = 0.2f;

    Routine? hand;
    Vector3 oriPos;

    /// <summary>In the interface's world.</summary>
    public Vector3 m_ToPos { get; set; }

    /// <summary>What is seen before the hand moves, one after the other.</summary>
    public Sprite[] m_Sprites { get; set; } = [Sprites.Glove];

    /// <summary>For each of them.</summary>
    public float m_Time { get; set; } = 0.2f;

    Picture m_Image => Object.Get<Picture>()!;

    public static MakeupGestureMove Add(SceneObject sheet)
    {
        var glove = Ui.Picture(sheet, "Gesture", Sprites.Glove, 106, 106);
        glove.Object.Area.Pivot = new(0.37f, 0.92f);
        glove.Enabled = false;
        return glove.Object.Add<MakeupGestureMove>();
    }

    /// <summary>Later: after a rest.</summary>
    public void StartGesture(bool later)
    {
        stop();
        hand = Run(PlayAnimation(later));
    }

    public void stop()
    {
        hand?.Stop();
        Tween.Cancel(Object);
        m_Image.Enabled = false;
    }

    IEnumerator PlayAnimation(bool later)
    {
        if (later)
            yield return Wait.Seconds(Rest);
        oriPos = Transform.Position;
        while (true)
        {
            for (var play = 0; play < Plays; play++)
                yield return Play();
            yield return Wait.Seconds(Rest);
        }
    }

    IEnumerator Play()
    {
        (Transform.Position, m_Image.Enabled) = (oriPos, true);
        foreach (var sprite in m_Sprites)
        {
            m_Image.Sprite = sprite;
            yield return Wait.Seconds(m_Time);
        }
        Tween.Move(Object, m_ToPos, MoveSeconds, world: true);
        yield return Wait.Seconds(MoveSeconds + StaySeconds);
        m_Image.Enabled = false;
        yield return Wait.Seconds(BackSeconds);
    }
}

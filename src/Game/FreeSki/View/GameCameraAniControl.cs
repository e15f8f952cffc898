/*
 * Flies the main camera along a smooth path round the runner. Entrance builds a template with two
 * animated points, Move and Look; CreateCameraAnim instantiates it, remembers it as the one flight
 * and plays it. In each late frame the camera is then blended from where it stood onto that path.
 * The camera must be set in mainCamera, or the flight leaves it alone.
 */
using SnowTown.Kit;

namespace SnowTown.FreeSki.View;

/// <summary>A flight of the main camera: one animated point leads it, it looks at the other.</summary>
public sealed class GameCameraAniControl : SceneComponent
{
    const float Seconds = 3.2f, JoinSeconds = 0.8f;

    /// <summary>
    /// Kept in one place for the run, because camera and flight are reached through static members.
    /// </summary>
    sealed class Shared
    {
        public Camera? Eye;
        public GameCameraAniControl? Flight;
    }

    /// <summary>Round her from the front, up close to her smile, and over her shoulder.</summary>
    static readonly Vector3[]
        Places = [new(-3.4f, 1, 5.6f), new(-0.9f, 1.55f, 3.4f), new(2.5f, 1.6f, 2.2f), new(3.1f, 2.4f, -2), new(0, 3.05f, -4.3f)],
        Targets = [new(0, 1.35f, 0), new(0, 1.5f, 0), new(0, 1.4f, 0.2f), new(0, 1.15f, 1.5f), new(0, 0.95f, 2.7f)];

    static readonly PerRun<Shared> _shared = new(() => new());

    Transform m_MoveTrans = null!, m_LookTrans = null!;
    ClipPlayer ani = null!;
    (Vector3 Place, Quaternion Turn) _from;
    float _joined;   // 1: the camera is on the way

    public static Camera? mainCamera { get => _shared.Value.Eye.OrNone(); set => _shared.Value.Eye = value; }

    public bool IsPlaying => ani.IsPlaying;

    /// <summary>It takes the place of one that is still under way.</summary>
    public static GameCameraAniControl CreateCameraAnim(string path, Transform parent)
    {
        // Done before the new flight is stored, or this would destroy the new one.
        ClearCameraAnim();
        var flight = LumoLoad.InstantiateOrCreate<GameCameraAniControl>(path, parent);
        _shared.Value.Flight = flight;
        flight.Play();
        return flight;
    }

    public static void ClearCameraAnim() => _shared.Value.Flight.OrNone()?.Object.Destroy();

    /// <summary>Before it begins: already the first picture is seen from there.</summary>
    public static void GoToStart(Camera eye, Transform parent)
    {
        // Move the eye first: the turn towards the target depends on where it stands.
        eye.Transform.Position = parent.ToWorld(Places[0]);
        eye.Transform.LookAt(parent.ToWorld(Targets[0]));
    }

    [Template("entranceAnim")]
    static void Entrance(SceneObject root)
    {
        // Play takes the points by their order, not their names: Move has to be the first child
        // and Look the second.
        root.Child("Move");
        root.Child("Look");
        var clip = new AnimationClip("entrance", Seconds);
        Way(clip, "Move", Places);
        Way(clip, "Look", Targets);
        root.Add<ClipPlayer>(player => player.Default = clip);
        root.Add<GameCameraAniControl>();
    }

    static void Way(AnimationClip clip, string point, Vector3[] places)
    {
        clip.Track(point, Property.PositionX, Through(places, 0));
        clip.Track(point, Property.PositionY, Through(places, 1));
        clip.Track(point, Property.PositionZ, Through(places, 2));
    }

    /// <summary>Smooth, at rest at both ends.</summary>
    static Curve Through(Vector3[] places, int axis)
    {
        // Five places make four equal steps of 0.8 s.
        var step = Seconds / (places.Length - 1);
        return new([.. places.Select((place, i) =>
        {
            // An inner point takes its slope from its two neighbours: for X at the second place
            // (2.5 + 3.4) / 1.6, about 3.7 metres a second. The ends have none, so the flight
            // starts and stops gently.
            var slope = i == 0 || i == places.Length - 1 ? 0 : (places[i + 1][axis] - places[i - 1][axis]) / (2 * step);
            return new Curve.Key(i * step, place[axis], slope, slope);
        })]);
    }

    void Play()
    {
        (m_MoveTrans, m_LookTrans) = (Transform.Children[0], Transform.Children[1]);
        ani = Object.Get<ClipPlayer>()!;
        ani.Play();
        // Puts both points at their first pose at once, without waiting for a frame.
        ani.Sample();
        // The blend starts from here, so the camera doesn't jump onto the path.
        if (mainCamera is { } eye)
            _from = (eye.Transform.Position, eye.Transform.Rotation);
    }

    protected override void OnLateFrame()
    {
        // Once the clip is over the camera is no longer touched and stays where the last frame put
        // it.
        if (!IsPlaying || mainCamera is not { } eye)
            return;
        // After 0.8 s the share is 1 and the camera follows the path exactly; the blend runs while
        // the points are already moving.
        _joined = MathF.Min(1, _joined + Clock.Delta / JoinSeconds);
        var share = Ease.InOutSine.At(_joined);
        eye.Transform.Position = Vector3.Lerp(_from.Place, m_MoveTrans.Position, share);
        // LookAt only yields the wanted turn; the next steps blend it with the one at the start,
        // so it must come after the new position and before the Slerp.
        eye.Transform.LookAt(m_LookTrans.Position);
        eye.Transform.Rotation = Quaternion.Slerp(_from.Turn, eye.Transform.Rotation, share);
    }
}

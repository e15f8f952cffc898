namespace SnowTown.Clinic;

/// <summary>A cable car far outside: it crosses the window now and then.</summary>
public class CableMove : SceneComponent
{
    static readonly Vector3 Window = new(1.25f, 1.18f, -1.389f);   // between the view and the bars

    public Vector3[] m_pointList { get; set; } = [];

    /// <summary>Seconds of a ride, and until the next one.</summary>
    public float m_animtime { get; set; } = 30;
    public bool IsDelay { get; set; }

    /// <summary>One goes up, and another one comes down.</summary>
    public static void AddBoth()
    {
        Add<CableMove>(0.05f, [new(0.80f, 0, 0), new(0, 0.04f, 0), new(-0.80f, 0.12f, 0)], isDelay: false);
        Add<CableMoveBack>(0, [new(-0.80f, 0.20f, 0), new(0, 0.12f, 0), new(0.80f, 0.06f, 0)], isDelay: true);
    }

    static void Add<T>(float nearer, Vector3[] way, bool isDelay) where T : CableMove, new()
    {
        var cable = new SceneObject("Cable");
        cable.Transform.Position = Window + new Vector3(0, 0, nearer * 0.01f);
        var car = Resources.Get<ObjectTemplate>("Clinic/CableCar")!.Create(cable.Transform);
        car.Transform.LocalPosition = way[0];
        car.Add<T>(ride => (ride.m_pointList, ride.m_animtime, ride.IsDelay) = (way, 14, isDelay));
    }

    protected override void OnStart() => Run(Ride());

    IEnumerator Ride()
    {
        yield return null;
        while (true)
        {
            if (IsDelay)
                yield return Wait.Seconds(m_animtime * 0.5f);
            Transform.LocalPosition = m_pointList[0];
            Tween.MoveAlong(Object, Way.Spline(m_pointList), m_animtime);
            yield return Wait.Seconds(m_animtime * 2);
        }
    }
}

/// <summary>The one that comes down.</summary>
public sealed class CableMoveBack : CableMove;

namespace SnowTown.Spa;

/// <summary>Places on her face that a tool has to reach, as texture places, and which of them it has reached.</summary>
/// <param name="reach">How near is near enough.</param>
/// <param name="m_PosData">All places.</param>
public sealed class SpaItemData(float reach, params Vector2[] m_PosData)
{
    readonly HashSet<int> m_FinishedData = [];

    public int Left => m_PosData.Length - m_FinishedData.Count;
    public bool IsAllFinished() => Left == 0;
    public void Clear() => m_FinishedData.Clear();

    public IEnumerable<Vector2> Open => m_PosData.Where((_, index) => !m_FinishedData.Contains(index));

    /// <summary>The first open place that is near, and reached from now on; null: there is none.</summary>
    public Vector2? Reach(Vector2 uv)
    {
        for (var i = 0; i < m_PosData.Length; i++)
            if (Vector2.Distance(m_PosData[i], uv) < reach && m_FinishedData.Add(i))
                return m_PosData[i];
        return null;
    }
}

/// <summary>Where the tools of a visit have to go.</summary>
public sealed class SpaData
{
    const float Dots = 0.048f;

    static readonly Vector2[] Cream =
    [
        new(0.6700f, 0.2137f), new(0.4545f, 0.2014f), new(0.7743f, 0.2967f), new(0.5555f, 0.3728f),
        new(0.3655f, 0.3155f), new(0.6601f, 0.5848f), new(0.4550f, 0.5841f), new(0.5610f, 0.5766f),
    ];

    public static readonly Vector2[] m_PimplePos =
    [
        new(0.5186f, 0.5664f), new(0.5957f, 0.5479f), new(0.5781f, 0.4639f), new(0.3838f, 0.3135f),
        new(0.4277f, 0.2354f), new(0.6709f, 0.3281f), new(0.7471f, 0.2871f),
    ];

    public static readonly Vector2 LeftEye = new(0.760f, 0.462f), RightEye = new(0.352f, 0.462f), Nose = new(0.556f, 0.395f);

    /// <summary>For foam and cream, and for the water that takes them away.</summary>
    public readonly SpaItemData m_PaintPosList = new(0.06f, Cream), m_NozzlePos = new(0.1f, Cream);

    public readonly SpaItemData m_PimpleData = new(Dots, m_PimplePos), m_PimpleSwabData = new(Dots, m_PimplePos);
    public readonly SpaItemData m_PouchData = new(0.035f, new(0.3468f, 0.3852f), new(0.7603f, 0.3815f));
    public readonly SpaItemData m_ConcealerData = new(0.063f, new(0.3426f, 0.3210f), new(0.4692f, 0.3506f), new(0.6687f, 0.3404f), new(0.7533f, 0.3211f));

    /// <summary>Foam and cream begin anew.</summary>
    public void InitCleanserData()
    {
        m_PaintPosList.Clear();
        m_NozzlePos.Clear();
    }
}

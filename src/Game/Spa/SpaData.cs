using SnowTown.Characters.Motion;

namespace SnowTown.Spa;

/// <summary>Places on her face that a tool has to reach, as texture places, and which of them it has reached.</summary>
/// <param name="reach">How near is near enough.</param>
/// <param name="m_PosData">All places.</param>
public sealed class SpaItemData(float reach, params Vector2[] m_PosData)
{
    readonly HashSet<int> m_FinishedData = [];

    public int Left => m_PosData.Length - m_FinishedData.Count;
    public bool IsAllFinished() => Left == 0;
    public bool IsFinished(int index) => m_FinishedData.Contains(index);

    /// <summary>False: it was reached before.</summary>
    public bool AddFinished(int index) => m_FinishedData.Add(index);
    public void Clear() => m_FinishedData.Clear();

    public IEnumerable<Vector2> Open => m_PosData.Where((_, index) => !IsFinished(index));

    /// <summary>The first open place that is near, and reached from now on; null: there is none.</summary>
    public Vector2? Reach(Vector2 uv)
    {
        for (var i = 0; i < m_PosData.Length; i++)
            if (Vector2.Distance(m_PosData[i], uv) < reach && AddFinished(i))
                return m_PosData[i];
        return null;
    }
}

/// <summary>What she does in the spa, and where the tools of a visit have to go.</summary>
public sealed class SpaData
{
    public static readonly QWAnimationData
        CA_Spa_Standby = Once("face_standby"), CA_Spa_See = Once("face_see"), CA_Spa_CloseEyes = Once("face_close_eye"),
        CA_Spa_OpenEyes = Once("face_open_eye"),
        CA_Face_Pain = Spoken("face_pain"), CA_Face_Perfume = Spoken("face_perfume"), CA_Face_Oh = Spoken("face_oh"),
        CA_Face_Blow = Once("face_blow"), CA_Face_Hum = Spoken("face_hum"), CA_Face_Shiver = Spoken("face_shiver"),
        CA_Face_Sneeze = Spoken("face_sneeze");

    static readonly float Dots = MathF.Sqrt(0.001f);

    static readonly Vector2[] Cream =
    [
        new(0.6699755f, 0.2137244f), new(0.454484f, 0.2014213f), new(0.7742913f, 0.2967f), new(0.5555422f, 0.3728214f),
        new(0.3655397f, 0.3154756f), new(0.6601384f, 0.5848465f), new(0.4550103f, 0.5841321f), new(0.5609996f, 0.5766369f),
    ];

    public static readonly Vector2[] m_PimplePos =
        [.. new Vector2[] { new(531, 580), new(610, 561), new(592, 475), new(393, 321), new(438, 241), new(687, 336),
            new(765, 294) }.Select(pixel => pixel / 1024)];

    public static readonly Vector2 LeftEye = new(0.760f, 0.462f), RightEye = new(0.352f, 0.462f), Nose = new(0.556f, 0.395f),
        Lips = new(0.556f, 0.250f);

    /// <summary>For foam and cream, and for the water that takes them away.</summary>
    public readonly SpaItemData m_PaintPosList = new(0.06f, Cream), m_NozzlePos = new(0.1f, Cream);

    public readonly SpaItemData m_PimpleData = new(Dots, m_PimplePos), m_PimpleSwabData = new(Dots, m_PimplePos);
    public readonly SpaItemData m_PouchData = new(MathF.Sqrt(0.0005f), new(0.3468242f, 0.3852028f), new(0.7602941f, 0.3814975f));
    public readonly SpaItemData m_ConcealerData = new(MathF.Sqrt(0.004f), new(0.3425685f, 0.3210215f),
        new(0.4691529f, 0.3506197f), new(0.6687119f, 0.3404155f), new(0.7533531f, 0.3210792f));

    static QWAnimationData Once(string clip) => new(clip, "", WrapMode.Once);
    static QWAnimationData Spoken(string clip) => new(clip, $"voice/player@{clip}", WrapMode.Once);

    /// <summary>Foam and cream begin anew.</summary>
    public void InitCleanserData()
    {
        m_PaintPosList.Clear();
        m_NozzlePos.Clear();
    }
}

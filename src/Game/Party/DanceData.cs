namespace SnowTown.Party;

public enum DanceGameState
{
    None = -1,
    Start = 0,
    Stop = 1,
    Over = 2,
}

/// <summary>How fast rings shrink.</summary>
public enum DanceGrade
{
    None = -1,
    Easy = 0,
    Normal = 1,
    Hard = 2,
}

/// <summary>Where a ring appears, in units from the middle of the screen.</summary>
public sealed class LumoDanceOneButtonClickData(float x, float y)
{
    public float ButtonPosX { get; set; } = x;
    public float ButtonPosY { get; set; } = y;
}

/// <summary>Where two linked rings appear.</summary>
public sealed class LumoDanceTwoButtonClickData(float x1, float y1, float x2, float y2)
{
    public float Button1PosX { get; set; } = x1;
    public float Button1PosY { get; set; } = y1;
    public float Button2PosX { get; set; } = x2;
    public float Button2PosY { get; set; } = y2;
}

/// <summary>One dance; every visit begins with a new one.</summary>
public sealed class DanceData
{
    /// <summary>So much gold wins the star.</summary>
    public const int Enough = 100;

    const int RowsKeptBack = 3;

    public readonly Signal danceMissSignal = new();
    // points (-1: it should have been left alone), and where
    public readonly Signal<int, Vector3> danceClickButtonSignal = new();
    public readonly Signal danceClickPerfectSignal = new();
    public readonly Signal danceStartGameSignal = new();

    public DanceGameState gameState = DanceGameState.None;
    public int ScoreNum;

    /// <summary>It can fall below 0.</summary>
    public int goldScore;
    public bool isCanCreateGymBtn;
    public DanceGrade danceCrtGrade = DanceGrade.Easy;

    /// <summary>Seconds of the song from ring to ring: two beats.</summary>
    public float delayTime = 1.2f;

    /// <summary>Of 100 rings, so many more than one are double.</summary>
    public int DoubleButtonRatio;

    public List<int> randmOneButtonIndexList = [], randmTwoButtonIndexList = [];
    public LumoDanceOneButtonClickData[] mDanceOneButtonDatas = [];
    public LumoDanceTwoButtonClickData[] mDanceTwoButtonDatas = [];

    public void InitDanceData()
    {
        mDanceOneButtonDatas = [new(177, 116), new(-235, 104), new(171, -211), new(-246, -186), new(-15, -55)];
        mDanceTwoButtonDatas =
        [
            new(-246, -203, 180, -123), new(-243, 83, 223, 135), new(-245, -209, 181, -125), new(-206, 94, 180, 135),
            new(-270, -226, 190, -166),
        ];
    }

    public LumoDanceOneButtonClickData getDanceOneButtonData() => Draw(mDanceOneButtonDatas, randmOneButtonIndexList);
    public LumoDanceTwoButtonClickData getDanceTwoButtonData() => Draw(mDanceTwoButtonDatas, randmTwoButtonIndexList);

    /// <summary>None of the last three.</summary>
    static T Draw<T>(T[] rows, List<int> last)
    {
        int index;
        do
            index = Chance.Shared.Next(0, rows.Length);
        while (last.Contains(index));
        last.Add(index);
        if (last.Count > RowsKeptBack)
            last.RemoveAt(0);
        return rows[index];
    }
}

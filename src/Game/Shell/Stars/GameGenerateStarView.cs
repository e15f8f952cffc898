using SnowTown.Foundation.Extensions;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Shell.Stars;

/// <summary>Pays for every finished step: lets coins pop up that together carry its points.</summary>
public sealed class GameGenerateStarView : GameView
{
    const int EnoughPoints = 99;
    const float ShortestPause = 0.4f, LongestPause = 0.61f;
    const int FirstMirrored = 2;

    /// <summary>Where each coin may lie, from x to y along the lower edge.</summary>
    public Vector2[] starRange = [];
    public float y;
    public string starPerfabName = "Gold";
    public string parentName = "Anchor_Bottom";

    /// <summary>Null: the object with the name above.</summary>
    public Transform? m_ParentTransform;

    /// <summary>The points asked for in this visit.</summary>
    int allValue;
    SceneObject?[] stars = [];

    [Inject] public GenerateStarSingal generateStarSingal { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(generateStarSingal, startGenerateStar);
    }

    protected override void OnStart()
    {
        base.OnStart();
        stars = new SceneObject?[starRange.Length];
        m_ParentTransform ??= SceneObject.Find(parentName)?.Transform;
        m_ParentTransform?.Object.AddMissingComponent<CoinSwipe>();
    }

    void startGenerateStar(int count, int value)
    {
        if (allValue > EnoughPoints || count <= 0)
            return;
        allValue += value;
        if (allValue > EnoughPoints)
            StarOnItsWay.Note();
        Run(GenerateArrayStar(CoinShares.Of(count, value), isSounding: value % count != 0));
    }

    IEnumerator GenerateArrayStar(int[] shares, bool isSounding)
    {
        for (var i = 0; i < shares.Length; i++)
        {
            var coin = MakeCoin(i, shares[i]);
            if (i == shares.Length - 1 && coin.Exists())
                // who has a star knows coins
                coin.Get<GameGoldMoveView>(Search.Below)!.Invites = !recordStateModel.DressupComplete;
            yield return Wait.Seconds(Chance.Shared.Next(ShortestPause, LongestPause));
            if (isSounding && coin.Exists())
                LumoAudio.PlaySound(LumoAudioID.Button_Click_05);
        }
    }

    /// <summary>The next one where no coin of an earlier step lies; if there is none, it lies on top.</summary>
    int FreeSlot(int wanted)
    {
        for (var i = 0; i < stars.Length; i++)
            if (!stars[(wanted + i) % stars.Length].Exists())
                return (wanted + i) % stars.Length;
        return wanted;
    }

    SceneObject? MakeCoin(int number, int points)
    {
        var slot = FreeSlot(Math.Min(number, starRange.Length - 1));
        var coin = LumoLoad.Instantiate(starPerfabName, m_ParentTransform);
        if (coin == null)
            return null;
        var view = coin.Get<GameGoldMoveView>(Search.Below)!;
        (view.value, view.isLeft) = (points, slot >= FirstMirrored);
        coin.Transform.LocalPosition = new(Chance.Shared.Next(starRange[slot].X, starRange[slot].Y), y, 0);
        return stars[slot] = coin;
    }
}

/// <summary>How many points each coin carries.</summary>
public static class CoinShares
{
    /// <summary>Even if that's possible; else the last coin takes what the others leave.</summary>
    public static int[] Of(int count, int value)
    {
        var shares = new int[count];
        if (value % count == 0)
        {
            Array.Fill(shares, value / count);
            return shares;
        }
        Array.Fill(shares, value / (count - 1));
        shares[^1] = value % (count - 1);
        return shares;
    }
}

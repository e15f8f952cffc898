using SnowTown.HairSalon.OnHair;
using SnowTown.Look;

namespace SnowTown.HairSalon.Water;

/// <summary>All spots on her hair that are washed and dried.</summary>
public sealed class HairsalonWaterControl : SceneComponent
{
    const float Pours = 60, Drips = 0.8f;   // drops a second: below the shower, and out of each wet spot

    /// <summary>From the middle of her head; all of them are seen from the front.</summary>
    static readonly Vector3[] Places =
    [
        new(0, 0.92f, 0.4f), new(0.60f, 0.78f, 0.3f), new(-0.60f, 0.78f, 0.3f), new(0.90f, 0.18f, 0.2f),
        new(-0.90f, 0.18f, 0.2f), new(0.86f, -0.48f, 0.2f), new(-0.86f, -0.48f, 0.2f), new(0, 1.22f, -0.1f),
    ];

    HairsalonWaterItem[] m_ItemList = [];

    public HairSalonRoleControl m_RoleControl { get; set; } = null!;

    public int Count => m_ItemList.Length;

    /// <summary>The shower is on her hair.</summary>
    public bool Poured { get; set; }

    public Runlets Runlets { get; set; } = null!;

    /// <summary>Where this step isn't done yet, over her head from one side to the other.</summary>
    public IEnumerable<HairsalonWaterItem> Missing(HairsalonCategory step)
    {
        var middle = m_ItemList.Aggregate(Vector3.Zero, (sum, spot) => sum + spot.Transform.Position / Count);
        return m_ItemList.Where(spot => spot.Wants(step))
            .OrderBy(spot => MathF.Atan2(spot.Transform.Position.X - middle.X, spot.Transform.Position.Y - middle.Y));
    }

    /// <summary>Shampoo is in the hand: rings show where foam is missing.</summary>
    public bool ShowsGaps { get; set; }

    protected override void OnFrame()
    {
        var wet = 0;
        foreach (var spot in m_ItemList)
        {
            wet += spot.IsWet ? 1 : 0;
            spot.Ring.ActiveSelf = ShowsGaps && spot.Wants(HairsalonCategory.Shampoo);
        }
        Runlets.Flow = Poured ? Pours : Drips * wet;
    }

    public static HairsalonWaterControl AddTo(SceneObject sheet, HairSalonRoleControl salon)
    {
        var layer = Ui.Layer(sheet, "Water");
        var runlets = layer.Add<Runlets>(it => it.Salon = salon);
        return layer.Add<HairsalonWaterControl>(control =>
        {
            (control.m_RoleControl, control.Runlets) = (salon, runlets);
            control.m_ItemList = [.. Places.Select((place, i) => Spot(layer, salon, place, i + 1))];
        });
    }

    static HairsalonWaterItem Spot(SceneObject layer, HairSalonRoleControl salon, Vector3 place, int number)
    {
        var spot = layer.Child($"Spot{number}").Sized(10, 10);
        Clinging On(Clinging.Kind what) =>
            spot.Child(what.Name).Add<Clinging>(it => (it.Salon, it.What, it.Direction) = (salon, what, place));
        var foam = On(Clinging.Foam);
        spot.Add<SeenThere>(it => it.Place = () => foam.Place);
        var ring = Ui.Picture(spot, "Ring", Sprites.Ring, 58, 58).Object;
        Tween.Scale(ring, new(1.2f), 0.6f).With(Ease.InOutSine).Repeat(-1, backAndForth: true);
        return spot.Add<HairsalonWaterItem>(it =>
            (it.index, it.m_pao, it.m_water, it.Ring) = (number, foam, On(Clinging.Drops), ring));
    }

    /// <summary>Foam comes up at one spot after the other; true when it does just now.</summary>
    public bool ShowPao(Vector3 trigger, Action onShow) => Array.Exists(m_ItemList, spot => spot.ShowPaoHit(trigger, onShow));

    public void RemovePao(Vector3 trigger, Action onClear)
    {
        foreach (var spot in m_ItemList)
            spot.ClearPaoHit(trigger, onClear);
    }

    public void AddDropWater()
    {
        foreach (var spot in m_ItemList)
            spot.AddDropWater();
    }

    public void RemoveDropWater(Vector3 trigger, Action onClear)
    {
        foreach (var spot in m_ItemList)
            if (spot.ClearWaterHit(trigger, onClear) is { } part)
                m_RoleControl.Hair.Dry(part == 7 ? 3 : 1);
    }

    public void StopWaterShake()
    {
        foreach (var spot in m_ItemList)
            spot.StopWaterShake();
    }
}

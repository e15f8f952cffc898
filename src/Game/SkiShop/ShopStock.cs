using SnowTown.Kit;

namespace SnowTown.SkiShop;

/// <summary>
/// Everything that stands in the shop. What she has is missing there: it flies to her, and what she had flies back to its place.
/// </summary>
public sealed class ShopStock : SceneComponent
{
    const float HomeSeconds = 0.3f, Arc = 0.35f;
    const float Thickness = 0.014f;   // of half a pair

    static readonly (string Folder, string Name)[] Pairs = [("skis/", "skis_"), ("skipoles/", "ski_poles_")];
    // tips up, picture ahead
    static readonly Quaternion Upright = Quaternion.CreateFromAxisAngle(Vector3.Normalize(new(0, 1, 1)), MathF.PI);

    readonly Dictionary<string, (SceneObject Thing, Vector3 Place, Quaternion Turn)> _stock = [];

    /// <param name="shop">Marks by the names of the templates say where the pairs stand; its helmets stand there already.</param>
    public void Fill(Transform shop)
    {
        foreach (var spot in shop.Children)
        {
            foreach (var (folder, name) in Pairs)
                if (spot.Object.Name.StartsWith(name))
                    AddPair(LumoLoad.Instantiate(folder + spot.Object.Name, spot)!);
            _stock[spot.Object.Name] = (spot.Object, spot.Position, spot.Rotation);
        }
    }

    /// <summary>Back to back, so that one picture looks ahead.</summary>
    static void AddPair(SceneObject pair)
    {
        foreach (var (i, half) in pair.Transform.Children.Index())
        {
            var box = half.Object.Get<MeshRenderer>()!.Mesh!.Bounds;
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, i * MathF.PI) * Upright;
            half.LocalRotation = turn;
            half.LocalPosition = new Vector3(0, box.Size.Z / 2, Thickness * (1 - 2 * i)) - Vector3.Transform(box.Center, turn);
        }
    }

    public void Miss(string name) => _stock[name].Thing.ActiveSelf = false;

    /// <param name="foot">Where its lowest point arrives.</param>
    public void FlyToHer(string name, Vector3 foot, float seconds)
    {
        var (thing, place, _) = _stock[name];
        Fly(name, place, foot, seconds, turns: 0).Then(() => thing.ActiveSelf = false);
    }

    /// <summary>It turns once on its way.</summary>
    public void FlyHome(string name, Vector3 foot) => Fly(name, foot, _stock[name].Place, HomeSeconds, turns: 1);

    Tween Fly(string name, Vector3 from, Vector3 to, float seconds, int turns)
    {
        var (thing, _, turn) = _stock[name];
        thing.ActiveSelf = true;
        Tween.Cancel(thing);
        return Tween.Value(thing, 0, 1, seconds, share =>
        {
            thing.Transform.Position = Vector3.Lerp(from, to, share) + Vector3.UnitY * (Arc * 4 * share * (1 - share));
            thing.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turns * share * MathF.Tau) * turn;
        }).With(Ease.InOutSine);
    }
}

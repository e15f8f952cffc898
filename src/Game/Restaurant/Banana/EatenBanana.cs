/*
 * Sets up the two ways in which a banana is eaten, each as a timed clip handed to EatenDish. The
 * whole one swaps models as it gets shorter; the sliced one gives up its slices through
 * NextMorsel, which takes them from the plate.
 */
using SnowTown.Restaurant.Eating;

namespace SnowTown.Restaurant.Banana;

/// <summary>She holds the peeled one in her hand and bites it off; slices she eats with a fork.</summary>
static class EatenBanana
{
    const float InHand = 0.0019f, OnPlate = 0.0034f;
    const int Slices = 7;

    static readonly Bites Whole = new(3, 1.5f, 1.75f, 0.06f), Sliced = new(4, 2.79f, 1.975f, 0.42f);

    [Template("Banana/banana")]
    static void Peeled(SceneObject root)
    {
        var banana = root.Child("Banana");
        banana.Transform.LocalScale = new(InHand);
        banana.Child("Hold").Transform.LocalPosition = new(0, 22, 0);
        var clip = new AnimationClip("banana", 7.4f);
        // One stage more than there are bites: stage 0 is the untouched banana, and the last is
        // what remains after the final bite.
        for (var bites = 0; bites <= Whole.Count; bites++)
        {
            var part = banana.Child($"Bitten{bites}");
            Resources.Get<ObjectTemplate>(bites == 0 ? "Food/Banana_8" : $"Food/BananaBitten{bites}")!.Create(part.Transform);
            // All stages hang in the hand together, and this track switches each on and off in its
            // turn.
            clip.Track(part.Name, Property.Active, Whole.Shown(bites));
        }
        clip.At(0.8f, EatenDish.Takes).At(6.45f, EatenDish.Lays);
        Whole.Tell(clip, EatenDish.Bites, EatenDish.Chews);
        EatenDish.AddTo(root, clip).Held = banana;
    }

    [Template("Banana/banana_01")]
    static void Cut(SceneObject root)
    {
        var plate = root.Child("Slices");
        for (var i = 0; i < Slices; i++)
        {
            var slice = Resources.Get<ObjectTemplate>("Food/Oatmeal_003")!.Create(plate.Transform);
            // Slice 0 lies raised in the middle, the other six in a ring around it, 60 degrees
            // apart. Slice 1 comes to x 0.050 * sin 60 = 0.043 and z 0.025.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (Slices - 1));
            (slice.Transform.LocalPosition, slice.Transform.LocalScale) =
                (i == 0 ? new(0, 0.020f, 0) : new Vector3(0.050f * sin, 0.006f, 0.050f * cos), new(OnPlate));
            slice.Transform.LocalAngles = new(i == 0 ? 24 : 16, i * 57, 0);
        }
        var clip = new AnimationClip("banana_01", 11.5f);
        Sliced.Tell(clip, EatenDish.Dips, EatenDish.Chews);
        EatenDish.AddTo(root, clip).NextMorsel = () => Forkful(plate.Transform);
    }

    /// <summary>Two at a time, as long as there are.</summary>
    static SceneObject? Forkful(Transform plate)
    {
        // With two or more left, the first is destroyed and the last is returned for the fork; a
        // single one is returned alone, and an empty plate gives null. If the caller takes each
        // returned slice off the plate, seven last for four forkfuls: 7, 5, 3, 1.
        var left = plate.Children.Where(slice => slice.Object.Exists()).ToList();
        if (left.Count > 1)
            left[0].Object.Destroy();
        return left.LastOrDefault()?.Object;
    }
}

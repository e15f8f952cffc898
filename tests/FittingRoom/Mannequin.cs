/*
 * Dresses one girl in outfit after outfit, plays clips on her and reports where an inner thing
 * shows through an outer one. Wear has to come before Perform, because it fills the lists of
 * renderers, poses and covers, which share one numbering that Look, Judge and ColorOf rely on.
 * Perform steps the game, Look bakes the poses and draws them from two sides, and Judge turns the
 * marked pixels into faults. Photograph dresses her anew and replays the clip up to the fault.
 */
using System.IO;
using System.Threading.Tasks;
using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Look.Light;
using SnowTown.Playing;

namespace SnowTown.FittingRoom;

/// <summary>A girl who puts everything on and moves in it.</summary>
sealed class Mannequin
{
    const int FramesApart = 16;   // the front and back are looked at first, then the sides
    const float Distance = 4.5f, Angle = 8;   // of the camera: metres, degrees
    const float SmallestArea = 1;   // square centimetres; less is hardly seen

    const string Hats = "hat", Earmuffs = "earmuffs";   // never together

    static readonly string[] Extras = ["hair", "shoes", Hats, "accessories", "goggles", "gloves"];

    readonly Player _game;
    readonly LumoRoleEntity _girl;
    /// <summary>
    /// Each view is drawn over again, so what it shows holds only until its pair has its next turn.
    /// </summary>
    readonly FlatPicture[][] _views = [[new(0), new(MathF.PI)], [new(MathF.PI / 2), new(-MathF.PI / 2)]];
    readonly Camera _camera;
    string[] _outfit = [];
    List<SkinnedRenderer> _worn = [];
    List<Mesh> _poses = [];
    int[][] _covers = [];

    public Mannequin(Player game)
    {
        _game = game;
        _girl = LumoRoot.GetInstance<LumoRoleControl>()!.CreateTempRole("common", "Model", null)!;
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        _camera = new SceneObject("Camera")
            .Add<Camera>(camera => (camera.Enabled, camera.FieldOfView, camera.Target) =
            (false, Angle, new RenderTexture(560, 720, 4)));
    }

    List<string> Items(string category) =>
        _girl.Dress.GetDressSceneHolder("common")!.GetItemHolders(category)!.ConvertAll(item => item.id);

    /// <summary>So many that everything is worn at least once.</summary>
    public IEnumerable<string[]> Outfits
    {
        get
        {
            var (tops, bottoms) = (Items("top"), Items("bottom"));
            // The shorter list starts over: 3 tops and 5 bottoms make 8 outfits, and number 6 has
            // bottom 6 % 5 = 1 with top 6 % 3 = 0.
            for (var i = 0; i < tops.Count + bottoms.Count; i++)
                yield return [bottoms[i % bottoms.Count], tops[i % tops.Count],
                    .. Extras.SelectMany(category => Extra(category, i))];
        }
    }

    /// <summary>
    /// Hats go to even outfits and earmuffs only to odd ones, which keeps them apart. Outfit 6 asks
    /// for hat 6 / 2 = 3, so that halving steps through the hats one by one; outfit 7 has none.
    /// Indices wrap around, so a category needs at least one item.
    /// </summary>
    IEnumerable<string> Extra(string category, int outfit)
    {
        var items = Items(category);
        if (category == Hats)
            return outfit % 2 == 0 ? [items[outfit / 2 % items.Count]] : [];
        return items[outfit % items.Count] is var item && outfit % 2 == 0 && item.StartsWith(Earmuffs, StringComparison.Ordinal)
            ? []
            : [item];
    }

    public void Wear(string[] outfit)
    {
        _outfit = outfit;
        // An outfit may come without a hat or earmuffs, and those of the last one would otherwise
        // stay on.
        foreach (var category in Extras)
            _girl.Dress.RemoveDressItemByCategory(category);
        foreach (var item in outfit)
            _girl.Dress.AddDressItem(item);
        LumoRoot.GetInstance<ShapingRoleData>()!.FitHair(_girl);
        _worn = [.. _girl.Dress.GetAllDressItems().SelectMany(item => item.ItemRenderers)];
        _camera.Render();   // finds what needn't be drawn
        // Has to follow the render: Solid leaves out the triangles that the renderers report as
        // covered.
        _covers = Cover.Of(_worn, ItemOf);
        _poses = _worn.ConvertAll(Cover.Solid);
        // Solid hands on the worn mesh's own array. With a copy, whatever is baked into a pose
        // stays out of that mesh.
        _poses.ForEach(pose => pose.Figure = [.. pose.Figure]);
    }

    /// <summary>
    /// Asked only about renderers in _worn, which were collected from these same items, so there is
    /// one to find.
    /// </summary>
    string ItemOf(SkinnedRenderer renderer) =>
        _girl.Dress.GetAllDressItems().Find(item => item.ItemRenderers.Contains(renderer))!.ItemHolder.id;

    public void Perform(string[] wanted, Action<Fault> report)
    {
        foreach (var clip in Clips.Where(path => wanted.Length == 0 || wanted.Any(path.Contains)))
        {
            Begin(clip);
            // Counts 60 frames to a second. A clip of 2 s has frames 0 to 120 and is looked at in
            // 0, 16 and so on up to 112, eight times.
            var frames = (int)(Resources.Get<AnimationClip>(clip)!.Seconds * 60);
            for (var frame = 0; frame <= frames; frame++)
            {
                _game.Step();
                if (frame % FramesApart == 0)
                    Look(clip, frame, report);
            }
        }
    }

    void Begin(string clip) => _girl.Animation.animator.Graph = AnimatorControllers.Make("", [clip]);

    /// <summary>
    /// Without the height, only her walking about is taken out of the picture; a jump still lifts
    /// her in it.
    /// </summary>
    Vector3 Place => _girl.Dress.GetBone("Bip001")!.Position with { Y = 0 };

    /// <summary>Close, as the game shows it.</summary>
    public Texture Photograph(Fault fault)
    {
        var moment = fault.Moment;
        Wear(moment.Outfit);
        Begin(moment.Clip);
        // As many steps as Perform had made when it looked: it steps first, so frame 32 comes
        // after 33 steps.
        for (var frame = 0; frame <= moment.Frame; frame++)
            _game.Step();
        var spot = Place + fault.Spot;
        // Must agree with FlatPicture's turn: 0 puts the camera on the +Z side of her, a quarter
        // turn on the +X side.
        _camera.Transform.Position = spot + new Vector3(MathF.Sin(moment.Turn), 0, MathF.Cos(moment.Turn)) * Distance;
        _camera.Transform.LookAt(spot);
        _camera.Render();
        // The same texture each time, so a picture has to be saved before the next is taken.
        return _camera.Target!;
    }

    static IEnumerable<string> Clips =>
        Pack.Open(Path.Combine(Files.Shipped, "clips.pack")).Entries.Where(entry => entry.Type == typeof(AnimationClip))
            .Select(entry => entry.Path);

    void Look(string clip, int frame, Action<Fault> report)
    {
        for (var i = 0; i < _worn.Count; i++)
        {
            // The triangles are put back after the bake, so that veils and covered parts stay left
            // out.
            var triangles = _poses[i].Indices;
            _worn[i].Bake(_poses[i]);
            _poses[i].Indices = triangles;
        }
        var place = Place;
        // Frame 16 gives 1 and so the sides, frame 32 gives 2 % 2 = 0 and so front and back again.
        var views = _views[frame / FramesApart % _views.Length];
        // Each view writes only to its own arrays and the poses are just read, so both can be
        // drawn at once. The reports follow one by one, as FaultList has no lock.
        Parallel.ForEach(views, view => view.Draw(_poses, _covers, place));
        foreach (var view in views)
            Judge(view, new(_outfit, clip, frame, view.Turn), report);
    }

    void Judge(FlatPicture view, Moment moment, Action<Fault> report)
    {
        var faults = Enumerable.Range(0, FlatPicture.Width * FlatPicture.Height).Where(pixel => view.CoverAt(pixel) >= 0);
        // One fault for each pair of inner and outer thing. A pixel is 0.55 cm wide, about 0.3
        // square centimetres, so three of them (0.91) are dropped and four (1.21) count.
        foreach (var pixels in faults.GroupBy(pixel => (view.OwnerAt(pixel), view.CoverAt(pixel))))
            if (pixels.Count() * FlatPicture.Pixel * FlatPicture.Pixel * 1e4f is >= SmallestArea and var area)
            {
                var (inner, outer) = pixels.Key;
                // The middle one in reading order is itself a faulty pixel; an average of them
                // could lie beside the fault.
                var spot = view.PlaceOf(pixels.Order().ElementAt(pixels.Count() / 2));
                // The painting waits until it is asked for, and has to be asked for within the
                // report, before the view is drawn again.
                report(new(_worn[inner].Object.Name, _worn[outer].Object.Name, moment, area, spot, () => view.Paint(ColorOf)));
            }
    }

    Color ColorOf(int worn) => _worn[worn].Looks[0].Surface switch
    {
        Surface.Skin => Color.Hex(0xFFD9C4),
        Surface.Hair => Color.Hex(0xC99A4A),
        _ => Color.Hex(new uint[] { 0x7FB2E5, 0x86C99A, 0xB59AE0, 0x8FD0D0 }[worn % 4]),
    };
}

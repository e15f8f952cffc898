/*
 * Describes views of places as data and turns one of them into scene objects. An entry holds a
 * camera, a light setup, models and an optional figure; Jump and Run compute the entries of two
 * families, whose names begin with "jump-" and "run-". Build then creates the models, the mirror,
 * the light, the camera and last the figure. That order counts: the mirror is looked up among
 * objects that the models bring, and the light is moved by the name prefix that Run gives.
 */
using SnowTown.Art.Wardrobe;
using SnowTown.Art.Wardrobe.Sheets;
using SnowTown.Look.Light;

namespace SnowTown.Art.Places.Sheets;

/// <summary>A model and where it stands.</summary>
readonly record struct Piece(string Model, Vector3 At = default, float Turn = 0);

/// <summary>A girl who stands in a place; moved ahead by some seconds of her clip.</summary>
readonly record struct Guest(string Clip, float Second, Vector3 At, float Turn, float Scale = 1, params string[] Clothes);

/// <summary>Places as scenes show them.</summary>
sealed record PlaceView(string Name, Vector3 Eye, Vector3 Target, float Opening, Action<Lighting> Light, params Piece[] Pieces)
{
    /// <summary>Above zero: without perspective, half of this many metres high.</summary>
    public float FlatSize { get; init; }
    public int Width { get; init; } = 1280;
    public Guest? Guest { get; init; }

    /// <summary>
    /// The flat town views have an opening of 0, since FlatSize sets what they show. Their eyes
    /// stay 100 above and 173.2 behind the target: atan(100 / 173.2) is 30 degrees, the tilt for
    /// which TownPlace computes where its buildings stand. Move eye and target together, as
    /// town-zoom does, or the buildings leave their places on the map.
    /// </summary>
    public static readonly PlaceView[] All =
    [
        new("cover", new(0, 5.35f, 26), new(0, 4.35f, 16), 36, PlaceLights.Cover,
            new Piece("Places/Cover")) { Guest = new("wave", 0.8f, new(-1.12f, 3.38f, 22.9f), 6, 1.6f) },
        new("cover-wide", new(0, 5.35f, 26), new(0, 4.35f, 16), 36, PlaceLights.Cover,
            new Piece("Places/Cover")) { Width = 1680, Guest = new("wave", 0.8f, new(-1.12f, 3.38f, 22.9f), 6, 1.6f) },
        new("cover-narrow", new(0, 5.35f, 26), new(0, 4.35f, 16), 36, PlaceLights.Cover,
            new Piece("Places/Cover")) { Width = 960, Guest = new("wave", 0.8f, new(-1.12f, 3.38f, 22.9f), 6, 1.6f) },
        new("present", new(0, 1.5f, 6.3f), new(0, 1.15f, 0), 34, PlaceLights.Present, new Piece("Places/Present")),
        new("room", new(0, 1.20f, 4.35f), new(0, 0.715f, 0.8f), 30, PlaceLights.Room,
            new Piece("Places/Room")) { Guest = new("du_standby", 1, new(0.42f, 0, 1.25f), -8) },
        new("room-wide", new(0.23f, 1.25f, 4.5f), new(0.23f, 1.25f, 0), 48, PlaceLights.Room, new Piece("Places/Room")),
        new("salon", new(-0.66f, 1.40f, 1), new(-0.17f, 1.25f, -0.45f), 36, PlaceLights.Room, new Piece("Places/HairSalon")),
        new("photos", new(-0.10f, 1, 3.95f), new(0, 0.80f, 0), 27, PlaceLights.Photos,
            new Piece("Places/CoverShoot")) { Guest = new("photo_pose01", 1.5f, default, 0) },
        new("shop", new(0, 1.20f, 4.35f), new(0, 0.715f, 0.8f), 30, PlaceLights.Shop, new Piece("Places/SkiShop")),
        new("diner", new(-0.24f, 1.20f, 2.45f), new(-0.19f, 0.80f, 0), 26, PlaceLights.Diner,
            new Piece("Places/Restaurant")) { Guest = new("restaurant_eating_food_standby01", 0.2f, default, 0) },
        new("town", new(0, 100, 173.2f), Vector3.Zero, 0, PlaceLights.Town,
            new Piece("Places/Town")) { FlatSize = 24, Width = 2868 },
        new("town-middle", new(5, 100, 173.2f), new(5, 0, 0), 0, PlaceLights.Town, new Piece("Places/Town")) { FlatSize = 24 },
        new("town-zoom", new(28.3f, 93.5f, 176.9f), new(28.3f, -6.5f, 3.7f), 0, PlaceLights.Town,
            new Piece("Places/Town")) { FlatSize = 16 },
        Jump("arena", new(30, 90, 330), new(0, 52, 60), 50), Jump("top", new(64, 68, 0), new(64, 46, 30), 55), Jump("slope", new(20, 60, 60), new(64, 30, 90), 55),
        Jump("table", new(61, 50, 30), new(64, 46, 60), 60), Jump("flight", new(62.4f, 43.5f, 53), new(64, 47, 40), 50),
        Jump("stand", new(65, 2, 172), new(58, 4, 130), 55),
        Run("start", 4, "Start"), Run("forest", 30, "Forest1", "Forest2"), Run("forest3", 20, "Forest3", "Village2"),
        Run("rocky1", 12, "Rocky1", "Rocky2"), Run("rocky3", 10, "Rocky3", "Rocky4"), Run("rocky5", 20, "Rocky5", "Forest1"),
        Run("crevasse", 48, "Rocky2", "Rocky3") with
        {
            Pieces = [new("Run/Backdrop", new(0, 0, 48), 180), new("Run/Rocky2", default, 180),
                new("Run/Rocky3", new(0, 0, 99.9f), 180), new("Run/BridgeOne", new(0, 0, 57)),
                    new("Run/BridgeTwo", new(3, 0, 57))],
        },
        Run("village", 20, "Village1", "Village2"),
    ];

    /// <summary>
    /// The light is a closure over the target, so the shadows centre on what this camera looks at.
    /// It runs when Build adds the light, not when the table is filled.
    /// </summary>
    static PlaceView Jump(string name, Vector3 eye, Vector3 target, float opening) =>
        new("jump-" + name, eye, target, opening, light =>
    {
        // Goes first, so that the sky, haze and shadow values set below win over its own.
        PlaceLights.Run(light);
        light.SkyPicture = Resources.Get<Texture>("Places/Jump/Sky");
        (light.HazeFrom, light.HazeTo, light.ShadowCenter, light.ShadowRadius) = (90, 420, target, 60);
    }, new Piece("Places/Jump"));

    /// <summary>
    /// From behind a runner who is <paramref name="way"/> metres into the first part; some of everything lies before her.
    /// </summary>
    static PlaceView Run(string name, float way, params string[] parts) =>
        new("run-" + name, new(0, 3.3f, way - 5.1f), new(0, 0.6f, way + 7.4f), 48, PlaceLights.Run,
        [
            new("Run/Backdrop", new(0, 0, way), 180),
            .. parts.Select((part, i) => new Piece("Run/" + part, new(0, 0, 99.9f * i), 180)),
            .. Enumerable.Range(0, 8).Select(i => new Piece("Run/Coin", new(0, 0.95f, way + 4 + i * 1.6f), i * 14)),
            new("Run/Dodge1", new(-3, 0, way + 9)), new("Run/Jump1", new(3, 0, way + 12)), new("Run/Slide1", new(0, 0, way + 20)),
            new("Run/Dodge2", new(3, 0, way + 21)), new("Run/Slide3", new(-3, 0, way + 24)),
            new("Run/Jump2", new(0, 0, way + 31)),
        ])
        {
            // She stands 5.1 metres ahead of the eye. With way 4, as in "start", the eye is at z
            // -1.1, she is at 4 and the target at 11.4.
            Guest = new("freeski_slip", 0.5f, new(0, 0, way), 0, 1.55f),
        };

    /// <summary>
    /// Adds to the scene and removes nothing, so a second call would double the objects. A missing
    /// model throws before there is a light or a camera.
    /// </summary>
    public void Build()
    {
        foreach (var (model, at, turn) in Pieces)
            Place(model, at, turn);
        // Found by name, so the pieces must exist by now. A place without such an object goes on
        // without it.
        if (SceneObject.Find("Mirror") is { } mirror)
            mirror.Add<Mirror>();
        new SceneObject("Light").Add<Lighting>(light =>
        {
            Light(light);
            // The shift adds to the centre that the view's own light has just set, so it must
            // follow that call. In "run-forest" the way is 30 and the eye at z 24.9, so the centre
            // moves 24.9 ahead. Jump views set theirs from the target and need no shift. Renaming
            // the prefix in Run would silently switch this off.
            if (Name.StartsWith("run-", StringComparison.Ordinal))
                light.ShadowCenter += new Vector3(0, 0, Eye.Z);
        });
        // Stands before the early return, so that a view without a guest gets its camera too.
        AddCamera();
        if (Guest is not { } guest)
            return;
        var holder = new SceneObject("Guest");
        (holder.Transform.Position, holder.Transform.LocalAngles) = (guest.At, new(0, guest.Turn, 0));
        holder.Transform.LocalScale = new(guest.Scale);
        // Clothes is empty when an entry names none, and null in a default Guest; the pattern
        // catches both and falls back to the first girl's own outfit.
        new Doll(holder, Appearance.Of(Girl.All[0], guest.Clothes is { Length: > 0 } clothes ? clothes : Girl.All[0].Outfit))
            .Play(guest.Clip);
    }

    static void Place(string model, Vector3 at, float turn)
    {
        // Turns a missing template into an error that names the model, instead of a null reference
        // further down.
        var template = Resources.Get<ObjectTemplate>(model)
            ?? throw new InvalidOperationException($"No model '{model}' in the content");
        // Named by the whole path, such as "Places/Room", so the search for "Mirror" can't hit the
        // holder itself.
        var holder = new SceneObject(model);
        holder.Transform.Position = at;
        holder.Transform.LocalAngles = new(0, turn, 0);
        template.Create(holder.Transform);
    }

    void AddCamera()
    {
        var eye = new SceneObject("Camera");
        eye.Transform.Position = Eye;
        // Needs the position set above, as the direction is reckoned from where the camera stands.
        eye.Transform.LookAt(Target);
        eye.Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Near, camera.Far) = (Opening, 0.2f, 1200);
            (camera.Flat, camera.FlatSize) = (FlatSize > 0, FlatSize);
        });
    }
}

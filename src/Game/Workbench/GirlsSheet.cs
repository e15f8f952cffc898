/*
 * Lines up the girls before one camera and builds a panel whose rows change clothes, features,
 * hair dye and animation of the chosen one. Each row is a pair of functions, one that reads the
 * present value as text and one that steps it by -1 or 1, so the panel needs to know nothing about
 * what a row changes. A click on an arrow runs the step for the chosen girl and then writes all
 * rows anew from her state. Choosing a girl also moves the camera, which keeps the last view.
 */
using System.IO;
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Workbench;

/// <summary>
/// The four girls side by side, to look at them closely in everything that they can wear, be and do. For developers; the game
/// never leads here.
/// </summary>
sealed class GirlsSheet : GameView
{
    const float Apart = 0.62f, RowHeight = 40;
    const int Dyes = 21;

    /// <summary>One line of the panel: what is chosen now, and how to choose the next or the last one.</summary>
    sealed record Row(string Name, Func<LumoRoleEntity, string> Now, Action<LumoRoleEntity, int> Step);

    static readonly string[] Clothes = ["top", "bottom", "shoes", "hair", "hat", "helmet", "accessories", "goggles", "gloves"];

    /// <summary>
    /// Count is the number of values that a feature runs through, from 0 to Count - 1, before it
    /// starts again.
    /// </summary>
    static readonly (ShapingCategory Feature, int Count)[] Features =
    [
        (ShapingCategory.Face, 6), (ShapingCategory.Eye, 6), (ShapingCategory.Nose, 6), (ShapingCategory.Mouth, 6),
        (ShapingCategory.Skin, 8), (ShapingCategory.Eyebrow, 12), (ShapingCategory.Eyecolor, 12),
    ];

    /// <summary>Where the camera looks and how much it sees, from the whole figure to the face.</summary>
    static readonly (string Name, float Height, float Distance)[] Views =
        [("All", 0.55f, 5.4f), ("Figure", 0.58f, 4.2f), ("Face", 1.06f, 1.5f)];

    readonly List<LumoRoleEntity> _girls = [];
    readonly List<(Row Row, Label Text)> _lines = [];
    /// <summary>
    /// Holds the index into the clip list for each girl who was given a clip here; a girl without
    /// an entry shows "-".
    /// </summary>
    readonly Dictionary<LumoRoleEntity, int> _clips = [];
    /// <summary>
    /// The shipped pack is read when the view is created, and only the paths of its animation clips
    /// are kept. The order of its entries is the order in which the arrows step.
    /// </summary>
    readonly string[] _allClips = [.. Pack.Open(Path.Combine(Files.Shipped, "clips.pack")).Entries
        .Where(entry => entry.Type == typeof(AnimationClip)).Select(entry => entry.Path)];

    LumoRoleEntity _chosen = null!;
    (string Name, float Height, float Distance) _view;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    [Scene("GirlsSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        new SceneObject("Main Camera") { Tag = "MainCamera" }
            .Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (20, Color.Hex(0xE9E2F4)));
        new SceneObject("Girls").Add<GirlsSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        for (var id = GameRoleID.Lumo; id <= GameRoleID.Rose; id++)
        {
            var girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(id), $"{id}", Transform)!;
            // Centres the row on x = 0: an id of 0 stands at 1.5 * 0.62 = 0.93 and an id of 3 at
            // -0.93.
            girl.Transform.LocalPosition = new((1.5f - (int)id) * Apart, 0, 0);
            shapingRoleData.SetRoleData(girl, gameGlobalData.roleBasicInfos(id));
            _girls.Add(girl);
        }
        // The order matters: the panel needs the finished list of girls and fills the lines that
        // Tell writes, while Show and Tell both read the chosen girl.
        _chosen = _girls[0];
        Panel(Ui.Sheet());
        Show(Views[0]);
        Tell();
    }

    // ---- panel ----

    void Panel(SceneObject sheet)
    {
        Row[] rows = [.. Clothes.Select(Wardrobe), .. Features.Select(Shape), new("dye", DyeOf, Dye), new("clip", ClipOf, Play)];
        var panel = sheet.Child("Panel").Sized(318, rows.Length * RowHeight + 10).At(Corner.Left, 165, 0);
        Ui.Tray(panel, Palette.Lilac);
        // Rows are placed from the middle of the panel. With 9 clothes, 7 features, dye and clip
        // there are 18 rows, so the first lies at (9 - 0 - 0.5) * 40 = 340 and the last at -340.
        for (var i = 0; i < rows.Length; i++)
            Line(panel, rows[i], (rows.Length / 2f - i - 0.5f) * RowHeight);
        for (var i = 0; i < _girls.Count; i++)
            Button(sheet, _girls[i].Object.Name, Palette.Rose, 400 + i * 130, Choose(_girls[i]));
        for (var i = 0; i < Views.Length; i++)
            Button(sheet, Views[i].Name, Palette.Sky, 965 + i * 130, Choose(Views[i]));
    }

    /// <summary>
    /// The view is read at the click and not when the button is made, so a new girl is shown in
    /// whatever framing was chosen last.
    /// </summary>
    Action Choose(LumoRoleEntity girl) => () =>
    {
        _chosen = girl;
        Tell();
        Show(_view);
    };

    Action Choose((string, float, float) view) => () => Show(view);

    static void Button(SceneObject sheet, string name, SkiaSharp.SKColor color, float x, Action clicked) =>
        Ui.Button(sheet, $"Show {name}", name, color).Sized(118, 50).At(Corner.BottomLeft, x, 40).Clicked += clicked;

    void Line(SceneObject panel, Row row, float y)
    {
        var text = Ui.Text(panel, row.Name, "", Ui.Small).Sized(220, RowHeight).At(0, y);
        _lines.Add((row, text));
        Arrow("back", -136, -1);
        Arrow("next", 136, 1);

        void Arrow(string icon, float x, int step) =>
            Ui.RoundButton(panel, $"{row.Name} {icon}", icon, Palette.Violet, 16).At(x, y).Clicked += () =>
        {
            row.Step(_chosen, step);
            Tell();
        };
    }

    void Tell()
    {
        foreach (var (row, text) in _lines)
            text.Text = $"{row.Name}: {row.Now(_chosen)}";
    }

    /// <summary>
    /// The first view is centred on the whole row, any other on the chosen girl. Eye and target are
    /// moved aside by the same amount, which slides the picture without turning the camera
    /// sideways; as the shift grows with the distance, it looks equally wide in each view.
    /// </summary>
    void Show((string Name, float Height, float Distance) view)
    {
        _view = view;
        var all = view == Views[0];
        var target = new Vector3(all ? 0 : _chosen.Transform.Position.X, view.Height, 0);
        var aside = view.Distance * 0.073f;   // the panel covers a part of the picture
        var eye = Camera.Main!.Transform;
        eye.Position = target + new Vector3(aside, view.Distance * 0.04f, view.Distance);
        eye.LookAt(target + new Vector3(aside, 0, 0));
    }

    // ---- what can be chosen ----

    Row Wardrobe(string category) => new(category,
        girl => girl.Dress.GetDressIdsByCategory(category).FirstOrDefault("-"),
        (girl, step) => Wear(girl, category, step));

    /// <summary>
    /// Steps through the items of a category plus one extra place for wearing nothing. Places are
    /// counted with nothing as 0 and the first item as 1, so an unknown or missing item also counts
    /// as nothing. With 3 items, a step on from the last gives Turn(3, 1, 4) - 1 = -1 and takes it
    /// off, and a step back from nothing gives Turn(0, -1, 4) - 1 = 2, the last item. A category
    /// without items always ends at -1.
    /// </summary>
    void Wear(LumoRoleEntity girl, string category, int step)
    {
        var items = girl.Dress.GetDressSceneHolder("common")?.GetItemHolders(category) ?? [];
        var worn = girl.Dress.GetDressIdsByCategory(category).FirstOrDefault();
        var next = Turn(items.FindIndex(item => item.id == worn) + 1, step, items.Count + 1) - 1;   // -1: nothing
        if (next >= 0)
            girl.Dress.AddDressItem(items[next].id);
        else
            girl.Dress.RemoveDressItemByCategory(category);
        // Comes after both branches, so the hair is fitted to what she wears after the change,
        // whatever the category was.
        shapingRoleData.FitHair(girl);
    }

    static Row Shape((ShapingCategory Feature, int Count) choice) => new($"{choice.Feature}".ToLowerInvariant(),
        girl => $"{girl.Appearance[choice.Feature]}",
        (girl, step) => girl.Appearance[choice.Feature] = Turn(girl.Appearance[choice.Feature], step, choice.Count));

    static string DyeOf(LumoRoleEntity girl) => $"{girl.Appearance.HairDye.index}";

    /// <summary>
    /// Dyes are counted from 1, while Turn counts from 0, hence the shift down and up again: from
    /// dye 21 a step on gives Turn(20, 1, 21) + 1 = 1.
    /// </summary>
    static void Dye(LumoRoleEntity girl, int step) =>
        HairColorData.Instance.SetHairMaterial(girl, Turn(girl.Appearance.HairDye.index - 1, step, Dyes) + 1);

    /// <summary>
    /// Cuts off the leading "clip/", so it relies on each path in the list being at least that
    /// long.
    /// </summary>
    string ClipOf(LumoRoleEntity girl) => _clips.TryGetValue(girl, out var clip) ? _allClips[clip]["clip/".Length..] : "-";

    /// <summary>
    /// Without an entry the count starts at -1, so the first step on gives clip 0. The index is
    /// stored first, because the new graph, made of that single clip, is looked up through it.
    /// </summary>
    void Play(LumoRoleEntity girl, int step)
    {
        _clips[girl] = Turn(_clips.GetValueOrDefault(girl, -1), step, _allClips.Length);
        girl.Animation.animator.Graph = AnimatorControllers.Make("", [_allClips[_clips[girl]]]);
    }

    /// <summary>
    /// Adding count before the remainder keeps a step back from going below zero, as % in C# keeps
    /// the sign: Turn(0, -1, 6) is 5. Count must be above zero, or the remainder throws.
    /// </summary>
    static int Turn(int now, int step, int count) => (now + step + count) % count;
}

/*
 * Fills a grid with sixty printed covers, each with a girl, clothes, pose, moment and design drawn
 * by chance. OnStart prepares one temporary role per girl, and TakeAll then works through the
 * covers one after the other: dress, wait for loading, pose, let things settle, photograph, print,
 * hang up. The girls are used again and again, so Dress must clear away what an earlier cover left
 * on them.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.CoverShoot.Covers;
using SnowTown.CoverShoot.Photos;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Workbench;

/// <summary>
/// Sixty covers on one sheet: girl, clothes, pose, moment and design by chance. Whoever changes poses, clothes or designs sees
/// here whether a head is cut or a hand is without its arm. For developers; the game never leads here.
/// </summary>
sealed class CoversSheet : GameView
{
    const int Columns = 12, Rows = 5, Poses = 12;
    const int Settles = 20;   // steps, until hair and skirt hang
    /// <summary>
    /// A pose starts at most 2.0 / 2.9 of the way in and is then stepped on by 0.9 seconds, so a
    /// clip of 2.9 seconds isn't overrun. A draw of 1.45 starts it at half and shows it at 2.35
    /// seconds.
    /// </summary>
    const float Longest = 2.9f, Struck = 0.9f;

    /// <summary>
    /// In the order of the role ids, because the same index picks the girl and her name; a further
    /// girl needs a further name.
    /// </summary>
    static readonly string[] Names = ["Maddie", "Mia", "Emma", "Isabel"];

    readonly List<LumoRoleEntity> _girls = [];
    Photographer _eye = null!;
    SceneObject _sheet = null!;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    [Scene("CoversSheet")]
    static void Build()
    {
        new SceneObject("Main Camera") { Tag = "MainCamera" }
            .Add<Camera>(camera => camera.Background = Color.Hex(0xEFEAF6)).Transform.Position = new(0, 1, 4);
        new SceneObject("Covers").Add<CoversSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        (_eye, _sheet) = (Object.Child("Eye").Add<Photographer>(), Ui.Sheet());
        for (var id = GameRoleID.Lumo; id <= GameRoleID.Rose; id++)
        {
            var girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(id), $"{id}", Transform)!;
            // Twenty units lie between neighbours, so that each is photographed alone.
            girl.Transform.LocalPosition = new((int)id * 20, 0, -100);
            shapingRoleData.SetRoleData(girl, gameGlobalData.roleBasicInfos(id));
            girl.Animation.animator.Graph =
                AnimatorControllers.Make("clip/", [.. Enumerable.Range(1, Poses).Select(i => $"photo_pose{i:D2}")]);
            _girls.Add(girl);
        }
        Run(TakeAll());
    }

    IEnumerator TakeAll()
    {
        var width = Screen.Width / Columns;
        for (var i = 0; i < Columns * Rows; i++)
        {
            var who = Chance.Shared.Next(0, _girls.Count);
            var (girl, pose) = (_girls[who], Chance.Shared.Next(0, Poses));
            Dress(girl);
            // Posing and settling only make sense once the new clothes are there.
            yield return Wait.Until(() => !girl.Dress.DressIsLoading);
            girl.Animation.animator.Play($"photo_pose{pose + 1:D2}", Chance.Shared.Next(0, Longest - Struck) / Longest);
            girl.Animation.animator.Step(Struck);
            // Each step gives one frame, in which hair and skirt move on from the jump into the
            // pose.
            for (var step = 0; step < Settles; step++)
                yield return null;
            // This wait comes last: nothing yields between it and the photo, so her eyes can't
            // begin to close in between.
            yield return Wait.Until(() => !girl.Animation.animator.Object.Get<LivingFigure>()!.IsBlinking);
            // Four poses in a row share a framing: 0 to 3 take the first, 4 to 7 the second, 8 to
            // 11 the third.
            var framing = CoverFraming.All[pose / 4];
            var design = CoverDesign.All[Chance.Shared.Next(0, CoverDesign.All.Count)];
            var photo = _eye.Take(girl, framing, 256, 320);
            var page = new CoverPage(design, photo, framing, (Names[who], Font.For(Names[who])),
                Resources.Get<Texture>($"Friends/{design.Friend}")!);
            var shown = Ui.Picture(_sheet, $"{pose + 1}", Sprite.From(page.Print()), width - 4, (width - 4) / CoverFraming.Ratio);
            // The halves aim at the middle of a cell: cover 13 is in column 1 and row 1, at 1.5
            // widths and 1.5 rows from the corner.
            shown.At(Corner.TopLeft, (i % Columns + 0.5f) * width, (i / Columns + 0.5f) * Screen.Height / Rows);
        }
        // An empty object that appears only when all covers hang.
        _sheet.Child("Ready");
    }

    void Dress(LumoRoleEntity girl)
    {
        foreach (var category in new[] { "top", "bottom", "shoes", "hair" })
            Wear(girl, category);
        girl.Dress.RemoveDressItemByCategory("hat");
        girl.Dress.RemoveDressItemByCategory("accessories");
        // A third of the covers get a hat, two ninths accessories, and the rest neither; never
        // both.
        if (Chance.Shared.Next(0, 3) == 0)
            Wear(girl, "hat");
        else if (Chance.Shared.Next(0, 3) == 0)
            Wear(girl, "accessories");
        // Comes last, when it is settled whether she has a hat on.
        shapingRoleData.FitHair(girl);
    }

    static void Wear(LumoRoleEntity girl, string category)
    {
        // Without such a list, or with an empty one, nothing is added, and there is no draw from
        // zero items.
        if (girl.Dress.GetDressSceneHolder("common")?.GetItemHolders(category) is { Count: > 0 } items)
            girl.Dress.AddDressItem(items[Chance.Shared.Next(0, items.Count)].id);
    }
}

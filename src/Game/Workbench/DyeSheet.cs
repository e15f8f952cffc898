/*
 * Photographs one girl in ten hair styles and every dye, and lays the pictures out as a table with
 * a row per style and a column per dye. OnStart sets up a camera of its own, and Photograph
 * changes the hair, renders each dye into a texture and hangs it on the sheet. The main camera
 * only gives the background.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Workbench;

/// <summary>All hair styles in all dyes on one page: is one of them muddy? For developers.</summary>
sealed class DyeSheet : GameView
{
    const int Styles = 10, Wide = 128, High = 144, Top = 24;
    const float Away = 3, Seen = 0.62f;   // metres
    /// <summary>
    /// From is only a direction: it is normalized and then stretched to Away, so its length doesn't
    /// matter.
    /// </summary>
    static readonly Vector3 Middle = new(0, 1.02f, 0), From = new(0.6f, 0.05f, 0.8f);

    Camera _camera = null!;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    [Scene("DyeSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        // A hundred units up, the main camera doesn't have the girl herself in view behind the
        // sheet.
        new SceneObject("Main Camera") { Tag = "MainCamera" }.Add<Camera>(camera => camera.Background = Color.Hex(0xE9E2F4))
            .Transform.Position = new(0, 100, 0);
        new SceneObject("Girl").Add<DyeSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The camera is disabled because Photograph renders it by hand. Its angle is worked out so
        // that 0.62 metres fill the picture at 3 metres: 2 * atan(0.31 / 3) is about 11.8 degrees.
        _camera = new SceneObject("Photographer").Add<Camera>(camera =>
            (camera.Enabled, camera.Background, camera.FieldOfView) =
                (false, Color.Hex(0xF4EEFA), 2 * float.RadiansToDegrees(MathF.Atan(Seen / 2 / Away))));
        _camera.Transform.Position = Middle + Vector3.Normalize(From) * Away;
        _camera.Transform.LookAt(Middle);
        Run(Photograph());
    }

    IEnumerator Photograph()
    {
        var girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(GameRoleID.Lumo), "Lumo", Transform)!;
        shapingRoleData.SetRoleData(girl, gameGlobalData.roleBasicInfos(GameRoleID.Lumo));
        var dyes = HairColorData.Instance.paintingDatas;
        var sheet = Ui.Sheet();
        yield return Wait.Seconds(0.1f);
        // Read after the pause, and less the strip of 24 at the top, which is kept for the dye
        // numbers.
        var size = new Vector2(sheet.Area.Size.X / dyes.Count, (sheet.Area.Size.Y - Top) / Styles);
        for (var style = 1; style <= Styles; style++)
        {
            girl.Dress.RemoveDressItemByCategory("hair");
            girl.Dress.AddDressItem($"hair_{style:D3}_001");
            // Gives the new style time to arrive before it is dyed; the dyes that follow are all
            // taken without another pause.
            yield return Wait.Seconds(0.3f);
            foreach (var dye in dyes)
            {
                HairColorData.Instance.SetHairMaterial(girl, dye.index);
                // Each picture needs a texture of its own, since the sheet goes on showing it;
                // with a shared one, all would show the last dye.
                _camera.Target = new RenderTexture(Wide, High, samples: 4);
                _camera.Render();
                // Dye indices count from 1: style 2 in dye 3 has its middle at 2.5 columns and at
                // 24 + 1.5 rows.
                var photo = sheet.Child($"{style} {dye.index}").Sized(size.X, size.Y)
                    .At(Corner.TopLeft, (dye.index - 0.5f) * size.X, Top + (style - 0.5f) * size.Y);
                photo.Add<LivePicture>(picture => picture.Texture = _camera.Target);
            }
        }
        // The numbers stand at half of Top, in the middle of the free strip, each above the column
        // with the same index.
        foreach (var dye in dyes)
            Ui.Text(sheet, $"Dye{dye.index}", $"{dye.index}", Ui.Small).At(Corner.TopLeft, (dye.index - 0.5f) * size.X, Top / 2);
    }
}

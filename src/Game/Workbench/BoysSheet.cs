/*
 * Lines up one temporary role for each value from Boy to Victor and lets buttons move the main
 * camera between the whole row and three close views. Build makes light, camera and the view
 * itself; OnStart then creates the roles and the buttons, which all go through Show.
 */
using SnowTown.Characters.Roles;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Phone;
using SnowTown.Phone.Model;
using SnowTown.Presentation;

namespace SnowTown.Workbench;

/// <summary>The ten boys in a row, and guests behind them. For developers; the game never leads here.</summary>
sealed class BoysSheet : GameView
{
    const float Apart = 0.6f;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    [Scene("BoysSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        new SceneObject("Main Camera") { Tag = "MainCamera" }
            .Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (20, Color.Hex(0xE9E2F4)));
        new SceneObject("Boys").Add<BoysSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        for (var name = ContactRoleName.Boy; name <= ContactRoleName.Victor; name++)
        {
            var boy = roleControl.CreateTempRole($"{name}", $"{name}", Transform)!;
            // The row is centred between the values 5 and 6, which stand at 0.3 and -0.3; higher
            // values go further to the negative side.
            boy.Transform.LocalPosition = new((5.5f - (int)name) * Apart, 0, 0);
            if (name == ContactRoleName.Guide)
                boy.WearGuidesOwn();
        }
        var sheet = Ui.Sheet();
        Button(sheet, "All", 120, () => Show(0, 0.66f, 9.6f));
        for (var i = 0; i < 3; i++)
        {
            // The views are centred at 2.1, 0 and -2.1, three and a half places apart. Each round
            // has its own x for its button to keep; a lambda that read i would find 3 there after
            // the loop.
            var x = (1 - i) * 2.1f;
            Button(sheet, $"Faces {i + 1}", 280 + i * 160, () => Show(x, 1.12f, 3.2f));
        }
        Show(0, 0.66f, 9.6f);
    }

    static void Show(float x, float height, float away)
    {
        // Camera and target share x and height, so the view is level and meets the row at a right
        // angle.
        Camera.Main!.Transform.Position = new(x, height, away);
        Camera.Main.Transform.LookAt(new(x, height, 0));
    }

    static void Button(SceneObject sheet, string name, float x, Action clicked) =>
        Ui.Button(sheet, $"Show {name}", name, Palette.Violet).Sized(150, 50).At(Corner.BottomLeft, x, 40).Clicked += clicked;
}

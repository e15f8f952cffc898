/*
 * Keeps a second set of things, bones and the like, on a layer of their own and shows them through
 * a second camera. Add takes that layer from the main camera and gives it to the new one, a child
 * of the main camera that moves along with it. Fill hangs the parts on the bones of girl and bear
 * through Put, so they follow each movement without further work. Sheet has to be set before
 * IsOpen, which makes or drops the texture that camera and sheet share.
 */
using SnowTown.Characters.Roles;
using SnowTown.Look;

namespace SnowTown.Clinic;

/// <summary>
/// What the X-ray frame shows: her bones, which move as she does, and what a bear has inside. A second camera sees nothing else;
/// it works only while somebody looks.
/// </summary>
public sealed class InsideView : SceneComponent
{
    const int Layer = 29;

    static readonly (string Bone, string End)[] Limbs =
    [
        ("L UpperArm", "L Forearm"), ("L Forearm", "L Hand"), ("L Thigh", "L Calf"), ("L Calf", "L Foot"),
        ("R UpperArm", "R Forearm"), ("R Forearm", "R Hand"), ("R Thigh", "R Calf"), ("R Calf", "R Foot"),
    ];

    Camera _eye = null!;
    SceneObject? _heart;

    /// <summary>Shows what she sees, as large as the screen.</summary>
    public LivePicture Sheet { get; set; } = null!;

    public static InsideView Add(Camera main)
    {
        main.Layers &= ~(1u << Layer);
        return main.Object.Child("Inside").Add<InsideView>(view => view._eye = view.Object.Add<Camera>(camera =>
            (camera.Layers, camera.Background, camera.Enabled, camera.Depth) =
                (1u << Layer, Palette.Plum.Shade(0.35f).ToColor(), false, -1)));
    }

    public bool IsOpen
    {
        set
        {
            _eye.Enabled = value;
            // The old texture goes before a new one is made, so opening twice in a row leaves none
            // behind, and closing leaves camera and sheet with null.
            _eye.Target?.Destroy();
            Sheet.Texture = _eye.Target = value ? new((int)Screen.PixelWidth, (int)Screen.PixelHeight, samples: 4) : null;
            if (!value)
                return;
            Sheet.Sized(Screen.Width, Screen.Height);
            // The lens is copied at each opening, so that the bones lie exactly over her body even
            // if the main camera has changed in the meantime.
            var main = Camera.Main!;
            (_eye.FieldOfView, _eye.Near, _eye.Far) = (main.FieldOfView, main.Near, main.Far);
        }
    }

    public void Fill(LumoRoleEntity girl, ClinicBear bear)
    {
        var body = girl.Animation.animator.Transform;
        foreach (var (name, end) in Limbs)
        {
            // The end bone's local position gives both direction and length of the limb. Arc turns
            // the mesh's Y axis that way, and the length scales it evenly: a limb of 0.25 is also
            // a quarter as thick.
            var (bone, way) = (body.Find($"Bip001 {name}")!, body.Find($"Bip001 {end}")!.LocalPosition);
            var part = Put("Long", bone, default, Arc(Vector3.UnitY, Vector3.Normalize(way)));
            part.Transform.LocalScale = new(way.Length());
        }
        foreach (var side in new[] { "L", "R" })
        {
            var hand = body.Find($"Bip001 {side} Hand")!;
            Put("Hand", hand, default, Arc(Vector3.UnitY, Vector3.Normalize(hand.Find($"Bip001 {side} Finger2")!.LocalPosition)));
            Put("Kneecap", body.Find($"Bip001 {side} Calf")!, new(0, 0, 0.01f));
        }
        Put("Skull", body.Find("Bip001 Head")!, new(0, 0.105f, 0.02f));
        var chest = body.Find("Bip001 Spine2")!;
        Put("Ribs", chest, default);
        _heart = Put("Heart", chest, new(0.012f, 0.012f, 0.045f));
        Put("Pelvis", body.Find("Bip001 Pelvis")!, default);
        Put("GummyBear", body.Find("Bip001 Spine")!, new(0, 0.03f, 0.05f));
        Put("Wool", bear.Transform, default);
    }

    /// <summary>Something that only the frame shows.</summary>
    public static SceneObject Put(string part, Transform on, Vector3 place, Quaternion? turn = null)
    {
        var made = on.Object.Child("Inside " + part);
        (made.Layer, made.Transform.LocalPosition, made.Transform.LocalRotation) = (Layer, place, turn ?? Quaternion.Identity);
        made.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = Resources.Get<Mesh>($"Clinic/Bones/{part}");
            renderer.Materials.Add(new(Shader.Find("Still")!) { CastsShadow = false });
        });
        return made;
    }

    protected override void OnFrame()
    {
        // The beat: the sine has a period of 2π / 7, about 0.9 seconds. Max cuts off its lower
        // half as a rest, and the cube makes the swelling short, from 1 up to 1.16. Nothing is
        // reckoned while the camera is off.
        if (_eye.Enabled && _heart.Exists())
            _heart.Transform.LocalScale = new(1 + 0.16f * MathF.Pow(MathF.Max(0, MathF.Sin(Clock.Now * 7)), 3));
    }

    protected override void OnDestroyed() => _eye.Target?.Destroy();

    /// <summary>
    /// The shortest turn from one direction to the other. Both have to be of length 1 and not
    /// opposite, where all four parts would be zero. From Y to X it gives (0, 0, -1, 1) before
    /// normalizing, which is -90 degrees about Z.
    /// </summary>
    static Quaternion Arc(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to)));
}

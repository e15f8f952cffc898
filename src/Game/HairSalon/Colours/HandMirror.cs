/*
 * Shows the back of her head in a small glass on the sheet, using a second camera that draws into
 * a texture. AddTo builds frame and handle and hands over the salon; OnStart then makes texture,
 * camera and glass. The camera stands still and is only turned towards her head, and both it and
 * the texture are given back when the mirror goes.
 */
using SnowTown.Look;

namespace SnowTown.HairSalon.Colours;

/// <summary>Held behind her while styles are tried on: the back of her hair in a small round glass.</summary>
public sealed class HandMirror : SceneComponent
{
    const int Pixels = 768;
    const float Radius = 84, Opening = 50, ComesIn = 0.5f;

    static readonly Vector3 From = new(0.244f, 1.46f, -1.02f);

    Camera? m_MirCam;
    RenderTexture? mirRT;

    public HairSalonRoleControl Salon { get; set; } = null!;

    public static HandMirror AddTo(SceneObject sheet, HairSalonRoleControl salon)
    {
        var mirror = sheet.Child("HandMirror").Sized(2 * Radius, 2 * Radius)
            .Add<BesideFace>(it => (it.Place, it.BelowFace) = (new(122, 218), new(96, 520))).Object;
        // With a radius of 84 the handle sits about 52 to the left and 86 below the middle, tilted
        // by 32 degrees.
        Ui.Picture(mirror, "Handle", Sprites.Box(Palette.Yellow), 26, 84)
            .At(-Radius * 0.62f, -Radius * 1.02f).Object.Transform.LocalAngles = new(0, 0, -32);
        return mirror.Add<HandMirror>(it => it.Salon = salon);
    }

    protected override void OnStart()
    {
        mirRT = new RenderTexture(Pixels, Pixels, samples: 2);
        m_MirCam = new SceneObject("MirrorCamera")
            .Add<Camera>(camera => (camera.Target, camera.FieldOfView, camera.Background) =
            (mirRT, Opening, Palette.Lilac.ToColor()));
        m_MirCam.Transform.Position = From;
        var glass = Ui.Portrait(Object, "m_MirImage", mirRT, Palette.Yellow, Radius);
        glass.Part = new(1, 0, -1, 1);   // as a mirror shows it
        Object.Appear(ComesIn);
    }

    /// <summary>
    /// Aims a little below the middle of her head, again in each late frame, since clips and the
    /// chair move it. Before OnStart there is no camera to turn.
    /// </summary>
    protected override void OnLateFrame() => m_MirCam?.Transform.LookAt(Salon.AroundHead(new(0, -0.05f, 0)));

    protected override void OnDestroyed()
    {
        m_MirCam.OrNone()?.Object.Destroy();
        mirRT?.Destroy();
    }
}

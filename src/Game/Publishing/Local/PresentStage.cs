/*
 * Builds a small set 500 units below the origin and plays the steps of the present's opening on
 * it. Open makes the root, and OnWake fills it with gift, toy, particles, light and camera before
 * a step may run. PresentClip then drives the coroutines in the order Fall, Shake, Pop, Wave, and
 * gives Camera the texture to draw into. Steps start tweens without awaiting them and wait out the
 * times by themselves; tweens and waits both use real time, so they stay in step when game time is
 * slowed. OnFrame only fades the light that Shine sets.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Look;
using SnowTown.Look.Light;

namespace SnowTown.Publishing.Local;

/// <summary>
/// The clearing in which the present opens, with its own light and camera, far away from whatever scene is loaded.
/// </summary>
public sealed class PresentStage : SceneComponent
{
    /// <summary>
    /// The camera draws this layer alone: its mask is 1u &lt;&lt; 20.
    /// </summary>
    const int Layer = 20;
    /// <summary>
    /// Heights in the gift's own space: lid and toy are its children, so they hop, tilt and squash
    /// with it.
    /// </summary>
    const float LidPlace = 0.98f, ToyPlace = 0.6f;
    static readonly Vector3 FarAway = new(0, -500, 0);
    /// <summary>
    /// Relative to the root. The camera is aimed once, from Eye at Target, and keeps that angle on
    /// its way to CloseEye. So the middle of the view rises over the gift from 1.15 to about 1.37,
    /// leaving room for the toy.
    /// </summary>
    static readonly Vector3 Eye = new(0, 1.5f, 6.3f), CloseEye = new(0, 1.62f, 4.5f), Target = new(0, 1.15f, 0);
    /// <summary>
    /// Each name needs three parts in the template, such as Bear, BearLeftArm and BearRightArm.
    /// </summary>
    static readonly string[] Toys = ["Penguin", "Bunny", "Bear"];

    Lighting _light = null!;
    SceneObject _gift = null!, _lid = null!, _toy = null!, _leftArm = null!, _rightArm = null!;
    Particles _snow = null!, _shine = null!, _stars = null!;
    /// <summary>
    /// One cloud for each colour, all played at once by Pop.
    /// </summary>
    readonly List<Particles> _confetti = [];
    /// <summary>
    /// Strength of the light from the box: set by Shine, faded by OnFrame.
    /// </summary>
    float _brightness;

    public Camera Camera { get; private set; } = null!;

    public static PresentStage Open()
    {
        // The root is moved before the component is added, because OnWake aims the camera at a
        // world position that counts on it.
        var root = new SceneObject(nameof(PresentStage)) { Persistent = true };
        root.Transform.Position = FarAway;
        return root.Add<PresentStage>();
    }

    protected override void OnWake()
    {
        var place = Resources.Get<ObjectTemplate>("Places/Present")!.Create(Transform);
        _gift = Object.Child("Gift");
        // The moving parts leave the template's object for the gift, so that one tween on the gift
        // carries them together.
        Take(place, "Box", _gift);
        _lid = Take(place, "Lid", _gift);
        _lid.Transform.LocalPosition = new(0, LidPlace, 0);
        ChooseToy(place);
        _snow = AddCloud("Snow", 0.2f, Clouds.Powder);
        _shine = AddFountain("Shine", Clouds.Shine);
        // The turn is worked out before the cloud joins the list, so the five get 0, 73, 146, 219
        // and 292 degrees.
        foreach (var color in new[] { Palette.Pink, Palette.Yellow, Palette.Mint, Palette.Sky, Palette.Lilac })
            _confetti.Add(AddFountain("Confetti", Clouds.Confetti(color.ToColor()), turn: 73 * _confetti.Count));
        _stars = AddFountain("Stars", Clouds.Stars, turn: 200);
        // Snow falls from the start; the other clouds wait for Play in Fall, Shine and Pop.
        AddCloud("Flakes", 4.5f, Clouds.Flakes).Play();
        AddCamera();
        // Comes last, when all parts hang below this object.
        Object.SetLayer(Layer);
    }

    /// <summary>The present falls from the sky and lands softly.</summary>
    public IEnumerator Fall()
    {
        // The start pose is set at once, then both tweens lead to zero, the gift's place of rest.
        // The wait equals their length, so powder and squash come at the moment of landing.
        _gift.Transform.LocalPosition = new(0, 5, 0);
        _gift.Transform.LocalAngles = new(0, -35, 7);
        Tween.Turn(_gift, Vector3.Zero, 0.5f).Unscaled().With(Ease.OutQuad);
        Tween.Move(_gift, Vector3.Zero, 0.5f).Unscaled().With(Ease.InQuad);
        yield return Wait.RealSeconds(0.5f);
        _snow.Play();
        Squash(0.78f);
    }

    /// <summary>Somebody is inside! It hops, tilts, and the lid lets out a little light.</summary>
    public IEnumerator Shake(float strength, int side)
    {
        // Strength scales hop, tilt and gap alike, and side (1 or -1) picks the direction. For 0.6
        // the gift rises 0.132, tilts 5.4 degrees, and the lid stands at 1.058. Up takes 0.13 s
        // and down 0.12 s, so a shake lasts 0.25 s.
        Tween.MoveAxis(_gift, Axis.Y, 0.22f * strength, 0.13f).Unscaled().With(Ease.OutQuad);
        Tween.Turn(_gift, new(0, 6 * side * strength, 9 * side * strength), 0.13f).Unscaled().With(Ease.OutQuad);
        Tween.MoveAxis(_lid, Axis.Y, LidPlace + 0.13f * strength, 0.13f).Unscaled().With(Ease.OutQuad);
        Shine(strength);
        yield return Wait.RealSeconds(0.13f);
        Tween.MoveAxis(_gift, Axis.Y, 0, 0.12f).Unscaled().With(Ease.InQuad);
        Tween.Turn(_gift, Vector3.Zero, 0.12f).Unscaled().With(Ease.InQuad);
        Tween.MoveAxis(_lid, Axis.Y, LidPlace, 0.16f).Unscaled().With(Ease.InQuad);
        yield return Wait.RealSeconds(0.12f);
        Squash(1 - 0.13f * strength);
    }

    /// <summary>Off flies the lid, and out comes a friend.</summary>
    public IEnumerator Pop()
    {
        // Three times the strongest shake, so the light still glows while the toy comes out.
        Shine(3);
        _confetti.ForEach(cloud => cloud.Play());
        _stars.Play();
        Squash(0.86f);
        // The curve begins at the lid's resting place, so there is no jump, and ends beside the
        // box at a height of 0.28.
        Tween.MoveAlong(_lid, Way.Bezier(
            [new(0, LidPlace, 0), new(-0.5f, 5.2f, -0.8f), new(-2.0f, 4.2f, -0.6f), new(-1.75f, 0.28f, 0.1f)]), 0.95f).Unscaled()
            .With(Ease.OutQuad);
        Tween.TurnBy(_lid, new(-18, 210, 338), 0.95f).Unscaled().With(Ease.OutQuad);
        yield return Wait.RealSeconds(0.12f);
        Tween.Move(Camera.Object, CloseEye, 1.1f).Unscaled().With(Ease.InOutSine);

        // Shown only now, while the lid is already on its way; until here it was inactive inside
        // the closed box.
        _toy.ActiveSelf = true;
        _toy.Transform.LocalPosition = new(0, 0.1f, 0);
        _toy.Transform.LocalScale = new(0.5f);
        Tween.Scale(_toy, new(1.08f), 0.3f).Unscaled().With(Ease.OutBack);
        // The toy shoots up to 1.15 and then drops to ToyPlace. Pop returns after 0.12 + 0.3 +
        // 0.25 = 0.67 s, while lid (0.95 s) and camera (1.22 s) still move; Wave touches neither.
        Tween.MoveAxis(_toy, Axis.Y, 1.15f, 0.3f).Unscaled().With(Ease.OutQuad);
        Raise(_leftArm, 150, 0.25f);
        Raise(_rightArm, -150, 0.25f);
        yield return Wait.RealSeconds(0.3f);
        Tween.MoveAxis(_toy, Axis.Y, ToyPlace, 0.25f).Unscaled().With(Ease.InQuad);
        yield return Wait.RealSeconds(0.25f);
        Squash(0.93f);
    }

    /// <summary>The friend waves and sways to the music.</summary>
    public IEnumerator Wave()
    {
        Raise(_rightArm, -25, 0.2f);
        // Has no end of its own: the caller must stop it. With the waits in PresentClip it begins
        // about 3.1 s into the clip, which leaves nearly 2 s of waving.
        for (var i = 0; ; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            Raise(_leftArm, side > 0 ? 165 : 115, 0.2f);
            Tween.Turn(_toy, new(0, 10 * side, 7 * side), 0.22f).Unscaled().With(Ease.InOutSine);
            // Up and back take 2 × 0.11 = 0.22 s, just under the wait of 0.23 s, so each hop is
            // over before the next begins. A longer hop needs a longer wait.
            Tween.MoveAxis(_toy, Axis.Y, ToyPlace + 0.07f, 0.11f).Unscaled().Repeat(2, backAndForth: true);
            yield return Wait.RealSeconds(0.23f);
        }
    }

    protected override void OnFrame()
    {
        // Exponential fading depends on the time passed and not on the frame rate: the light
        // halves about every 0.32 s.
        _brightness *= MathF.Exp(-2.2f * Clock.RealDelta);
        // Counts on the lamp from AddCamera staying last in the list. Lamps added after it would
        // be overwritten here.
        _light.Lamps[^1] = _light.Lamps[^1] with { Color = new(1.5f * _brightness, 1.15f * _brightness, 0.6f * _brightness) };
    }

    void Shine(float strength)
    {
        _brightness = strength;
        _shine.Play();
    }

    /// <summary>
    /// Angles are about the arm's own Z axis, so the two arms mirror each other with opposite
    /// signs, as 150 and -150 in Pop.
    /// </summary>
    static void Raise(SceneObject arm, float angle, float seconds) =>
        Tween.Turn(arm, new(0, 0, angle), seconds).Unscaled().With(Ease.InOutSine);

    void Squash(float height)
    {
        // What is lost in height is added in width: 0.78 gives (1.22, 0.78, 1.22). The gift then
        // springs back to its full size in 0.45 s.
        _gift.Transform.LocalScale = new(2 - height, height, 2 - height);
        Tween.Scale(_gift, Vector3.One, 0.45f).Unscaled().With(Ease.OutElastic);
    }

    void ChooseToy(SceneObject place)
    {
        var chosen = Toys.GetRandomItem();
        foreach (var toy in Toys)
        {
            // All toys are taken out and hidden, and only the chosen one is kept in the fields for
            // Pop to show.
            var (body, left, right) = (Take(place, toy, _gift), Take(place, toy + "LeftArm", _gift),
                Take(place, toy + "RightArm", _gift));
            // Arms hang on the body, so they vanish, grow and sway with it, and Raise only has to
            // turn them.
            left.Transform.SetParent(body.Transform);
            right.Transform.SetParent(body.Transform);
            body.ActiveSelf = false;
            if (toy == chosen)
                (_toy, _leftArm, _rightArm) = (body, left, right);
        }
    }

    void AddCamera()
    {
        _light = Object.Add<Lighting>(PlaceLights.Present);
        _light.ShadowCenter += FarAway;
        // Black until Shine is called. It is added before the loop below, which moves every lamp
        // by FarAway; added later, it would stay near the origin, 500 units from the gift.
        _light.Lamps.Add(new(new(0, 1.3f, 0), 5, Color.Clear));
        for (var i = 0; i < _light.Lamps.Count; i++)
            _light.Lamps[i] = _light.Lamps[i] with { Place = _light.Lamps[i].Place + FarAway };
        var eye = Object.Child("Camera");
        eye.Transform.LocalPosition = Eye;
        // LookAt takes a world position, unlike the local position above, hence FarAway.
        eye.Transform.LookAt(FarAway + Target);
        Camera = eye.Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Near, camera.Far) = (34, 0.2f, 200);
            (camera.Layers, camera.Light) = (1u << Layer, _light);
        });
    }

    Particles AddCloud(string name, float height, ParticleSettings settings)
    {
        var cloud = Object.Child(name);
        cloud.Transform.LocalPosition = new(0, height, 0);
        // The copy made by "with" leaves the shared settings in Clouds untouched.
        return cloud.Add<Particles>(p => (p.Settings, p.Unscaled) = (settings with { World = true }, true));
    }

    /// <summary>It shoots upwards out of the box. Clouds roll the same dice, so each is turned another way.</summary>
    Particles AddFountain(string name, ParticleSettings settings, float turn = 0)
    {
        var fountain = AddCloud(name, 1.05f, settings);
        // The right factor acts first: it tips the cone from +Z up to +Y, and then the turn spins
        // it about the vertical. The other way round, a turn of 90 degrees would make it shoot
        // sideways.
        fountain.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(turn))
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2);
        return fountain;
    }

    static SceneObject Take(SceneObject place, string name, SceneObject to)
    {
        // The name must exist in the template, since the result is used unchecked.
        var thing = place.Transform.Find(name)!;
        thing.SetParent(to.Transform);
        return thing.Object;
    }

    static class Clouds
    {
        public static readonly ParticleSettings Powder = new()
        {
            Burst = 60,
            Rate = 0,
            Seconds = 0.1f,
            Life = new(0.5f, 0.9f),
            Speed = new(1.2f, 2.6f),
            Size = new(0.12f, 0.3f),
            Growth = 1.8f,
            Shape = Emitter.Ring,
            Extent = new(0.8f),
            Gravity = new(0, 0.4f, 0),
            Drag = 2,
            From = Color.White,
        };

        public static readonly ParticleSettings Shine = new()
        {
            Burst = 10,
            Rate = 0,
            Seconds = 0.1f,
            Life = new(0.3f, 0.6f),
            Speed = new(0.8f, 2),
            Size = new(0.1f, 0.25f),
            Growth = 0.2f,
            Shape = Emitter.Cone,
            Extent = new(0.5f),
            Angle = 50,
            From = Palette.Lamplight.ToColor(),
            Glows = true,
        };

        /// <summary>
        /// A method, as the colour differs for each cloud; From and To are equal, so the paper
        /// keeps its colour.
        /// </summary>
        public static ParticleSettings Confetti(Color color) => new()
        {
            Burst = 28,
            Rate = 0,
            Seconds = 0.1f,
            Life = new(1.8f, 2.6f),
            Speed = new(3.5f, 7),
            Size = new(0.07f, 0.13f),
            Turn = new(-400, 400),
            Shape = Emitter.Cone,
            Extent = new(0.4f),
            Angle = 34,
            Gravity = new(0, -5, 0),
            Drag = 1.1f,
            Picture = "Places/Present/Confetti",
            From = color,
            To = color,
        };

        public static readonly ParticleSettings Stars = new()
        {
            Burst = 22,
            Rate = 0,
            Seconds = 0.1f,
            Life = new(1.0f, 1.7f),
            Speed = new(3, 6),
            Size = new(0.16f, 0.3f),
            Turn = new(-120, 120),
            Shape = Emitter.Cone,
            Extent = new(0.5f),
            Angle = 55,
            Gravity = new(0, -0.8f, 0),
            Drag = 1.7f,
            Picture = "Places/Present/Star",
            To = new(1, 1, 1, 0),
        };

        /// <summary>
        /// A rate of 40 with lives of 5 to 7 s gives 200 to 280 flakes at a time, which stays below
        /// Most.
        /// </summary>
        public static readonly ParticleSettings Flakes = new()
        {
            Rate = 40,
            Seconds = 10,
            Life = new(5, 7),
            Speed = default,
            Size = new(0.04f, 0.09f),
            Gravity = new(0.03f, -0.22f, 0),
            Shape = Emitter.Box,
            Extent = new(5, 4, 0.5f),
            To = Color.White,
            Most = 300,
        };
    }
}

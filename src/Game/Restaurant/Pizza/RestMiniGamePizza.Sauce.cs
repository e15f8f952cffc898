/*
 * Spreads tomato sauce on the dough and grates cheese over it, the first two steps of the pizza.
 * InitPaint builds the paint kit and the grating, so it has to run before a drag reaches Smear or
 * Grate. Smear paints where the drag hits the dough and ticks points off m_PaintPosList; when the
 * list is empty, FinishSauce covers the rest and switches to the cheese step. StartCheese follows
 * once the pizza has turned, and Grate leads on to decorating.
 */
using SnowTown.Characters.Painting;
using SnowTown.Kit.Touch;
using SnowTown.Presentation.Sounds;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Pizza;

// Sauce runs below the spoon; cheese falls below the grater.
public sealed partial class RestMiniGamePizza
{
    const string SmearSound = "sound_effect/spa_01_cleanser", DoneSound = "sound_effect/button_click_17";
    /// <summary>
    /// A radius of about 0.09 in texture coordinates. The points lie 0.2 apart, so their circles
    /// don't overlap and one touch can tick off one point at most.
    /// </summary>
    const float checkDistance = 0.008f;   // squared, of the sauce's picture
    const int Everything = 500;           // texels
    const float Rests = 0.15f;            // seconds until a still spoon is silent

    /// <summary>
    /// Sixteen points still without sauce, at 0.2, 0.4, 0.6 and 0.8 in both directions. The
    /// outermost fifth of the picture isn't tested, so the child needn't reach the rim.
    /// </summary>
    readonly List<Vector2> m_PaintPosList =
        [.. from u in Enumerable.Range(1, 4) from v in Enumerable.Range(1, 4) select new Vector2(u, v) / 5];

    LumoPaintKit paintKit = null!;
    Material _dough = null!;
    float _untilSilent;
    Collider pizzaCollider = null!;
    CheeseGrating _grating = null!;

    public SceneObject pizza_spoon { get; set; } = null!;
    public SceneObject cheese_Root { get; set; } = null!;
    public SceneObject cheese_model { get; set; } = null!;
    public ClipPlayer pizza_cheese_model { get; set; } = null!;

    /// <summary>When the sauce is complete.</summary>
    public Particles pizza { get; set; } = null!;

    void InitPaint()
    {
        pizzaCollider = pizza_Pasta.Get<Collider>()!;
        _dough = pizza_Pasta.Get<MeshRenderer>()!.Own();
        _dough.Set("_MainTex", Resources.Get<Texture>("texture/pizza/dough"));
        paintKit = new(_dough, "_MainTex")
        {
            CurrentBrush = new(Resources.Get<Texture>("brush/Pizza_brush"), size: new(80), spacing: new(30)),
            CurrentPattern = new(Resources.Get<Texture>("texture/pizza/tomato"), FillMode.CanvasArea),
            CurrentPaintMask = new(mask: null),
        };
        _grating = new(pizza_cheese_model, "cheese", cheese_model, cheese_model.Get<Particles>(Search.Below)!);
    }

    protected override void OnUnRegister()
    {
        // The kit is null if the game goes before InitPaint has run.
        paintKit?.CleanTexture();
        base.OnUnRegister();
    }

    void Smear(DragGesture drag)
    {
        HideTips();
        // The end of a drag must pass here before the test below, which returns for phases other
        // than Updated.
        if (drag.Phase == GesturePhase.Ended)
            EndStroke();
        if (drag.Phase != GesturePhase.Updated
            || QWCollider.GetColliderHit(modelCamera, pizzaCollider, drag.Position) is not { } hit)
            return;
        // Drag updates come in quick succession; without this test each of them would start the
        // sound anew.
        if (!soundManager.IsClipPlaying("Sounds/" + SmearSound, SoundLayer.Main))
            PlayOnce(SmearSound);
        _untilSilent = Rests;
        paintKit.Paint(hit.Uv);
        pizza_spoon.Transform.Position = hit.Point;
        if (CheckHitOverPos(hit.Uv))
            FinishSauce(hit.Uv);
    }

    protected override void OnFrame()
    {
        // Each hit in Smear sets the countdown back to 0.15 seconds, so it runs out only when the
        // spoon rests or leaves the dough. The first half of the test keeps the layer from being
        // stopped in every later frame.
        if (_untilSilent > 0 && (_untilSilent -= Clock.Delta) <= 0)
            soundManager.StopSoundLayer(SoundLayer.Main);
    }

    void EndStroke()
    {
        _untilSilent = 0;
        paintKit.PaintEnd();
        soundManager.StopSoundLayer(SoundLayer.Main);
    }

    /// <summary>One point at a time; true when none is left.</summary>
    bool CheckHitOverPos(Vector2 uv)
    {
        // FindIndex gives -1 when no remaining point is near, and then the list stays as it is.
        var passed = m_PaintPosList.FindIndex(point => Vector2.DistanceSquared(point, uv) < checkDistance);
        if (passed >= 0)
            m_PaintPosList.RemoveAt(passed);
        return m_PaintPosList.Count == 0;
    }

    /// <summary>No bare spot stays, and all of it glistens.</summary>
    void FinishSauce(Vector2 uv)
    {
        // Ends the countdown, so that OnFrame doesn't stop the Main layer a moment after the sauce
        // is done.
        _untilSilent = 0;
        SwitchToStep(CookPizzaStep.Cheese);
        // The brush has to grow before the last Paint, which then fills the gaps between strokes
        // with one huge stamp at the last touch.
        paintKit.CurrentBrush!.Size = new(2 * Everything);
        paintKit.Paint(uv);
        _dough.Set("_Wet", 0.5f);
        _dough.Set("_Relief", 0.8f);
        _dough.Set("_ReliefSize", 0.05f);
        pizza.Play();
        PlayOnce(DoneSound);
        Praise();
    }

    void StartCheese()
    {
        // SwitchToStep hid the cheese root and OnStart the cheese model, so both are woken here,
        // after the turn.
        pizza_cheese_model.Object.ActiveSelf = cheese_Root.ActiveSelf = true;
        ShowTip(RestaurantTipType.SaladCheeseLeftRight);
    }

    void Grate(DragGesture drag)
    {
        HideTips();
        // False means there is more to grate; the step changes only after Follow has returned
        // true.
        if (!_grating.Follow(drag, soundManager))
            return;
        _grating.End(soundManager);
        Praise();
        SwitchToStep(CookPizzaStep.Decorate);
    }
}

using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Shell.Stars;
using SnowTown.Spa.Cream;
using SnowTown.Spa.Tools;

namespace SnowTown.Spa;

/// <summary>A plate that brings the tools of each treatment, and makes way when there is nothing to take.</summary>
public sealed class SpaPlateControl : GameView
{
    const float Shown = 64, Hidden = -130, SlideSeconds = 0.3f;   // from the lower edge
    const float Width = 470, AboveTools = 180;
    const float EyesShut = 1.6f;                                  // seconds below the cucumbers

    SpaCategory m_CurCategory;
    SceneObject? m_Plant;
    SpaTrayView? m_Tray;
    IReadOnlyList<SpaDragButton> _tools = [];
    Routine? m_SwitchPlantCoroutine;
    bool _isSpread;

    [Inject] public SpaCategorySignal m_CategorySignal { get; set; } = null!;

    /// <summary>
    /// From the middle, for coins hop out at its left; in half a screen it leaves room for the column of treatments.
    /// </summary>
    static float Aside => MathF.Min(58, Screen.Width / 2 - 375);

    public SpaCharacterControl Girl { get; set; } = null!;
    public SpaGuide Guide { get; set; } = null!;
    public SceneObject Sheet { get; set; } = null!;
    public GameSpaNozzleItemView nozzle { get; set; } = null!;

    public IEnumerable<CucumberButton> Cucumbers => _tools.OfType<CucumberButton>();
    public bool HasSliceOnEye => Cucumbers.Any(slice => slice.Spot != null);

    /// <summary>What an unsure player should take; null: there is nothing to do.</summary>
    public SpaDragButton? NextTool => nozzle.Object.ActiveSelf ? nozzle : _tools.FirstOrDefault(tool => tool.HasWork);

    public static SpaPlateControl Add(SceneObject sheet)
    {
        var plate = Ui.Picture(sheet, "Plate", Sprites.Tray(Palette.Mint), Width, 96, takesTouches: true)
            .At(Corner.Bottom, Aside, Hidden);
        return plate.Object.Add<SpaPlateControl>(p => p.Sheet = sheet);
    }

    /// <summary>Where coins find no room beside the plate, they lie in a heap above its left end: her mouth stays free.</summary>
    public static void MakeRoom(GameGenerateStarView coins)
    {
        if (coins.starRange[^1].X > Screen.Width / 2 + Aside - Width / 2)
            (coins.starRange, coins.y) = (StarParts.CoinRow(0), AboveTools);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(m_CategorySignal, OnCategoryClick);
    }

    void OnCategoryClick(SpaCategory category)
    {
        m_CurCategory = category;
        _isSpread = false;
        StopRoutines();   // she rests no longer, and nothing flies to her face
        foreach (var thing in _tools.OfType<SpaPasteButton>())
            thing.StopRoutines();
        m_SwitchPlantCoroutine = Run(SwitchTools());
    }

    IEnumerator SwitchTools()
    {
        yield return Slide(Hidden);
        RemoveTools();
        m_Plant = Resources.Get<ObjectTemplate>(m_CurCategory.GetPlantName())!.Create(Transform).Sized(10, 10);
        _tools = [.. m_Plant.GetAll<SpaDragButton>(Search.Below)];
        yield return Slide(Shown);
        foreach (var tool in _tools)
            tool.Object.Bump();
    }

    /// <summary>Wherever they lie.</summary>
    void RemoveTools()
    {
        foreach (var tool in _tools)
            tool.Object.OrNone()?.Destroy();
        m_Plant.OrNone()?.Destroy();
        m_Tray.OrNone()?.Object.Destroy();
        (_tools, m_Tray) = ([], null);
    }

    IEnumerator Slide(float y)
    {
        Tween.Cancel(Object);
        var from = Object.Area.Position.Y;
        Tween.Value(Object, from, y, SlideSeconds, at => Object.At(Corner.Bottom, Aside, at)).With(Ease.OutQuad);
        yield return Wait.Seconds(SlideSeconds);
    }

    public void Hide()
    {
        m_SwitchPlantCoroutine?.Stop();
        m_SwitchPlantCoroutine = Run(Slide(Hidden));
    }

    // ---- foam and masks ----

    /// <summary>Foam is washed off at once; under a mask she rests first.</summary>
    public void OnSpread()
    {
        _isSpread = true;
        if (m_CurCategory == SpaCategory.Mask)
        {
            CheckFaceFinished();
            return;
        }
        Wash();
    }

    /// <summary>
    /// When cream is everywhere and both eyes are covered she rests; when both slices are off again, the shower comes.
    /// </summary>
    public void CheckFaceFinished()
    {
        if (_isSpread && m_Tray == null && Cucumbers.All(slice => slice.Spot != null))
            Run(Rest());
        else if (Cucumbers.All(slice => slice.IsDone))
            HideTray(Wash);
        else if (m_Tray == null)
            Girl.SetEyeOpenEnable(Cucumbers.Any(slice => slice.Spot == null));   // with one eye she peeps at you
    }

    IEnumerator Rest()
    {
        Girl.SetEyeOpenEnable(false);
        Girl.Character.Animation.Play(SpaData.CA_Face_Hum);
        Hide();
        var tray = ShowTray(2);
        yield return Wait.Seconds(EyesShut);
        foreach (var (slice, i) in Cucumbers.Select((slice, i) => (slice, i)))
            slice.PrepareRemove(tray.GetIconPosTrans(i)!);
    }

    public SpaTrayView ShowTray(int slots = 1)
    {
        m_Tray = SpaTrayView.Add(Sheet, slots);
        m_Tray.Transform.SiblingIndex = 0;   // slices fly above it
        m_Tray.Show();
        return m_Tray;
    }

    /// <summary>With all that lies in it.</summary>
    public void HideTray(Action endAction) => m_Tray!.Hide(endAction);

    /// <summary>Unless another treatment was chosen while the tray left.</summary>
    void Wash()
    {
        if (!_isSpread)
            return;
        Hide();
        nozzle.Show(m_CurCategory);
    }

    // ---- what is seen on her face ----

    /// <summary>A texture place of her face, in the interface's world.</summary>
    public Vector3 SeenOn(Transform sheet, Vector2 uv) =>
        sheet.ToWorld(new Vector3(Interface.SeenOn(sheet, Girl.Map[uv].Place), 0));

    Vector2 OnSheet(Vector2 uv) => Interface.SeenOn(Sheet.Transform, Girl.Map[uv].Place);

    /// <summary>What was on her face hops off in a bow.</summary>
    public void HopOff(Vector2 uv, string picture)
    {
        const float size = 40, aside = 110, up = 260, down = 420, seconds = 0.7f;
        var from = OnSheet(uv);
        var side = uv.X < SpaData.Nose.X ? -1 : 1;
        var thing = Ui.Picture(Sheet, "Hop", Resources.Get<Sprite>(picture), size, size).At(from.X, from.Y).Object;
        Tween.Value(thing, 0, 1, seconds, t =>
        {
            thing.Transform.LocalPosition = new(from.X + side * aside * t, from.Y + up * t - down * t * t, 0);
            thing.Transform.LocalAngles = new(0, 0, -side * 200 * t);
            thing.Transform.LocalScale = new(1 + 0.5f * MathF.Sin(t * MathF.PI) - 0.8f * t * t);
        }).Then(thing.Destroy);
    }

    /// <summary>Out of the foam on her lips.</summary>
    public void BlowBubble()
    {
        Girl.Character.Animation.PlayList([SpaData.CA_Face_Blow, SpaData.CA_Spa_CloseEyes]);
        SoapBubble.Blow(Sheet, OnSheet(SpaData.Lips));
    }

    /// <summary>Gone: a little star jumps off.</summary>
    public void Pop(Vector2 uv)
    {
        var place = OnSheet(uv);
        Ui.Sparkle(Sheet, place.X, place.Y, 56);
    }
}

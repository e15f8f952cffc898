using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Spa.Tools;

namespace SnowTown.Spa;

/// <summary>A plate that brings the tools of each treatment, and makes way when there is nothing to take.</summary>
public sealed class SpaPlateControl : GameView
{
    const float Shown = 64, Hidden = -130, SlideSeconds = 0.3f;   // from the lower edge
    const float Aside = 50;                                       // coins hop out at its left
    const float EyesShut = 1.4f;                                  // seconds below the cucumbers

    SpaCategory m_CurCategory;
    SceneObject? m_Plant;
    Routine? m_SwitchPlantCoroutine;
    bool _isSpread;

    [Inject] public SpaCategorySignal m_CategorySignal { get; set; } = null!;

    public SpaCharacterControl Girl { get; set; } = null!;
    public SpaGuide Guide { get; set; } = null!;
    public SceneObject Sheet { get; set; } = null!;
    public GameSpaNozzleItemView nozzle { get; set; } = null!;
    public IReadOnlyList<CucumberButton> Cucumbers { get; private set; } = [];

    /// <summary>What an unsure player should take; null: the plate is away.</summary>
    public SceneObject? NextTool => nozzle.Object.ActiveSelf ? nozzle.Object : m_Plant.OrNone()?.Transform.Children.Select(tool => tool.Object).FirstOrDefault();

    public static SpaPlateControl Add(SceneObject sheet)
    {
        var plate = Ui.Picture(sheet, "Plate", Sprites.Tray(Palette.Mint), 470, 96).At(Corner.Bottom, Aside, Hidden);
        return plate.Object.Add<SpaPlateControl>(p => p.Sheet = sheet);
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
        m_SwitchPlantCoroutine?.Stop();
        m_SwitchPlantCoroutine = Run(SwitchTools());
    }

    IEnumerator SwitchTools()
    {
        yield return Slide(Hidden);
        m_Plant.OrNone()?.Destroy();
        m_Plant = Object.Child("Tools").Sized(10, 10);
        Cucumbers = [];
        AddTools(m_Plant);
        yield return Slide(Shown);
    }

    void AddTools(SceneObject tools)
    {
        switch (m_CurCategory)
        {
            case SpaCategory.Cleanser:
                SpaDragButton.Add<SpaCleanserButton>(this, tools, "cleanser", m_CurCategory, 0);
                break;
            case SpaCategory.Mask:
                SpaDragButton.Add<SpaCleanserButton>(this, tools, "mask", m_CurCategory, -130);
                Cucumbers = [.. new[] { 20, 140 }.Select(x => SpaDragButton.Add<CucumberButton>(this, tools, "cucumber", m_CurCategory, x, Vector2.Zero))];
                break;
            case SpaCategory.Pimple:
                SpaDragButton.Add<SpaPimpleButton>(this, tools, "needle", SpaCategory.Pimple, -80);
                SpaDragButton.Add<SpaPimpleButton>(this, tools, "swab", SpaCategory.PimpleSwab, 80);
                break;
            case SpaCategory.Nosestrip:
                SpaDragButton.Add<SpaNosestripButton>(this, tools, "strip", m_CurCategory, 0, Vector2.Zero);
                break;
            case SpaCategory.Steam:
                SpaDragButton.Add<SpaCloudButton>(this, tools, "steam", m_CurCategory, 0, new(0, 62));
                break;
            case SpaCategory.Pouch:
                SpaDragButton.Add<SpaRubButton>(this, tools, "pouch", m_CurCategory, 0, Vector2.Zero);
                break;
            case SpaCategory.Concealer:
                SpaDragButton.Add<SpaRubButton>(this, tools, "concealer", m_CurCategory, 0, Vector2.Zero);
                break;
            case SpaCategory.Perfume:
                SpaDragButton.Add<SpaCloudButton>(this, tools, "perfume", m_CurCategory, 0, new(50, 50));
                break;
        }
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
            CheckFaceFinished();
        else
            Wash();
    }

    /// <summary>When cream is everywhere and both eyes are covered she rests; when both slices are off again, the shower comes.</summary>
    public void CheckFaceFinished()
    {
        if (!_isSpread)
            return;
        if (Cucumbers.All(slice => slice.Spot != null))
            Run(Rest());
        else if (Cucumbers.All(slice => slice.IsDone))
            Wash();
        else
            Girl.SetEyeOpenEnable(false);
    }

    IEnumerator Rest()
    {
        yield return Wait.Seconds(EyesShut);
        foreach (var slice in Cucumbers)
            slice.PrepareRemove();
    }

    void Wash()
    {
        Hide();
        nozzle.Show(m_CurCategory);
    }

    // ---- what is seen on her face ----

    /// <summary>A texture place of her face, in the interface's world.</summary>
    public Vector3 SeenOn(Transform sheet, Vector2 uv) => sheet.ToWorld(new Vector3(Interface.PointOn(sheet, ScreenOf(uv)), 0));

    Vector2 ScreenOf(Vector2 uv) => Camera.Main!.ToScreen(Girl.Map[uv].Place) is var seen ? new(seen.X, seen.Y) : default;

    /// <summary>Gone: a little star jumps off.</summary>
    public void Pop(Vector2 uv)
    {
        var place = Interface.PointOn(Sheet.Transform, ScreenOf(uv));
        Ui.Sparkle(Sheet, place.X, place.Y, 56);
    }
}

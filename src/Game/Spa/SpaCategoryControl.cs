using SnowTown.Kit.Touch;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Records;
using SnowTown.Shell.Stars;

namespace SnowTown.Spa;

/// <summary>The column of treatments: one after the other, or whatever the player likes.</summary>
public sealed class SpaCategoryControl : GameView
{
    const int Coins = 5, Points = 13;
    const float Shown = 68, Hidden = -90, SlideSeconds = 0.5f;   // from the right edge
    const float Width = 116, Height = 748, Pitch = 91, DegreesPerUnit = -0.3f;
    const float Shorter = 0.81f, MakesWaySeconds = 0.3f;         // above the button that leads on

    readonly HashSet<SpaCategory> listSpaOverCategory = [];
    List<SpaCategoryButton> m_ButtonList = [];
    bool m_IsDragRotating;

    [Inject] public SpaCategorySignal m_CategorySignal { get; set; } = null!;
    [Inject] public SpaNextSignal m_NextSingal { get; set; } = null!;
    [Inject] public DragGestureSignal dragGestureSignal { get; set; } = null!;
    [Inject] public GenerateStarSingal generateStarSingal { get; set; } = null!;
    [Inject] public GameGlobalData m_globalData { get; set; } = null!;

    public SpaPlateControl m_PlateControl { get; set; } = null!;

    public static SpaCategoryControl Add(SceneObject sheet, SpaPlateControl plate)
    {
        var column = Ui.Picture(sheet, "Column", Sprites.Tray(Palette.Mint.Tint(0.45f)), Width, Height, takesTouches: true)
            .At(Corner.Right, Hidden, 0).Object;
        return column.Add<SpaCategoryControl>(c => c.m_PlateControl = plate);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(m_NextSingal, SetNext);
        Listen(dragGestureSignal, OnSceneDrag);
    }

    public void InitCategory()
    {
        m_ButtonList = [.. SpaCategoryExtensions.All.Select((category, i) =>
            SpaCategoryButton.Create(Object, category, (3.5f - i) * Pitch))];
        foreach (var button in m_ButtonList)
            button.OnClickEvent += _ => SetCategory(button.m_Category);
        Tween.Value(Object, Hidden, Shown, SlideSeconds, x => Object.At(Corner.Right, x, 0)).With(Ease.OutQuad);
        SetCategory(SpaCategory.Cleanser);
    }

    /// <summary>For the button that leads on; all treatments stay, a little smaller.</summary>
    public void MakeWay() => Tween.Value(Object, 1, Shorter, MakesWaySeconds, scale =>
    {
        Object.At(Corner.Right, Shown, (1 - scale) * Height / 2);
        Transform.LocalScale = new(scale);
    }).With(Ease.InOutSine);

    /// <summary>Whatever is half done on her face goes; she looks at you.</summary>
    void SetCategory(SpaCategory category)
    {
        foreach (var button in m_ButtonList)
            button.SetSelected(button.m_Category == category);
        var girl = m_PlateControl.Girl;
        girl.Data.InitCleanserData();
        girl.Coat.Begin(foam: category != SpaCategory.Mask);
        girl.FaceToCamera();
        girl.SetEyeOpenEnable(true);
        m_PlateControl.Guide.Show(null);
        m_PlateControl.nozzle.Hide();
        m_CategorySignal.Dispatch(category);
    }

    void SetNext(SpaCategory category)
    {
        StarScore(category);
        m_ButtonList.Find(button => button.m_Category == category)!.SetFinished();
        if (category == SpaCategory.Perfume)
            m_PlateControl.Hide();
        else
            SetCategory(After(category));
    }

    /// <summary>Dots pop only once: what comes after them is offered instead.</summary>
    SpaCategory After(SpaCategory category) =>
        category.GetNext() is SpaCategory.Pimple and var dots && listSpaOverCategory.Contains(dots)
            ? dots.GetNext()
            : category.GetNext();

    /// <summary>A treatment that waits, when there is nothing to do with what lies on the plate.</summary>
    public SceneObject? Left =>
        m_PlateControl.NextTool == null
            ? m_ButtonList.Find(button => !listSpaOverCategory.Contains(button.m_Category))?.Dish
            : null;

    /// <summary>Each treatment pays once.</summary>
    void StarScore(SpaCategory category)
    {
        if (listSpaOverCategory.Add(category))
            generateStarSingal.Dispatch(Coins, Points);
    }

    /// <summary>A finger beside all tools turns her.</summary>
    void OnSceneDrag(DragGesture drag)
    {
        if (drag.Phase == GesturePhase.Started)
            m_IsDragRotating = Interface.TargetAt(drag.Position) == null;
        if (drag.Phase == GesturePhase.Updated && m_IsDragRotating && m_globalData.canRotate && !m_PlateControl.HasSliceOnEye)
            m_PlateControl.Girl.Character.Transform.Turn(Vector3.UnitY, DegreesPerUnit * drag.Delta.X);
    }
}

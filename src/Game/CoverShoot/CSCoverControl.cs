using SnowTown.CoverShoot.Covers;
using SnowTown.Presentation;

namespace SnowTown.CoverShoot;

/// <summary>
/// The paper behind her: plain, or printed with the chosen design, which is also what her photos are printed on.
/// </summary>
public sealed class CSCoverControl : GameView
{
    const int CurtainWidth = 860;
    const float RollSeconds = 0.5f, FitSeconds = 0.6f;

    static readonly Vector3 RolledUp = new(1, 0.02f, 1);

    /// <summary>Of the paper, for each place of the camera: its title stays in the picture.</summary>
    static readonly Vector3[] Sizes = [Vector3.One, new(0.96f, 0.83f, 1), new(0.90f, 0.78f, 1)];

    Texture? _print;
    float _rollHeight;

    [Inject] public CSCoverShowSingal m_CoverShowSingal { get; set; } = null!;
    [Inject] public CSStartSelectedSingal m_SelectedSingal { get; set; } = null!;
    [Inject] public CSRetrySingal csRetrySingal { get; set; } = null!;

    public SceneObject? curtainGameobject { get; set; }
    public SceneObject? normalCurtain { get; set; }

    /// <summary>Lies in the middle of the screen while her picture is being printed on it.</summary>
    public Picture? m_SelectedCover { get; set; }

    public Sprite[] m_PhotoCoverArray { get; } =
        [.. CoverDesign.All.Select(design => Sprite.Draw(CoverDesign.Width, CoverDesign.Height, design.Paint))];

    internal CoverDesign Design { get; private set; } = CoverDesign.All[0];

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(m_CoverShowSingal, SetCoverEnable);
        Listen(m_SelectedSingal, SetPhotoCover);
        Listen(csRetrySingal, Init);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _rollHeight = curtainGameobject?.Transform.LocalPosition.Y ?? 0;
        Init();
    }

    public void Init()
    {
        if (curtainGameobject != null)
            curtainGameobject.ActiveSelf = false;
        if (normalCurtain != null)
            normalCurtain.ActiveSelf = true;
    }

    public void SetCoverEnable(bool show)
    {
        if (m_SelectedCover != null)
            m_SelectedCover.Object.ActiveSelf = show;
    }

    public void Fit(int place)
    {
        if (curtainGameobject == null)
            return;
        var size = Sizes[place];
        var after = place == 0 ? 0 : FitSeconds;   // its upper edge is out of the picture by then
        Tween.Scale(curtainGameobject, size, FitSeconds).After(after).With(Ease.InOutSine);
        Tween.MoveAxis(curtainGameobject, Axis.Y, _rollHeight * size.Y, FitSeconds).After(after).With(Ease.InOutSine);
    }

    public void SetPhotoCover(int index)
    {
        if ((uint)index >= (uint)m_PhotoCoverArray.Length)
            return;
        Design = CoverDesign.All[index];
        if (m_SelectedCover != null)
            m_SelectedCover.Sprite = m_PhotoCoverArray[index];
        if (curtainGameobject != null)
            Run(Unroll(curtainGameobject, Design));
    }

    /// <summary>Printed on another thread, then it falls down before the plain paper.</summary>
    IEnumerator Unroll(SceneObject curtain, CoverDesign design)
    {
        var printing = Background.Run(() =>
        {
            using var sheet = design.Paint(CurtainWidth);
            return Texture.From(sheet, smaller: true);
        });
        yield return printing;
        var paper = curtain.Get<MeshRenderer>()!;
        paper.Materials[0] = paper.Materials[0].Copy();
        paper.Materials[0].Set("_MainTex", printing.Value);
        _print.OrNone()?.Destroy();
        _print = printing.Value;
        curtain.ActiveSelf = true;
        curtain.Transform.LocalScale = RolledUp;
        Tween.Scale(curtain, Vector3.One, RollSeconds).With(Ease.OutBounce);
        yield return Wait.Seconds(RollSeconds);
        if (normalCurtain != null)
            normalCurtain.ActiveSelf = false;
    }

    protected override void OnDestroyed()
    {
        _print.OrNone()?.Destroy();
        base.OnDestroyed();
    }
}

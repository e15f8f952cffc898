/*
 * Shows a hill's text and icon on a card that slides across the screen. Look builds the card,
 * OnStart fills it for _hillType and puts it outside the left edge, and Show slides it to the
 * middle. After _showTime seconds Hide sends it off to the right, and OnEnd is raised when that
 * slide is over. _hillType must be set before OnStart.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Widgets;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Popups;

/// <summary>The card that announces a hill: it slides in from the left, stays for a while and leaves to the right.</summary>
public sealed class JumpHillTitle : GameView
{
    const float SlideSeconds = 0.6f;
    const float LowerThird = -262;   // her face stays free

    public HillType _hillType;
    public SceneObject _body = null!;
    public Picture _iconImage = null!;
    public Label _titleText = null!;
    public float _showTime = 3;

    /// <summary>
    /// True from the end of the slide in until Hide begins, which is the only time in which Hide
    /// works.
    /// </summary>
    bool _isShowed;
    float _initPosX;

    [Inject] public JumpConfigData ConfigData { get; set; } = null!;

    public event Action<JumpHillTitle>? OnEnd;

    [Template("jump/jump_hill_title")]
    static void Look(SceneObject root)
    {
        root.Filling();
        var card = root.Fitting(640).Child("Card").Sized(600, 118).At(0, LowerThird);
        var panel = Ui.Panel(card, Palette.Sky);
        panel.TakesTouches = false;
        var icon = Ui.Picture(card, "Icon", null, 150, 150).At(Corner.Left, 62, 10);
        var text = Ui.Text(card, "Text", "", Ui.Heading with { Size = 46 }).Filling(140, 8, 30, 12);
        root.Add<JumpHillTitle>(title => (title._body, title._iconImage, title._titleText) = (card, icon, text));
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (ConfigData.GetHillTitleInfo(_hillType) is not { } info)
            return;
        (_iconImage.Sprite, _titleText.Text) = (Resources.Get<Sprite>(info.IconAssetPath), info.Text);
        _body.Get<Picture>()!.Sprite = Sprites.Panel(_hillType.Color());
        // Half the parent plus half the card puts the card just outside: widths of 1000 and 600
        // give -800, and Hide uses 800 as its end on the right.
        _initPosX = -(_body.Transform.Parent!.Object.Area.Size.X + _body.Area.Size.X) / 2;
        _body.Transform.LocalPosition = _body.Transform.LocalPosition with { X = _initPosX };
        Show();
    }

    void Show()
    {
        LumoAudio.PlaySound(JumpConfigData.SFX_TITLE);
        Tween.Cancel(_body);
        Tween.MoveAxis(_body, Axis.X, 0, SlideSeconds).With(Ease.OutQuart).Then(() =>
        {
            _isShowed = true;
            Run(LumoWait.WaitForTime(_showTime, Hide));
        });
    }

    /// <summary>While it is still coming it can't be sent away: it leaves by itself.</summary>
    public void Hide()
    {
        if (!_isShowed)
            return;
        // Cleared at once, so the timer's Hide does nothing after an earlier call and OnEnd isn't
        // raised twice.
        _isShowed = false;
        Tween.MoveAxis(_body, Axis.X, -_initPosX, SlideSeconds).With(Ease.InQuart).Then(() => OnEnd?.Invoke(this));
    }
}

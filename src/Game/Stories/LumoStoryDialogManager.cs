using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Sounds;
using SnowTown.Records;

namespace SnowTown.Stories;

/// <summary>
/// Lets people tell something over any scene: one after the other, or two in turn. It lives as long as the game.
/// </summary>
public sealed class LumoStoryDialogManager : GameView
{
    public const string Template = "LumoStoryDialogManager";
    const string ButtonKey = "storyDialog";
    const int AbovePopups = 1200;
    const float BoxesHang = -515;   // units from the middle of the screen
    const float Dim = 0.3f, Hush = 0.5f, Rate = 8;

    static readonly PerRun<LumoStoryDialogManager?> _instance = new(() => null);

    readonly Signal mMaskClose = new();
    readonly List<LumoStoryDialogItemControl> _dialogs = [];
    float _attention;   // 1: somebody speaks; slowly, so that nothing flickers between two speakers

    public static LumoStoryDialogManager? Instance => _instance.Value.OrNone();

    [Inject] public LumoUIButtonClickSignal mButtonClickSignal { get; set; } = null!;

    /// <summary>All boxes hang here.</summary>
    public Transform m_ItemParent { get; set; } = null!;
    public SceneObject m_Mask { get; set; } = null!;

    /// <summary>The scene steps back while somebody speaks, and the music with it.</summary>
    public Picture Veil { get; set; } = null!;

    /// <summary>Behind the boxes: who speaks.</summary>
    public SceneObject Portraits { get; set; } = null!;

    public bool isUseMask => m_Mask.ActiveSelf;

    /// <summary>-1: somebody speaks from the left; 1: from the right; 0: it is quiet.</summary>
    public float SpeaksFrom => Speaking?.PaperSide ?? 0;

    /// <summary>It is the player's own girl.</summary>
    public bool PlayerSpeaks => Speaking?.data.gameRoleID == GameRoleID.Lumo;

    /// <summary>Who speaks, alive.</summary>
    public StoryPortrait? CloseUp => Speaking?.CameraParent.OrNone();

    LumoStoryDialogItemControl? Speaking => _dialogs.Find(dialog => dialog.Exists());

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var sheet = root.Child("Sheet");
        sheet.Add<Canvas>(canvas => canvas.Order = AbovePopups);
        var touch = Ui.Picture(sheet, "Mask", null, 1, 1, takesTouches: true).Filling();
        touch.Color = Color.Clear;
        var mask = touch.Object;
        mask.Add<LumoUINormalButton>(button =>
            (button.ButtonKey, button.clickAudio, button.pressScale.Used) = (ButtonKey, new(LumoAudioID.None), false));
        var veil = Ui.Picture(sheet, "Veil", null, 1, 1).Filling();
        veil.Color = Palette.Plum.ToColor().WithAlpha(0);
        var portraits = Ui.Layer(sheet, "Portraits");
        var boxes = sheet.Child("Boxes").Sized(0, 0).At(0, BoxesHang);
        root.Add<LumoStoryDialogManager>(manager =>
            (manager.m_ItemParent, manager.m_Mask, manager.Veil, manager.Portraits) = (boxes.Transform, mask, veil, portraits));
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        if (Instance != null)
        {
            Destroy();
            return;
        }
        m_Mask.ActiveSelf = false;
        _instance.Value = this;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(LumoSignals.LumoCloseAllStoryDialog, CleanAllDialog);
        Listen(mButtonClickSignal, OnButtonClick);
    }

    public void OnButtonClick(LumoUINormalButton pBtn)
    {
        if (pBtn.ButtonKey == ButtonKey)
            OnMaskClose();
    }

    /// <summary>As if the player had tapped beside the box.</summary>
    public void OnMaskClose() => mMaskClose.Dispatch();

    /// <summary>Ends when the box has gone again.</summary>
    /// <param name="pData">What is told, and how.</param>
    /// <param name="pButtonClose">After the last line.</param>
    public IEnumerator ShowDialog(LumoStoryDialogDataModel pData, Action? pButtonClose = null)
    {
        m_Mask.ActiveSelf = pData.hasMask;
        yield return Run(Create(pData).Show(pData, pButtonClose));
        RemoveAll();
    }

    /// <summary>Both speak in turn, line by line.</summary>
    public IEnumerator ShowChatDialog(LumoStoryDialogDataModel pData1, LumoStoryDialogDataModel pData2)
    {
        m_Mask.ActiveSelf = pData1.hasMask || pData2.hasMask;
        var (first, second) = (Create(pData1), Create(pData2));
        Run(first.Init(pData1));
        yield return Run(second.Init(pData2));
        for (var i = 0; i < MostLines(pData1, pData2); i++)
        {
            yield return Run(first.ControlShow(pData1, i));
            yield return Run(second.ControlShow(pData2, i));
        }
        yield return EndChat(first, second);
    }

    /// <param name="pAction">Before every line: its number, and who says it.</param>
    public IEnumerator ShowChatDialog(
        LumoStoryDialogDataModel pData1, LumoStoryDialogDataModel pData2, Action<int, LumoStoryDialogDataModel,
            LumoStoryDialogItemControl> pAction)
    {
        m_Mask.ActiveSelf = pData1.hasMask || pData2.hasMask;
        var (first, second) = (Create(pData1), Create(pData2));
        yield return Run(first.Init(pData1));
        for (var i = 0; i < MostLines(pData1, pData2); i++)
        {
            pAction(i, pData1, first);
            yield return Run(first.ControlShow(pData1, i));
            if (i == 0)
                Run(second.Init(pData2));
            pAction(i, pData2, second);
            yield return Run(second.ControlShow(pData2, i));
        }
        yield return EndChat(first, second);
    }

    static int MostLines(LumoStoryDialogDataModel a, LumoStoryDialogDataModel b) =>
        Math.Max(a.contentTexts.Length, b.contentTexts.Length);

    IEnumerator EndChat(LumoStoryDialogItemControl first, LumoStoryDialogItemControl second)
    {
        Run(first.OutAnimation(first.data));
        yield return Run(second.OutAnimation(second.data));
        RemoveAll();
    }

    LumoStoryDialogItemControl Create(LumoStoryDialogDataModel data)
    {
        var dialog = LumoLoad.Instantiate<LumoStoryDialogItemControl>(data.ItemPerfabPath, m_ItemParent)
            ?? throw new InvalidOperationException($"No speech box '{data.ItemPerfabPath}'");
        (dialog.data, dialog.Portraits) = (data, Portraits);
        mMaskClose.Add(dialog.OnMaskClick);
        _dialogs.Add(dialog);
        return dialog;
    }

    protected override void OnFrame()
    {
        var attention = isUseMask ? 1 : 0;
        if (_attention == attention)
            return;
        _attention = MathF.Abs(_attention - attention) < 0.01f
            ? attention
            : float.Lerp(_attention, attention, Math.Min(1, Rate * Clock.Delta));
        // popups have darkened the scene already
        Veil.Color = Veil.Color.WithAlpha(LumoMainController.isPopupShowing ? 0 : Dim * _attention);
        SoundManagerPlayer.SetAudioGroup(SoundLayer.Music).Volume = 1 - Hush * _attention;
    }

    void RemoveAll()
    {
        mMaskClose.RemoveAll();
        foreach (var dialog in _dialogs)
            dialog.OrNone()?.Object.Destroy();
        _dialogs.Clear();
        m_Mask.ActiveSelf = false;
    }

    /// <summary>At once. Nobody who waits for the end of a line hears of it.</summary>
    public void CleanAllDialog()
    {
        StopRoutines();
        RemoveAll();
    }
}

using SnowTown.Kit.Ads;
using SnowTown.Kit.Device;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Look;
using SnowTown.Presentation.Modals;

namespace SnowTown.Kit;

// What every view may ask for: touches on or off, a popup, the cameras and the canvas of the scene.
public sealed partial class LumoMainController
{
    const int AboveEverything = 2000;

    /// <summary>Covers everything and swallows touches while it is active.</summary>
    public SceneObject m_ScreenMask = null!;

    LumoFingerGestureController m_FingerControl = null!;

    readonly HashSet<TouchBreak> _touchBreaks = [];
    bool _isTouchOff;
    Camera? m_UICamera;
    SceneObject? m_CanvasUI;

    [Inject] public IModalityManager popManager { get; set; } = null!;

    /// <summary>Switched on, touches still wait for every <see cref="TouchBreak"/> to end.</summary>
    public bool TouchEnable
    {
        get => !m_ScreenMask.ActiveSelf;
        set
        {
            _isTouchOff = !value;
            UpdateScreenMask();
        }
    }

    internal void Hold(TouchBreak touchBreak)
    {
        _touchBreaks.Add(touchBreak);
        UpdateScreenMask();
    }

    internal void Release(TouchBreak touchBreak)
    {
        _touchBreaks.Remove(touchBreak);
        UpdateScreenMask();
    }

    void UpdateScreenMask() => m_ScreenMask.ActiveSelf = _isTouchOff || _touchBreaks.Count > 0;

    /// <summary>Whose signals tell of taps, drags and pinches anywhere on the screen. None at the end of the game.</summary>
    public static LumoFingerGestureController? FingerControl => Instance?.m_FingerControl;

    /// <summary>Whether anybody is told of taps, drags and pinches.</summary>
    public void SetFingerEnable(bool enable)
    {
        m_FingerControl.Enabled = enable;
        if (!enable)
            m_FingerControl.EndGestures();
    }

    public static bool isPopupShowing => Instance!.popManager.IsModalPresent;

    /// <summary>The camera tagged "UICamera", if the scene has one.</summary>
    public static Camera? UICamera
    {
        get => Instance!.m_UICamera = Instance.m_UICamera.OrNone() ?? SceneObject.FindTag("UICamera")
            .FirstOrDefault()?.Get<Camera>();
        set => Instance!.m_UICamera = value;
    }

    /// <summary>The object tagged "Canvas_UI", if the scene has one.</summary>
    public static SceneObject? Canvas_UI
    {
        get => Instance!.m_CanvasUI = Instance.m_CanvasUI.OrNone() ?? SceneObject.FindTag("Canvas_UI").FirstOrDefault();
        set => Instance!.m_CanvasUI = value;
    }

    public static Camera? MainCamera => Camera.Main;

    /// <summary>It takes the place of a popup that is open already, until it closes.</summary>
    public static AppModalHandle ShowPopup(
        string name, IModalMaskType maskType = IModalMaskType.NonMasked, LumoAudioID audioID = LumoAudioID.None)
    {
        LumoAudio.PlaySound(audioID, false);
        var handle = new AppModalHandle(name, maskType);
        Instance!.popManager.Add(handle, isOverriding: true);
        return handle;
    }

    /// <summary>Opens the popup and returns this part of it.</summary>
    public static T? ShowPopup<T>(
        string name, IModalMaskType maskType = IModalMaskType.NonMasked, LumoAudioID audioID = LumoAudioID.None)
        where T : class =>
        ShowPopup(name, maskType, audioID).AppModalView?.Object.Get<T>(Search.Below | Search.Inactive);

    public static bool IsPointerOverUIObject(Vector2 screenPosition) => Interface.Hits(screenPosition).Count > 0;
    public static bool IsUITouched() => IsPointerOverUIObject(Pointers.All.FirstOrDefault().Position);

    [Template("LumoMainController")]
    static void Template(SceneObject root)
    {
        var mask = root.Child("ScreenMask");
        mask.Add<Canvas>(canvas => canvas.Order = AboveEverything);
        mask.Child("Mask").Filling().Add<Picture>(picture => picture.Color = Color.White.WithAlpha(0));
        mask.ActiveSelf = false;
        var ads = root.Add<LumoAdsControl>();
        var fingers = root.Add<LumoFingerGestureController>();
        var plugins = root.Add<LumoPluginManager>();
        root.Add<LumoMainController>(controller =>
            (controller.m_ScreenMask, controller.adsControl, controller.m_FingerControl, controller.pluginManager) =
                (mask, ads, fingers, plugins));
    }
}

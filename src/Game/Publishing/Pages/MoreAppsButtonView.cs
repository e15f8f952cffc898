/*
 * Keeps a button in step with whether the MoreApps location is ready, and asks for the shelf when
 * it is clicked. Readiness is looked up at registration, then by a timed loop, and again when
 * another location closes. Coming back to the app with a connection shows the button directly.
 * Hiding works through the Group's alpha and touches, so the object stays active and the loop goes
 * on.
 */
using SnowTown.Presentation;
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Pages;

/// <summary>
/// Opens the shelf with the publisher's other games, and hides while there is none. Needs a button on the same object.
/// </summary>
[Needs(typeof(Button))]
public sealed class MoreAppsButtonView : MainView
{
    public bool hideIfNotReady = true;
    public bool keepChecking = true;
    public float checkShowAvailabilityLoopLength = 2;   // seconds; 0: never by itself
    public int maxRefreshAttempts = 3;

    Button _button = null!;

    [Inject] public RequestAppShelfSignal requestAppShelfSignal { get; set; } = null!;
    [Inject] public SoundManager soundManager { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;
    [Inject] public ILocationManager locationManager { get; set; } = null!;
    [Inject] public LocationClosedSignal locationClosedSignal { get; set; } = null!;

    public void OnClick()
    {
        soundManager.PlaySound(SoundMapping.Map.GeneralButtonClick, SoundLayer.Main, isLooping: false);
        requestAppShelfSignal.Dispatch();
    }

    public void RefreshButtonVisibility()
    {
        // With hideIfNotReady off, a button that is not ready can no longer be pressed but keeps
        // its present visibility.
        var isReady = locationManager.IsReady(ApplicationLocation.MoreApps);
        _button.Interactive = isReady;
        if (isReady || hideIfNotReady)
            SetVisible(isReady);
    }

    public void SetVisible(bool visible)
    {
        var group = Object.Get<Group>() ?? Object.Add<Group>();
        (group.Alpha, group.TakesTouches) = (visible ? 1 : 0, visible);
    }

    protected override void OnWake()
    {
        // Fetched before the base wakes, since registering and listening both use it.
        _button = Object.Get<Button>()!;
        base.OnWake();
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        RefreshButtonVisibility();
        if (checkShowAvailabilityLoopLength > 0)
            Run(KeepChecking());
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_button, OnClick);
        Listen(locationClosedSignal, OnLocationClosed);
        // A static event, so it must be taken off by hand in RemoveListeners, or it would hold on
        // to the view.
        App.Focused += OnReturn;
    }

    protected override void RemoveListeners()
    {
        App.Focused -= OnReturn;
        base.RemoveListeners();
    }

    IEnumerator KeepChecking()
    {
        // The first check is followed by up to maxRefreshAttempts more: with 3 and a pause of 2 s
        // they fall at 2, 4, 6 and 8 s. The field itself ends as false.
        for (var count = 0; keepChecking; keepChecking = ++count <= maxRefreshAttempts)
        {
            yield return Wait.Seconds(checkShowAvailabilityLoopLength);
            RefreshButtonVisibility();
        }
    }

    void OnLocationClosed(LocationResult result)
    {
        if (result.location != ApplicationLocation.MoreApps)
            RefreshButtonVisibility();
    }

    void OnReturn(bool isFocused)
    {
        // Losing focus changes nothing, nor does a return while offline.
        if (!isFocused || !networkCheck.HasInternetConnection())
            return;
        // Does not ask the location manager; a later refresh may hide the button again.
        SetVisible(true);
        _button.Interactive = true;
    }
}

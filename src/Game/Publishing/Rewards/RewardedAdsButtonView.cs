/*
 * Puts a request for a rewarded clip behind a button. A click plays a sound and dispatches the
 * reward set on this view; showing the clip is left to whoever hears RequestRewardedAdsSignal.
 */
using SnowTown.Data.Elements;
using SnowTown.Presentation;
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Rewards;

/// <summary>A clip for a reward. Needs a button on the same object.</summary>
[Needs(typeof(Button))]
public sealed class RewardedAdsButtonView : MainView
{
    public GameElementType rewardType;
    public string key = "";
    public int amount = 1;
    public bool hideIfNoVideosAvalable;

    Button _button = null!;

    [Inject] public IRewardedAds rewardedAds { get; set; } = null!;
    [Inject] public RequestRewardedAdsSignal requestRewardedAdsSignal { get; set; } = null!;
    [Inject] public SoundManager soundManager { get; set; } = null!;

    public void OnClick()
    {
        soundManager.PlaySound(SoundMapping.Map.GeneralButtonClick, SoundLayer.Main, isLooping: false);
        requestRewardedAdsSignal.Dispatch(new() { type = rewardType, key = key, value = amount });
    }

    protected override void OnWake()
    {
        // Fetched before the base class wakes, because OnRegister and AddListeners both use the
        // field.
        _button = Object.Get<Button>()!;
        base.OnWake();
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        // Readiness is read here, on registration. With no clip ready, the flag decides whether
        // the whole object goes or only the button stops reacting.
        if (rewardedAds.IsAdReady())
            return;
        if (hideIfNoVideosAvalable)
            Object.ActiveSelf = false;
        else
            _button.Interactive = false;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_button, OnClick);
    }
}

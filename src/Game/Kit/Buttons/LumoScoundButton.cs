using SnowTown.Kit.Sounds;
using SnowTown.Publishing.Services;

namespace SnowTown.Kit.Buttons;

/// <summary>Switches all sound on and off, and shows which.</summary>
public class LumoScoundButton : LumoUINormalButton
{
    /// <summary>Without one the picture on the button itself.</summary>
    public Picture? m_IconImage;
    public Sprite? OnSprite, OffSprite;

    public void UpdateSprite()
    {
        if (!m_IconImage.Exists())
            return;
        m_IconImage.Sprite = LumoAudio.IsOn ? OnSprite : OffSprite;
        m_IconImage.UseSpriteSize();
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_IconImage ??= Object.Get<Picture>();
        UpdateSprite();
    }

    protected override void OnClick()
    {
        LumoAudio.IsOn = !LumoAudio.IsOn;
        UpdateSprite();
    }
}

/// <summary>Puts the player's choice into force again after a page that may have changed the sound.</summary>
public class LumoSoundButton : LumoScoundButton
{
    [Inject] public LocationClosedSignal locationClosedSignal { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(locationClosedSignal, OnLocationClosed);
    }

    void OnLocationClosed(LocationResult result)
    {
        if (Object.Active)
            Run(LumoWait.WaitForFrame(1, SwitchTwice));
    }

    void SwitchTwice()
    {
        OnClick();
        OnClick();
    }
}

using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;

namespace SnowTown.Shell.Map;

/// <summary>A house to tap. Over those that are open a bubble shows what waits inside.</summary>
public sealed class MapHouseButton : LumoUINormalButton
{
    const float EdgeRoom = 90;   // units: a bubble nearer to the edge would be cut off
    const float BubbleSeconds = 0.3f;
    const float Pressed = 1.06f;
    const float JumpsTo = 1.16f;

    /// <summary>Seconds from the last star to the open house.</summary>
    public const float LockHolds = 1.1f;
    const float WobbleSeconds = 0.7f, WobbleWidth = 0.07f, WobbleRate = 19;

    static readonly Color Closed = Color.Hex(0xB9C3EA);   // as if in the shade

    /// <summary>Seconds between two looks whether the bubble is in sight.</summary>
    float innerTime;
    bool? _isBubbleSeen;
    SceneObject? _soon;
    Quaternion _upright;
    Tween _wobble;

    public MapHouseButton() => (pressScale.Used, audioPlayType) = (false, AudioPlayType.Click);

    public Action<MapHouseButton> onButtonClick { get; set; } = _ => { };
    public LumoSceneID m_SceneID { get; set; }
    public MapBubble? bubbleImage { get; set; }
    public bool IsLocked { get; private set; }

    /// <summary>Off while she is led to one house: nothing else calls her then.</summary>
    public bool HasBubble
    {
        get;
        set
        {
            field = value;
            UpdateBubble();
        }
    } = true;

    /// <summary>The house in the town.</summary>
    public SceneObject? House { get; set; }

    /// <summary>Whole on the screen.</summary>
    public bool IsInSight => MathF.Abs(Transform.Parent!.LocalPosition.X + Transform.LocalPosition.X) < Screen.Width / 2
        - EdgeRoom;

    public void Lock(int starsNeeded)
    {
        IsLocked = true;
        Tint(Closed);
        bubbleImage?.Lock(starsNeeded);
    }

    /// <summary>It opens like a present: the light comes, the lock trembles and bursts, and snow slides off.</summary>
    public void Unlock()
    {
        IsLocked = false;
        Run(Open());
    }

    IEnumerator Open()
    {
        Tween.Value(Object, 0, 1, LockHolds, light => Tint(Color.Mix(Closed, Color.White, light)));
        bubbleImage?.Tremble(LockHolds);
        yield return Wait.Seconds(LockHolds);
        bubbleImage?.Unlock();
        LumoAudio.PlaySound(LumoAudioID.Button_Click_15);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_17);
        if (!House.Exists())
            yield break;
        RoofSnow.Fall(House.Transform);
        House.Transform.LocalScale = new(JumpsTo);
        Grow(1, 0.9f, Ease.OutElastic);
    }

    void Tint(Color color)
    {
        if (House.Exists())
            foreach (var part in House.GetAll<MeshRenderer>(Search.Below))
                part.Own().Set("_Color", color);
    }

    /// <summary>Nobody is in yet: the house shakes its head.</summary>
    public void SayComingSoon()
    {
        LumoAudio.PlaySound(LumoAudioID.Button_Click_12);
        Wobble();
        if (House.Exists())
            RoofSnow.Fall(House.Transform);
        _soon?.Destroy();
        _soon = ComingSoonBubble.Show(Object);
    }

    void Wobble()
    {
        if (!House.Exists())
            return;
        _wobble.Cancel();
        _wobble = Tween.Value(House, 0, 1, WobbleSeconds, share => House.Transform.LocalRotation =
            _upright * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, WobbleWidth * MathF.Sin(share * WobbleRate) * (1 - share)))
                .With(Ease.Linear);
    }

    /// <summary>
    /// The house itself grows below the finger. It is heard only when it opens: the finger may want to move the map.
    /// </summary>
    protected override void OnButtonPress(bool press)
    {
        base.OnButtonPress(press);
        if (press)
            Grow(Pressed, 0.1f, Ease.OutQuad);
        else
            Grow(1, 0.45f, Ease.OutElastic);
    }

    protected override void OnClick()
    {
        base.OnClick();
        onButtonClick(this);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _upright = House?.Transform.LocalRotation ?? Quaternion.Identity;
        if (!bubbleImage.Exists())
        {
            Tint(Closed);
            return;
        }
        bubbleImage.Transform.LocalScale = Vector3.Zero;
        Run(WatchBubble());
        innerTime = Chance.Shared.Next(2f, 3f);
    }

    IEnumerator WatchBubble()
    {
        while (true)
        {
            yield return Wait.Seconds(innerTime);
            UpdateBubble();
        }
    }

    void UpdateBubble()
    {
        var isSeen = HasBubble && IsInSight;
        if (isSeen == _isBubbleSeen || !bubbleImage.Exists())
            return;
        _isBubbleSeen = isSeen;
        Tween.Scale(bubbleImage.Object, isSeen ? Vector3.One : Vector3.Zero, BubbleSeconds).With(Ease.InOutQuart);
    }

    void Grow(float size, float seconds, Ease ease)
    {
        if (House.Exists())
            Tween.Scale(House, new(size), seconds).With(ease);
    }
}

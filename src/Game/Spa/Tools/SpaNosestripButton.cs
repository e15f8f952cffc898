/*
 * Takes the nose strip through two drags. After the first the base puts it on her nose, and
 * OnPasteFinished swaps the button's picture for a StripRibbon and runs a waiting ring;
 * PrepareRemove then opens the second drag. That one pulls the ribbon until ComeOff turns it back
 * into a picture, which the base lays in the tray. IsReady tells the two drags apart.
 */
using SnowTown.Characters.Motion;
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.Spa.Tools;

/// <summary>
/// Sticks to her nose for a moment. It holds fast, then comes off all at once, with all the pepper on it. "Oh!"
/// </summary>
public sealed class SpaNosestripButton : SpaPasteButton
{
    const float StaySeconds = 1.7f, RingSize = 92;
    const float PullWay = 90;                       // until it comes off
    const float HeadFollows = 0.22f, SwingsBack = 0.35f;

    Picture m_ProcessImage = null!;
    StripRibbon? _ribbon;
    Vector2 _grip;

    protected override string PutOnSound => "sound_effect/spa_05_nosepaste_up";
    protected override Vector2 FindSpot() => SpaData.Nose;

    protected override void OnStart()
    {
        base.OnStart();
        m_ProcessImage = Ui.Picture(Object, "Ring", Sprites.Ring, RingSize, RingSize).At(260, 0);
        (m_ProcessImage.Fill, m_ProcessImage.FillAmount, m_ProcessImage.Color) = (Fill.Radial, 0, Palette.Yellow.ToColor());
    }

    protected override void OnDestroyed()
    {
        // The ribbon is a scene object without a parent, so it does not go with the button. It is
        // null until the strip has been put on.
        _ribbon?.Object.Destroy();
        base.OnDestroyed();
    }

    protected override void OnPasteFinished()
    {
        _ribbon = StripRibbon.Add(Girl);
        // Only made transparent: the object has to stay for the ring, the wait and the second
        // drag.
        Object.Get<Picture>()!.Color = Color.White.WithAlpha(0);
        Girl.EraseTextures(m_category);
        m_PlantControl.Hide();
        var tray = m_PlantControl.ShowTray();
        Tween.Value(Object, 0, 1, StaySeconds, share => m_ProcessImage.FillAmount = share).Then(() =>
        {
            m_ProcessImage.FillAmount = 0;
            PrepareRemove(tray.GetIconPosTrans(0)!);
        });
    }

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        // The first drag needs nothing more, and during the wait the base refuses to start one.
        if (!IsHeld || !IsReady)
            return;
        _grip = Interface.PointOn(Transform.Parent!, e.Position);
        LumoAudio.PlaySoundAt(Object, "sound_effect/spa_06_nosepaste_down");
        Girl.Life.LookAt = _ribbon!.Hand;
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (!IsHeld || !IsReady || _ribbon is not { IsOff: false } ribbon)
            return;
        var way = Interface.PointOn(Transform.Parent!, e.Position) - _grip;
        // 45 units from the grip give 0.5, and her head follows with 0.11; 90 units bring the
        // strip off.
        var pull = Math.Clamp(way.Length() / PullWay, 0, 1);
        ribbon.Pull(Tip, pull, way.X);
        Girl.Life.Attention = HeadFollows * pull;
        if (pull >= 1)
            ComeOff();
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        // Comes before the base call, which clears IsHeld and moves the status on. A strip let go
        // early comes off too.
        if (IsHeld && IsReady && _ribbon is { IsOff: false })
            ComeOff();
        base.OnQWDragEnd(e);
    }

    /// <summary>From now on it is a picture in the player's hand again.</summary>
    void ComeOff()
    {
        _ribbon!.ComeOff(() =>
        {
            var strip = Object.Get<Picture>()!;
            (strip.Sprite, strip.Color) = (Resources.Get<Sprite>("spa_tool/strip_used"), Color.White);
        });
        LumoAudio.PlaySoundAt(Object, "sound_effect/crest_pop");
        Tween.Value(Girl.Object, Girl.Life.Attention, 0, SwingsBack, share => Girl.Life.Attention = share).With(Ease.OutBack)
            .Then(() => Girl.Life.LookAt = null);
        // The drag closed her eyes, and the paste button's OnQWDragEnd does not open them.
        Girl.SetEyeOpenEnable(true);
        Girl.Character.Animation.PlayList([SpaData.CA_Face_Oh, Girl.Character.Animation.Reaction(Feeling.Funny)]);
    }

    protected override void OnRemoveFinished()
    {
        Girl.PlayFaceEffect();
        m_PlantControl.HideTray(() => m_NextSingal.Dispatch(m_category));
    }
}

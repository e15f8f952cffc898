/*
 * Plays the ski jump up to a certain state of the jumper, pauses or leaves there, and checks what
 * is left behind: the clock, the sound, the dusk over the screen and the finger's hold on her.
 * Most tests wait for RoleStatus.Preparing before they press Escape, which opens the pause and
 * also closes it.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Sounds;
using SnowTown.Look.Parts;
using SnowTown.Playing;
using SnowTown.Playing.Jumping;
using SnowTown.SkiJump;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Jumper;

namespace GameTests.SkiJump;

public sealed class JumpPauseTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Jump", IsDeveloper = true });

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// She can't leave her first game, and silence during a pause isn't her own choice, which would outlive a power cut.
    /// </summary>
    [Fact]
    public void APauseHoldsTheGameAndGivesItBack()
    {
        // While the scene loads there is no JumpControl; the comparison with null is then false,
        // and the wait goes on.
        _game.Until(() => SceneObject.FindFirst<JumpControl>()?.CurrRole.RoleStatus == RoleStatus.Preparing, 40);
        _game.Press(Key.Escape);
        _game.Until("object Home");
        _game.Wait(1);
        Assert.Equal(0, Clock.Scale);
        // Sound is still switched on as her choice, and only the group is mute.
        Assert.Equal((true, true), (LumoAudio.IsOn, AudioGroup.Named("Main").Mute));

        _game.Tap("Home");
        _game.Wait(1);
        _game.Expect("object Home");
        // The power goes during the pause. The next start must find the sound on and the group no
        // longer mute.
        _game.Kill();
        _game.Until(() => _game.Scene != "", 20);
        Assert.Equal((true, false), (LumoAudio.IsOn, AudioGroup.Named("Main").Mute));

        _game.Until(() => SceneObject.FindFirst<JumpControl>()?.CurrRole.RoleStatus == RoleStatus.Preparing, 60);
        _game.Press(Key.Escape);
        _game.Until("object Home");
        _game.Wait(1);
        _game.Press(Key.Escape);
        _game.Until("no object Home");
        Assert.Equal(1, Clock.Scale);
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>She leaned on by herself until she fell.</summary>
    [Fact]
    public void WhoLetsGoDuringAPauseLandsAllTheSame()
    {
        LumoRoot.GetInstance<GLDControl>()!.JumpUnit.SetIntroFinishFlag(IntroId.AllInPlay);
        // The pilot is disposed as soon as she flies, so that from here the test's own finger is
        // the only one.
        using (new JumpPilot(_game, new JumpingChild(3, JumpHabit.NeverHolds)))
            _game.Until(() => SceneObject.FindFirst<JumpControl>()?.CurrRole.RoleStatus == RoleStatus.Flying, 60);
        var her = SceneObject.FindFirst<JumpControl>()!.CurrRole;
        _game.Wait(0.9f);
        // The finger stays down after these 0.2 seconds, until Release. That comes while the game
        // is paused, and if it went unheard she would lean on after the pause and fall.
        _game.Hold(0.2f, "600,400");
        _game.Press(Key.Escape);
        _game.Wait(1);
        _game.Release();
        _game.Press(Key.Escape);
        _game.Until(() => her.RoleStatus == RoleStatus.Landing, 20);
        Assert.Equal(FailType.None, her.JumpSingleInfo.FailType);
    }

    /// <summary>When both come at once. It stayed, and no finger got through it.</summary>
    [Fact]
    public void AResultInThePlaceOfAPauseTakesItsDuskAway()
    {
        _game.Until(() => SceneObject.FindFirst<JumpControl>()?.CurrRole.RoleStatus == RoleStatus.Preparing, 40);
        var screens = SceneObject.FindFirst<JumpInteraction>()!;
        // The pause and the result are asked for with no frame between them. The result must win
        // and take the dusk of the pause away, or the mask would cover its buttons.
        screens.ShowPausePopup();
        LumoRoot.GetInstance<RoleStatusChangeSignal>()!.Dispatch(RoleStatus.End, false);
        _game.Wait(1);
        _game.Expect("object jump_popup_result");
        Assert.False(screens._popupMaskTrans.Object.ActiveSelf);
    }

    [Fact]
    public void WhoOnlyTapsBesideThePauseSeesAHandOnTheWayOn()
    {
        _game.Until(() => SceneObject.FindFirst<JumpControl>()?.CurrRole.RoleStatus == RoleStatus.Preparing, 40);
        _game.Press(Key.Escape);
        _game.Until("object Resume");
        // Four taps that hit no button, two seconds apart, bring a hand that points to Resume.
        for (var tap = 0; tap < 4; tap++)
        {
            _game.Tap("200,100");
            _game.Wait(2);
        }
        Assert.NotNull(SceneObject.Find("Resume")!.Get<Hand>(Search.Below));
    }

    /// <summary>It was heard in the spa, and once more after each visit.</summary>
    [Fact]
    public void TheCrowdStaysBehindHoweverSheLeaves()
    {
        // Waits until the cheering plays, since silence in the spa would otherwise prove nothing.
        _game.Until(IsCrowdHeard, 40);
        _game.Enter("Spa");
        _game.Until("scene Spa", 20);
        Assert.False(IsCrowdHeard());
    }

    /// <summary>
    /// A source's clip is looked at only if it plays. The end of the name is compared, so whatever
    /// stands before it doesn't matter.
    /// </summary>
    static bool IsCrowdHeard() =>
        SceneObject.FindAll<AudioSource>()
            .Any(source => source.IsPlaying && source.Clip!.Name.EndsWith(JumpConfigData.SFX_CROWD_CHEERING));
}

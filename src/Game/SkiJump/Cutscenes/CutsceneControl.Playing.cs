/*
 * Leads a requested flight through two slots, waiting and current. RunCutscene fills the first;
 * StartWaiting moves it to the second, at once or when a transition has covered the screen. PlayOn
 * then walks along the chain, called again by the end of each cutscene, until EndCutscene sends
 * the end signals and starts whatever waits.
 */
using SnowTown.Foundation.Extensions;

namespace SnowTown.SkiJump.Cutscenes;

public sealed partial class CutsceneControl
{
    void RunCutscene(CutsceneFromToPoint fromToPoint, bool showTransition)
    {
        // Nothing to fly: the end is reported as complete, without a will-end signal.
        if (fromToPoint.From == fromToPoint.To)
        {
            CutscenePlayEndSignal.Dispatch(fromToPoint, true);
            return;
        }
        if (GetCutScenes(fromToPoint.From, fromToPoint.To) is not { } chain)
        {
            ShowStartOf(fromToPoint.To);
            CutscenePlayEndSignal.Dispatch(fromToPoint, true);
            return;
        }
        _waitCutsceneInfo = new(fromToPoint, chain);
        // Without a transition the current flight is cut short here. With one it goes on, and
        // StartWaiting holds the new flight back until it is over.
        if (showTransition)
            RunTransition(chain[0]._targetTrans);
        else
            EndCutscene();
    }

    void ShowStartOf(CameraPoint point)
    {
        // The dictionary is keyed by end first, so each inner one is asked for a cutscene that
        // starts at the point.
        var next = _cameraCutsceneDic.Values.Select(ending => ending.GetValueOrDefault(point))
            .FirstOrDefault(cutscene => cutscene != null);
        next?.Prepare();
        next?.End();
    }

    /// <summary>The waiting flight follows at once.</summary>
    void EndCutscene()
    {
        if (_currCutsceneInfo is { } ended)
        {
            // Emptied before the signals go out, so a listener may ask for the next flight at
            // once; StartWaiting below then finds the slot taken and returns.
            _currCutsceneInfo = null;
            // A flight cut short has not announced its end yet; listeners get both signals in the
            // usual order.
            if (!ended.IsWillEnded)
                CutscenePlayWillEndSignal.Dispatch(ended.FromToPoint);
            CutscenePlayEndSignal.Dispatch(ended.FromToPoint, ended.IsEnd);
        }
        StartWaiting();
    }

    void StartWaiting()
    {
        if (_waitCutsceneInfo is not { } flight || _currCutsceneInfo != null)
            return;
        (_currCutsceneInfo, _waitCutsceneInfo) = (flight, null);
        // During a transition the camera already hangs below its new parent. The target is there,
        // as a found chain has at least one cutscene.
        if (!IsInTransition)
            Hang(_targetCamera.Transform, flight.StartTarget!);
        PlayOn(flight);
    }

    void PlayOn(CutsceneInfo flight)
    {
        // The end action of a flight that was dropped or replaced arrives here too and must not
        // move the current one on.
        if (flight != _currCutsceneInfo)
            return;
        if (flight.CurrCutscene is not { } cutscene)
        {
            EndCutscene();
            return;
        }
        cutscene.Prepare();
        cutscene.Run(() =>
        {
            flight.Next();
            PlayOn(flight);
        });
    }

    public void CutsceneWillEnd(Cutscene cutscene)
    {
        // In a chain of two, the end of the first cutscene is passed over; only the last one
        // announces the flight's end, and only once.
        if (_currCutsceneInfo is not { IsWillEnded: false } flight || !flight.IsLastCutscene(cutscene))
            return;
        flight.IsWillEnded = true;
        CutscenePlayWillEndSignal.Dispatch(flight.FromToPoint);
    }

    // ---- transitions ----

    void RunTransition(Transform toTrans)
    {
        EndTransition(_currTransition);
        if (_transitions.Length == 0)
        {
            // With no transition to play, the same steps follow in the same order without any
            // delay.
            Hang(_targetCamera.Transform, toTrans);
            TransitionPlayInSignal.Dispatch(toTrans);
            StartWaiting();
            TransitionPlayEndSignal.Dispatch(toTrans);
            return;
        }
        _currTransition = _transitions.GetRandomItem();
        _currTransition.Prepare(_targetCamera.Transform, toTrans);
        _currTransition.Run(EndTransition);
    }

    public void TransitionIn(Transition transition)
    {
        if (transition != _currTransition)
            return;
        TransitionPlayInSignal.Dispatch(transition.ToTrans);
        StartWaiting();
    }

    void EndTransition(Transition? transition)
    {
        if (transition == null || transition != _currTransition)
            return;
        // Cleared before End, because End may run OnTransitionIn again; TransitionIn then turns
        // away and does not send its signal or start a flight a second time.
        _currTransition = null;
        transition.End();
        TransitionPlayEndSignal.Dispatch(transition.ToTrans);
    }
}

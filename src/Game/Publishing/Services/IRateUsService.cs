/*
 * Says when a rating may be asked for and how the dialog's outcome comes back, with a null class
 * that never asks. Its questions all go through Refuse, which logs the operation and answers
 * false.
 */
namespace SnowTown.Publishing.Services;

public enum RateUsDialogResult
{
    Rate = 0,
    Later = 1,
    Close = 2,
}

/// <summary>Decides when the player's parents may be asked for a rating.</summary>
public interface IRateUsService
{
    bool SmallSatisfactionPointReached();
    bool LargeSatisfactionPointReached();
    bool ShouldShowRateUs();
    void Show(bool userAction);
    void DialogResultEvent(RateUsDialogResult result, bool neverShow, bool userAction);
    void SetActive(bool active);
}

public sealed class NullRateUsService : IRateUsService
{
    public bool SmallSatisfactionPointReached() => Refuse(nameof(SmallSatisfactionPointReached));
    public bool LargeSatisfactionPointReached() => Refuse(nameof(LargeSatisfactionPointReached));
    public bool ShouldShowRateUs() => Refuse(nameof(ShouldShowRateUs));
    /// <summary>
    /// The false from Refuse is discarded here, as the method returns nothing; only the log line
    /// counts.
    /// </summary>
    public void Show(bool userAction) => Refuse(nameof(Show));
    public void DialogResultEvent(RateUsDialogResult result, bool neverShow, bool userAction) =>
        Log.Info("Obsolete function call");
    public void SetActive(bool active) => Refuse(nameof(SetActive));

    /// <summary>
    /// Logs and answers in one expression, so each question above stays a single call, such as
    /// "NullRateUsService : ShouldShowRateUs".
    /// </summary>
    static bool Refuse(string operation)
    {
        Log.Info($"NullRateUsService : {operation}");
        return false;
    }
}

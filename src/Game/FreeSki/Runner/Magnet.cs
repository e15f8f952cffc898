using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki.Runner;

/// <summary>For ten seconds all coins fly to her. A ride comes first in the bar for the time left.</summary>
sealed class Magnet(CharacterMoveControl runner)
{
    const float MaxMagnetTime = 10;
    public const int Item = 3;

    float magnetTime;
    bool _isShown;

    public void BeginMagnetState()
    {
        magnetTime = MaxMagnetTime;
        var aura = runner.Effects.Aura;
        LumoAudio.PlayOnTarget(aura.Object, "sound_effect/Magnet");
        FreeSkiingGameData.IsmagnetState = true;
        aura.Play();
    }

    public void CountDownMagnet()
    {
        if (!FreeSkiingGameData.IsmagnetState)
            return;
        magnetTime -= Clock.Delta;
        ShowTime();
        FreeSkiingGameData.IsmagnetState = magnetTime > 0;
        // While she lies there, half of its stars would be cut off by the snow.
        if (FreeSkiingGameData.IsmagnetState && runner.curMoveType == MoveType.Moveing)
            runner.Effects.Aura.Play();
        else
            runner.Effects.Aura.Stop();
    }

    /// <summary>Not even a last star dances before her face.</summary>
    public void End()
    {
        FreeSkiingGameData.IsmagnetState = false;
        runner.Effects.Aura.Object.ActiveSelf = false;
    }

    void ShowTime()
    {
        if (runner.isOnMobile || runner.IsFlying)
        {
            _isShown = false;
            return;
        }
        runner.OnUpdateItem?.Invoke(!_isShown, MathF.Max(magnetTime, 0) / MaxMagnetTime, Item);
        _isShown = magnetTime > 0;
    }
}

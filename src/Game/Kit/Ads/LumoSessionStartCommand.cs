using SnowTown.Publishing.Pages;

namespace SnowTown.Kit.Ads;

/// <summary>
/// The page at the beginning of a visit never covers the cover page: it waits until the player has left that once.
/// </summary>
public sealed class LumoSessionStartCommand : ShowSessionStartCommand
{
    public override void Execute()
    {
        if (LumoGlobalData.m_GamePlayIsStarted)
            base.Execute();
    }
}

/*
 * Takes marks from the game through ORKAMgr's service to the publisher's event log; without that
 * service, or with crashTool off, nothing is written.
 */
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Analytics;

/// <summary>Marks on the player's way, for whoever looks into a crash.</summary>
public sealed class OrkaCrashTools : ICrashTools
{
    public void AddBreadCrumb(string crumb) => ORKAMgr.Instance.GetCrashMonitoringToolService()?.AddBreadCrumb(crumb);
    public void ClearAllBreadCrumbs() => ORKAMgr.Instance.GetCrashMonitoringToolService()?.ClearAllBreradCrumbs();
}

public sealed class OrkaCrashToolService : IOrkaService
{
    public void AddBreadCrumb(string crumb)
    {
        if (NVPCore.IncludedServices.crashTool)
            NVPCore.Publisher.Events.AddBreadCrumb(crumb);
    }

    /// <summary>
    /// Deletes nothing: a line of dashes is added as one more mark, and earlier marks stay in the
    /// log.
    /// </summary>
    public void ClearAllBreradCrumbs() => AddBreadCrumb("-----");
}

/*
 * Two buttons that run the base click handling first, then have the plugin manager show the
 * privacy policy or the terms.
 */
using SnowTown.Kit.Buttons;

namespace SnowTown.Kit.Device;

public sealed class LumoPrivacyPolicyButton : LumoUINormalButton
{
    protected override void OnClick()
    {
        base.OnClick();
        LumoMainController.PluginManager.showPrivacyPolicy();
    }
}

public sealed class LumoTermsOfUseButton : LumoUINormalButton
{
    protected override void OnClick()
    {
        base.OnClick();
        LumoMainController.PluginManager.showTermsOfUse();
    }
}

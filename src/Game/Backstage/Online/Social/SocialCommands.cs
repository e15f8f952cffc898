/*
 * Carries the outcome of sign-ins and other social events into the game's own state. The two
 * authenticate commands stop if the login failed; otherwise they describe the account and give it
 * to SocialSync to connect. The email command stores an address in the social state. The remaining
 * commands have an empty Execute, so running them changes nothing.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Presentation.Dialogs;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Social;

/// <summary>After the sign-in to a games service.</summary>
public sealed class SocialServiceAuthenticateCommand : Command
{
    [Inject] public ISocialService socialService { get; set; } = null!;
    [Inject] public SocialSync socialSync { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug(nameof(SocialServiceAuthenticateCommand),
            $"Execute IsAuthenticated:{socialService.IsAuthenticated} SocialId:{socialService.SocialId}");
        if (!socialService.IsAuthenticated)
            return;
        // Whatever isn't Android is taken for Game Center.
        var network = OperatingSystem.IsAndroid() ? SocialNetwork.PlayServices : SocialNetwork.GameCenter;
        socialSync.ConnectToNetwork(new() { network = network, userId = socialService.SocialId });
    }
}

/// <summary>After the login to a social network.</summary>
public sealed class SocialNetworkAuthenticateCommand(bool isLoggedIn) : Command
{
    [Inject] public ISocialNetworkService socialNetwork { get; set; } = null!;
    [Inject] public SocialStateModel socialStateModel { get; set; } = null!;
    [Inject] public SocialSync socialSync { get; set; } = null!;

    public override void Execute()
    {
        CoreLogger.LogDebug(LoggerModules.SocialServices, $"Execute IsLoggedIn {isLoggedIn}");
        // Cleared before the result is looked at, so a failed or cancelled login ends the waiting
        // too.
        socialStateModel.WaitingForSocialLogin = false;
        if (!isLoggedIn)
            return;
        // Unlike the games service's sign-in, this one is marked as started by the user and brings
        // a token and personal details along.
        socialSync.ConnectToNetwork(new()
        {
            network = SocialNetwork.Facebook,
            email = socialNetwork.Email,
            photoUrl = socialNetwork.PhotoUrl,
            userName = socialNetwork.UserName,
            userId = socialNetwork.UserId,
            userToken = socialNetwork.UserToken,
            initiatedByUser = true,
        });
    }
}

public sealed class SocialNetworkUserEmailReadyCommand(string email) : Command
{
    [Inject] public SocialStateModel socialStateModel { get; set; } = null!;

    public override void Execute() => socialStateModel.SetEmail(email);
}

/// <summary>For whoever wants to act when a network is ready.</summary>
public sealed class OnSocialNetworkInitCommand : Command
{
    public override void Execute()
    {
    }
}

/// <summary>For whoever wants to tell her that she was known already.</summary>
public sealed class HandleSocialServerVerificationCompleteCommand(SocialNetwork network) : Command
{
    public override void Execute()
    {
    }

    /// <summary>
    /// Gives the name to show to the player; a network not listed here becomes "No Network" instead
    /// of failing.
    /// </summary>
    public string GetSocialNetworkName() => network switch
    {
        SocialNetwork.Facebook => "facebook",
        SocialNetwork.GameCenter => "Game Center",
        SocialNetwork.PlayServices => "Google Play",
        _ => "No Network",
    };
}

/// <summary>For whoever wants to tell her what came of a message to friends.</summary>
public sealed class SocialNetworkAppRequestResultCommand(string result) : Command
{
    [Inject] public IGeneralDialogService generalDialog { get; set; } = null!;

    public override void Execute()
    {
    }

    /// <summary>
    /// Execute doesn't call this, so the result stays unseen until someone else does. The text is
    /// shown just as it was given to the command.
    /// </summary>
    public void ShowAppRequestDialog() => generalDialog.Show(new() { title = "Notification", message = result });
}

/*
 * Two button views that stand in front of the social network service. The login button hides or
 * disables itself once the player is logged in, which it learns on registration from the service
 * and later from the completed signal. A click on it logs in unless the network's user is already
 * the one in the social state. The invite button invites friends when she is logged in and starts
 * the login when she isn't.
 */
using SnowTown.Presentation;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Social;

/// <summary>Logs in to the social network. Needs a button on the same object.</summary>
[Needs(typeof(Button))]
public sealed class FacebookLoginButtonView : MainView
{
    public bool HideAfterLogin = true;
    public bool DisableAfterLogin;
    Button _button = null!;

    [Inject] public ISocialNetworkService socialNetwork { get; set; } = null!;
    [Inject] public SocialStateModel socialStateModel { get; set; } = null!;
    [Inject] public SocialNetworkLoginCompletedSignal loginCompletedSignal { get; set; } = null!;

    protected override void OnRegister()
    {
        base.OnRegister();
        _button = Object.Get<Button>()!;
        _button.Clicked += Login;
        RefreshUI();
    }

    public void RefreshUI()
    {
        if (socialNetwork.IsLoggedIn)
            UpdateUIAfterLogin();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(loginCompletedSignal, (isLoggedIn, _) =>
        {
            if (isLoggedIn)
                UpdateUIAfterLogin();
        });
    }

    public void OnLogin(SocialNetwork network) => UpdateUIAfterLogin();

    /// <summary>
    /// Hiding goes first: with both flags true the object becomes inactive and the button itself is
    /// left as it is. With both false nothing changes.
    /// </summary>
    public void UpdateUIAfterLogin()
    {
        if (HideAfterLogin)
            Object.ActiveSelf = false;
        else if (DisableAfterLogin)
            _button.Interactive = false;
    }

    public bool IsLoggedInAndVerified()
    {
        Log.Info($"socialNetwork.IsLoggedIn? {socialNetwork.IsLoggedIn}, user id: {socialNetwork.UserId}");
        Log.Info($"socialStateModel.GetState().facebookId? {socialStateModel.GetFacebookId()}");
        // Being logged in isn't enough, the game's own state must name the same user. If the
        // network says "42" while the state still holds "", the answer is false and Login asks the
        // network again.
        return socialNetwork.IsLoggedIn && socialStateModel.GetFacebookId() == socialNetwork.UserId;
    }

    public void Login()
    {
        if (IsLoggedInAndVerified())
            Log.Info("already logged in");
        else
            socialNetwork.Login();
    }
}

public sealed class InviteFriendsButtonView : GameView
{
    [Inject] public ISocialNetworkService socialNetwork { get; set; } = null!;

    public void OnClick()
    {
        if (socialNetwork.IsLoggedIn)
        {
            socialNetwork.InviteFriends();
            return;
        }
        Log.Info("InviteFriendsButtonView - User not authenticated to social network, attempting to log in");
        socialNetwork.Login();
    }
}

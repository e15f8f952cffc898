namespace SnowTown.Backstage.Online.Social;

public sealed class SocialSyncStartedSignal : Signal;        // the server is about to be asked who she is
public sealed class SocialSyncCompletedSignal : Signal;      // and the game goes on as the same player
public sealed class ReportSocialProgressSignal : Signal;

public sealed class SocialNetworkInitSignal : Signal;
public sealed class SocialNetworkLoginCompletedSignal : Signal<bool, string>;   // whether she is logged in
public sealed class SocialNetworkPhotoSignal : Signal<string, Texture>;         // whose
public sealed class SocialNetworkAppRequestSignal : Signal<bool, string>;       // whether it worked, and what came of it
public sealed class SocialNetworkUserNameReadySignal : Signal<string>;
public sealed class SocialNetworkUserEmailReadySignal : Signal<string>;
public sealed class SocialNetworkServerVerificationCompleteSignal : Signal<SocialNetwork>;   // the server knew her already

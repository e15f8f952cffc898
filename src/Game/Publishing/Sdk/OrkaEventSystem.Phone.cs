using System.Runtime.CompilerServices;

namespace SnowTown.Publishing.Sdk;

public enum CDPReason
{
    SERVER_CHANGE,
    ACCOUNT_CHANGE,
}

// What a phone reports of the program's life. A computer's window tells only that it is back.
public sealed partial class OrkaEventSystem
{
    /// <summary>Never comes: the kit keeps nothing for several devices.</summary>
    public event Action<string[], CDPReason>? OnCDPStoreChangeEvent { add { } remove { } }

    public void OnNativeAndroidResume() => Hear(onResumed);
    public void OnNativeAndroidStart() => Hear();
    public void OnNativeAndroidStop() => Hear();
    public void OnNativeAndroidDestroy() => Hear();
    public void OnNativeAndroidBackPressed() => Hear();
    public void applicationDidBecomeActive() => Hear(onResumed);
    public void applicationWillResignActive() => Hear(ORKAMgr.Instance.GetAppLifecycleManager().ApplicationWillResignActive);
    public void applicationDidEnterBackground() => Hear();
    public void applicationWillEnterForeground() => Hear();
    public void applicationDidFinishLaunching() => Hear();
    public void didFinishLaunchingWithOptions() => Hear();
    public void willFinishLaunchingWithOptions() => Hear();

    public static void applicationDidEnterBackgroundStaticCallback(string text) => Instance?.applicationDidEnterBackground();
    public static void applicationWillResignActiveStaticCallback(string text) => Instance?.applicationWillResignActive();

    // These change nothing here.
    public void onStart() { }
    public void onPaused() { }
    public void onStop() { }
    public void LocationMgrStart() { }
    public void RegisterNativeCallbacksAfterOrkaInitialization() { }
    public void SetAnalyticsDelegate(object analytics) { }
    public void OnCDPStoreChange(string keysChanged, CDPReason reason) { }

    /// <summary>Another program's word that the game is back; the listeners hear it once this frame is done.</summary>
    public void OnResumeEvent(AppLifeCycleResumeState state)
    {
        Log.Info($"ORKAEventSystem: OnResumeEvent - {state}");
        App.Post(() => onResumeEvent?.Invoke(state));
    }

    static void Hear(Action? effect = null, [CallerMemberName] string name = "")
    {
        Log.Info($"NATIVE CALL {name}");
        effect?.Invoke();
    }
}

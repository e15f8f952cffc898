namespace SnowTown.Kit.Popups;

public sealed class LumoPopupShowSignal : Signal<string>;     // the key of a popup that begins to open
public sealed class LumoPopupClosedSignal : Signal<string>;   // the key of one that has closed
public sealed class LumoRemovePopupSignal : Signal;           // all popups close

namespace SnowTown.Data;

// The server's rows have been stored; whoever shows them reads them again.
public sealed class SyncStatesSignal : Signal<IReadOnlyCollection<string>>;        // names of states
public sealed class SyncConfigsSignal : Signal<IReadOnlyCollection<string>>;       // names of tables
public sealed class SyncSharedStateSignal : Signal<IReadOnlyCollection<string>>;   // names of tables

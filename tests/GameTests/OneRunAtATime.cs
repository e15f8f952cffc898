[assembly: CollectionBehavior(DisableTestParallelization = true)]   // a process plays one game at a time

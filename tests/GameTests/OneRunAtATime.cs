// The game's state belongs to one run at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

using SnowTown.Benchmarks;

SavingBenchmark.Run();

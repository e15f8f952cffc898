using SnowTown.Benchmarks;

// dotnet run -c Release --project tests/Benchmarks                  what all scenes and saving cost
// ... -- Figures CoverPage                                         some scenes only
// ... -- saving dressing rubbing texts                             only saving, dressing, painting or texts
// ... -- --save before.json                                        keeps the result
// ... -- --against before.json                                     compares with a kept one
// ... -- --pictures folder                                         shows what was measured
// ... -- --low                                                     as without a graphics card
// ... -- --window                                                  in the game's own window, which chooses the quality itself
// ... -- places                                                    the places of the game only
var options = BenchmarkOptions.Read(args);
var results = new List<SceneCost>();
Console.WriteLine(CostTable.Head);
foreach (var scene in options.Scenes)
{
    var cost = SceneCost.Measure(scene, options);
    results.Add(cost);
    Console.WriteLine(CostTable.Line(cost, options.Before.GetValueOrDefault(scene)));
}
options.Save(results);
if (options.WithSaving)
    SavingBenchmark.Run();
if (options.WithDressing)
    DressingBenchmark.Run();
if (options.WithRubbing)
    RubbingBenchmark.Run();
if (options.WithTexts)
    TextBenchmark.Run();

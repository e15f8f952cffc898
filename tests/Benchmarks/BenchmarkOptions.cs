/*
 * Turns the command line into the settings of a benchmark run and keeps costs as JSON. Read goes
 * through the arguments once, from left to right; a file to compare with is loaded at once, while
 * the path for saving is only remembered until Save gets the results. Save writes a list of
 * SceneCost and Load reads one, so the output of one run can be the comparison of a later one.
 */
using System.IO;
using System.Text.Json;

namespace SnowTown.Benchmarks;

/// <summary>What the command line asks for.</summary>
sealed class BenchmarkOptions
{
    string? _save;

    public List<string> Scenes { get; } = [];
    public Dictionary<string, SceneCost> Before { get; private set; } = [];
    public bool WithSaving { get; private set; }
    public bool WithDressing { get; private set; }
    public bool WithRubbing { get; private set; }
    public bool WithTexts { get; private set; }
    public Quality Quality { get; private set; } = Quality.High;

    /// <summary>In the game's own window, which chooses its quality itself.</summary>
    public bool InWindow { get; private set; }

    /// <summary>A folder for a picture of each scene.</summary>
    public string? Pictures { get; private set; }

    public static BenchmarkOptions Read(string[] args)
    {
        var options = new BenchmarkOptions();
        for (var i = 0; i < args.Length; i++)
        {
            // Options with a value step over it with ++i, so that it is not read as a word of its
            // own. What matches no case becomes a scene name, so a new option needs its case above
            // the default.
            switch (args[i])
            {
                case "--save" when i + 1 < args.Length: options._save = args[++i]; break;
                case "--against" when i + 1 < args.Length: options.Before = Load(args[++i]); break;
                case "--pictures" when i + 1 < args.Length: options.Pictures = args[++i]; break;
                case "--low": options.Quality = Quality.Low; break;
                case "--window": options.InWindow = true; break;
                case "places": options.Scenes.AddRange(BenchmarkPlay.Places); break;
                case "saving": options.WithSaving = true; break;
                case "dressing": options.WithDressing = true; break;
                case "rubbing": options.WithRubbing = true; break;
                case "texts": options.WithTexts = true; break;
                default: options.Scenes.Add(args[i]); break;
            }
        }
        // Naming anything to measure limits the run to it; otherwise everything runs. "--low"
        // alone still measures everything, "--low Girl" just that scene.
        if (options.Scenes.Count > 0 || options.WithSaving || options.WithDressing || options.WithRubbing || options.WithTexts)
            return options;
        options.Scenes.AddRange([.. BenchmarkScenes.All.Keys, .. BenchmarkPlay.Places]);
        options.WithSaving = options.WithDressing = options.WithRubbing = options.WithTexts = true;
        return options;
    }

    /// <summary>
    /// Scene names are found whatever their case, and two entries with the same name make this
    /// throw.
    /// </summary>
    static Dictionary<string, SceneCost> Load(string file) =>
        JsonSerializer.Deserialize<SceneCost[]>(File.ReadAllText(file))!.ToDictionary(cost =>
            cost.Scene, StringComparer.OrdinalIgnoreCase);

    public void Save(List<SceneCost> results)
    {
        if (_save != null)
            File.WriteAllText(_save, JsonSerializer.Serialize(results, new JsonSerializerOptions { WriteIndented = true }));
    }
}

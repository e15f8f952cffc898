using System.IO;

namespace SnowTown.FittingRoom;

/// <summary>Something that ought to be covered: how much of it can be seen, and where.</summary>
readonly record struct Fault(string Inner, string Outer, Moment Moment, float Area, Vector3 Spot, Func<Texture> Flat);

/// <summary>When, in which clothes and from which side.</summary>
readonly record struct Moment(string[] Outfit, string Clip, int Frame, float Turn);

/// <summary>The worst moment of each pair of things that don't fit over each other.</summary>
sealed class FaultList
{
    const int Shown = 50;

    readonly Dictionary<(string Inner, string Outer), (Fault Worst, Texture Flat, int Times)> _pairs = [];

    public int Count => _pairs.Count;

    public void Add(Fault fault)
    {
        var pair = (fault.Inner, fault.Outer);
        var known = _pairs.GetValueOrDefault(pair);
        _pairs[pair] = fault.Area > known.Worst.Area
            ? (fault, fault.Flat(), known.Times + 1)
            : known with { Times = known.Times + 1 };
    }

    public void Report(string folder, Func<Fault, Texture> photograph)
    {
        var worst = _pairs.Values.OrderByDescending(pair => pair.Worst.Area).Take(Shown).ToList();
        Console.WriteLine(" no   cm2  times  what comes through           where");
        for (var i = 0; i < worst.Count; i++)
        {
            var (fault, flat, times) = worst[i];
            Console.WriteLine($"{i + 1,3} {fault.Area,5:F1} {times,6}  {$"{fault.Inner} < {fault.Outer}",-28} {fault.Moment.Clip} at {fault.Moment.Frame / 60f:F1} s");
            File.WriteAllBytes(Path.Combine(folder, $"{i + 1:D2} flat.png"), flat.ToPng());
            File.WriteAllBytes(Path.Combine(folder, $"{i + 1:D2}.png"), photograph(fault).ToPng());
        }
    }
}

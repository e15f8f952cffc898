using SnowTown.DataCrash;

namespace GameTests.Data;

/// <summary>A short form of tests/DataCrash, which also takes small disks and kills hundreds of games.</summary>
public class SavedProgressTests
{
    public static TheoryData<string> Mishaps => [.. Trials.All.Keys];

    [Theory]
    [MemberData(nameof(Mishaps))]
    public void NothingIsLost(string mishap) => Trials.All[mishap]();

    [Fact]
    public void NothingIsLostWhateverIsAttacked() => Attacks.Try(attacks: 60, seed: 1);

    [Fact]
    public void NothingIsLostWhenTheGameIsKilled() => Killing.Try(kills: 8);
}

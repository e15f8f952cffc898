/*
 * Checks how modules are added, found and removed, and how values are bound by type and id. Chair
 * is a module that writes each of its steps to the shared list Steps, while Furniture is the type
 * under which it is added and looked up. Adding it runs the Init methods and removing it the Clean
 * methods, so the list shows the order of a whole life.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Playing;

namespace GameTests.Kit;

public sealed class ModuleTests : IDisposable
{
    /// <summary>
    /// Static, so that Chair can write to it without knowing the test. It outlives a single test
    /// and is therefore cleared before use.
    /// </summary>
    static readonly List<string> Steps = [];

    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });

    public void Dispose() => _game.Dispose();

    static LumoMainController Modules => LumoMainController.Instance!;

    abstract class Furniture : LumoModuleBase;

    sealed class Chair : Furniture
    {
        protected override void InitSignals() => Steps.Add("signals");
        protected override void InitDatas()
        {
            Steps.Add("datas");
            // Bound under the id of the module: "hall" finds "oak", and removing the module takes
            // the value away as well.
            BindValue("oak");
        }

        protected override void InitObjects() => Steps.Add("objects");
        protected override void InitSubModules() => Steps.Add("modules");
        protected override void CleanSignals() => Steps.Add("-signals");
        protected override void CleanDatas() => Steps.Add("-datas");
        protected override void CleanObjects() => Steps.Add("-objects");
        protected override void CleanSubModules() => Steps.Add("-modules");
    }

    [Fact]
    public void AModuleBindsInOrderAndTidiesUpInReverse()
    {
        Steps.Clear();
        var chair = Modules.AddModule<Furniture, Chair>(id: "hall")!;
        Assert.Same(chair, Modules.GetModule<Furniture>("hall"));
        Assert.Same(chair, LumoRoot.GetInstance<Furniture>("hall"));
        // The id is part of the key, so a lookup without one doesn't find the chair in the hall.
        Assert.Null(LumoRoot.GetInstance<Furniture>());
        Assert.Equal("oak", LumoRoot.GetInstance<string>("hall"));
        Modules.RemoveModule<Furniture>("hall");
        // What was set up last is tidied up first, so later steps may lean on earlier ones in both
        // directions.
        Assert.Equal(["signals", "datas", "objects", "modules", "-modules", "-objects", "-datas", "-signals"], Steps);
        Assert.Null(LumoRoot.GetInstance<Furniture>("hall"));
        Assert.Null(LumoRoot.GetInstance<string>("hall"));
        Assert.False(chair.Exists());
    }

    /// <summary>
    /// Ids are compared by their text, and null counts as empty: 5 and "5" are the same id.
    /// </summary>
    [Theory]
    [InlineData(null, "")]
    [InlineData(5, "5")]
    public void AnIdIsTakenOnceWhateverItsForm(object? first, object? second)
    {
        var chair = Modules.AddModule<Chair>(id: first);
        // The second request yields null and a note in the journal. The first chair stays in its
        // place, and no second object is left behind in the scene.
        Assert.Null(Modules.AddModule<Chair>(id: second));
        Assert.True(_game.Journal.Expect("because the one with same id already exists"));
        Assert.Same(chair, Modules.GetModule<Chair>(second));
        Assert.Single(SceneObject.FindAll<Chair>());
    }

    [Fact]
    public void WhatIsBoundAlreadyStaysWhereThatIsWanted()
    {
        LumoRoot.BindValue("first", "greeting");
        // Keeps the value that is there instead of replacing it.
        LumoRoot.StuffBindValue("second", "greeting");
        Assert.Equal("first", LumoRoot.GetInstance<string>("greeting"));
    }
}

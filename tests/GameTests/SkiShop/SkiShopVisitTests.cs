using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Shell.FirstTime;
using SnowTown.Shell.Records;
using SnowTown.Shell.Stars;

namespace GameTests.SkiShop;

public sealed class SkiShopVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "SkiEquipment", IsDeveloper = true });

    public SkiShopVisitTests()
    {
        (Record.FlowStep, Record.ShowCompleteTimes, Record.maxStar) = (FirstStep.Over, 1, 3);
        _game.Wait(1.5f);
    }

    public void Dispose() => _game.Dispose();

    static GameRecordStateModel Record => LumoRoot.GetInstance<GameRecordStateModel>()!;

    void Choose(string kind, string item)
    {
        if (kind != "skis")
            _game.Tap(kind);
        _game.Wait(1.8f);
        _game.Tap(item);
        _game.Wait(2);
    }

    [Fact]
    public void WhatSheTakesWinsAStarAndIsHersTomorrow()
    {
        Choose("skis", "skis_002_001");
        Choose("skipoles", "ski_poles_002_001");
        Choose("helmet", "helmet_001_001");
        _game.Until($"object {GameFinishedStarView.Template}", 20);
        _game.Until("object NextButton");
        Assert.True(Record.EquipmentComplete);

        _game.Restart();
        _game.Wait(2);
        Assert.Equal((5, 5), (Record.SkiDressIndex, Record.SkiPolesDressIndex));
        Assert.Contains("helmet_001_001", LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Dress.GetAllDressIds());
        _game.Expect("row state GameRecordState currentStar 1");
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void SkisTappedAgainGiveWayToThePairBefore()
    {
        Choose("skis", "skis_002_001");
        _game.Tap("skis_002_001");
        _game.Wait(1);
        Assert.Equal((1, 1), (Record.SkiDressIndex, Record.SkiUiStatusIndex));
    }
}

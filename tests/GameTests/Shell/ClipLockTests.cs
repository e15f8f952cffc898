/*
 * Checks how many locked items open when clips have been watched, with five buttons on a bare list
 * and Wardrobe as the memory of what is open. The scene ID decides the outcome, so it is set
 * before the buttons are initialised.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Locks;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Buttons;
using State = SnowTown.Kit.Locks.LumoLockableStateControl.LabelState;

namespace GameTests.Shell;

public sealed class ClipLockTests
{
    /// <summary>
    /// Keeps purchases and temporary unlocks in one set, so either makes an item count as open both
    /// ways, and clearing the flags empties all.
    /// </summary>
    sealed class Wardrobe : ILumoLockStateModel
    {
        readonly HashSet<string> _open = [];

        public void TempUnlockItem(string itemId) => _open.Add(itemId);
        public bool IsTempUnlocked(string itemId) => _open.Contains(itemId);
        public void ClearTempUnlockFlags() => _open.Clear();
        public void PurchaseItem(string itemId) => _open.Add(itemId);
        public bool IsItemPurchased(string itemId) => _open.Contains(itemId);
    }

    [Theory]
    [InlineData(LumoSceneID.DressUp, 5)]
    [InlineData(LumoSceneID.Shaping, 2)]   // there each clip opens its own item only
    public void TheSecondClipOfAVisitOpensTheWholeList(LumoSceneID scene, int openInTheEnd)
    {
        using var game = Player.Start();
        game.Until("object StartButton");
        LumoRoot.GetInstance<GameGlobalData>()!.CurSceneID = scene;
        var (list, wardrobe) = (new SceneObject("List"), new Wardrobe());
        var items = Enumerable.Range(0, 5).Select(i => list.Child($"Item{i}").Child("Lock").Add<GameButtonStateControl>())
            .ToList();
        for (var i = 0; i < items.Count; i++)
            items[i].InitState(new() { itemId = $"hat{i}", lockType = LumoLockType.RV }, wardrobe);

        // The first clip opens only hat0. The second, on hat3, opens all five in DressUp, but in
        // Shaping only itself, which makes two. An open item has the label state None.
        items[0].OnRvReleased();
        Assert.Equal(1, items.Count(item => item.CurLabelState == State.None));
        items[3].OnRvReleased();
        Assert.Equal(openInTheEnd, items.Count(item => item.CurLabelState == State.None));
        Assert.Empty(game.Journal.Errors);
    }
}

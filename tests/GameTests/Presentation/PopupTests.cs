/*
 * Checks how popups queue, cover each other, close and come back, through the application's
 * modality manager. The constructor registers three small templates under Test/, and Open asks for
 * one by name and waits half a second for it to settle. Shown and MaskShown then read the result
 * from the scene itself, not from the manager. Dispose also fails a test that left an unexpected
 * error in the journal.
 */
using SnowTown.Playing;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.Pooling;
using SnowTown.Start.Application;

namespace GameTests.Presentation;

public sealed class PopupTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    readonly IModalityManager _popups;

    public PopupTests()
    {
        _popups = GameApplication.Instance!.ModalityManager;
        foreach (var name in new[] { "Gift", "Letter", "Map" })
            Resources.Add($"Test/{name}", () => new ObjectTemplate(Popup) { Name = name });
    }

    public void Dispose()
    {
        _game.Dispose();
        Assert.Empty(_game.Journal.Errors);
    }

    static void Popup(SceneObject root)
    {
        root.Add<AnimatorModalView>();
        root.Add<BaseModalView>();
    }

    /// <summary>
    /// The handle comes back even when the popup has to wait in the queue and is not on the screen
    /// yet.
    /// </summary>
    AppModalHandle Open(string name, bool isOverriding = false, bool isStacking = false,
        IModalMaskType mask = IModalMaskType.Masked)
    {
        var handle = new AppModalHandle($"Test/{name}", mask);
        _popups.Add(handle, isOverriding, isStacking);
        _game.Wait(0.5f);
        return handle;
    }

    /// <summary>
    /// Lists every popup view in the scene, so one that failed to go away would show up in the
    /// comparison too.
    /// </summary>
    static string Shown() => string.Join(" ", SceneObject.FindAll<BaseModalView>().Select(view => view.Object.Name));

    static bool MaskShown() => SceneObject.Find("Mask") != null;

    void PressBack()
    {
        _game.Press(Key.Escape);
        _game.Wait(0.5f);
    }

    /// <summary>
    /// Without overriding, Letter waits until Gift is closed; then it comes by itself, with the
    /// mask still there.
    /// </summary>
    [Fact]
    public void APlainPopupWaitsForTheOneBefore()
    {
        Open("Gift");
        Open("Letter");
        Assert.Equal("Gift", Shown());

        PressBack();
        Assert.Equal("Letter", Shown());
        Assert.True(MaskShown());

        PressBack();
        Assert.Equal("", Shown());
        Assert.False(MaskShown());
    }

    /// <summary>
    /// Stacking decides only whether Gift stays visible under Letter. Either way Gift is back once
    /// Letter closes.
    /// </summary>
    [Theory]
    [InlineData(false, "Letter")]
    [InlineData(true, "Gift Letter")]
    public void AnOverridingPopupTakesThePlaceOrLiesOnTopAndTheFirstComesBack(bool isStacking, string shown)
    {
        Open("Gift");
        Open("Letter", isOverriding: true, isStacking);
        Assert.Equal(shown, Shown());

        PressBack();
        Assert.Equal("Gift", Shown());
        Assert.True(MaskShown());
    }

    [Fact]
    public void TheBackKeyMeetsThePopupThatIsJustOpening()
    {
        Open("Gift");
        // Added directly, since Open would wait until the popup had settled. Here only 0.1 s pass
        // before the back key, which must still close Letter and not Gift.
        _popups.Add(new AppModalHandle("Test/Letter", IModalMaskType.Masked), true, true);
        _game.Wait(0.1f);
        PressBack();
        Assert.Equal("Gift", Shown());
    }

    [Fact]
    public void ClosingAllLeavesNothingBehind()
    {
        var closed = 0;
        Open("Gift").CloseCompleteEvent += _ => closed++;
        Open("Letter", isOverriding: true).CloseCompleteEvent += _ => closed++;
        // Map still waits when everything is closed, and must not slip in afterwards. It has no
        // handler, so the count is 2.
        Open("Map");

        _popups.CloseAllModals();
        _game.Wait(0.5f);

        Assert.Equal(2, closed);
        Assert.False(_popups.IsModalPresent);
        Assert.False(MaskShown());
        Assert.Equal("", Shown());
        Assert.Equal("Workbench", _game.Scene);   // none while touches are off
    }

    [Theory]
    [InlineData(IModalMaskType.CloseOnOutSideTap, "")]
    [InlineData(IModalMaskType.Masked, "Gift")]
    public void ATapBesideClosesOnlyWhatAsksForIt(IModalMaskType mask, string shown)
    {
        Open("Gift", mask: mask);
        _game.Tap("20,20");
        _game.Wait(0.5f);
        Assert.Equal(shown, Shown());
    }

    /// <summary>
    /// The tap may close only Letter. Gift below has no mask of its own, so none may be left
    /// either.
    /// </summary>
    [Fact]
    public void ATapBesideAPageThatLiesOverAnotherReachesNothingElse()
    {
        Open("Gift", mask: IModalMaskType.NonMasked);
        Open("Letter", isOverriding: true, mask: IModalMaskType.CloseOnOutSideTap);
        _game.Tap("20,20");
        _game.Wait(0.5f);
        Assert.Equal("Gift", Shown());
        Assert.False(MaskShown());
    }

    [Fact]
    public void AnUnknownPopupLetsTheNextOneIn()
    {
        Open("Gift");
        Open("Nowhere");
        Open("Letter");
        // One press closes Gift; Nowhere has no template and fails, and Letter must follow without
        // another press.
        PressBack();

        Assert.Equal("Letter", Shown());
        // This also takes the error out of the journal, without which Dispose would fail the test.
        Assert.True(_game.Journal.Expect("Test/Nowhere"));
    }

    [Fact]
    public void APopupThatIsClosingGivesWayToANewOne()
    {
        var gift = Open("Gift");
        gift.Close();
        // Gift is still closing here, as nothing waited after Close. It must not return when
        // Letter goes, as an overridden popup would.
        Open("Letter", isOverriding: true);
        Assert.Equal("Letter", Shown());

        PressBack();
        Assert.Equal("", Shown());
        Assert.False(MaskShown());
    }

    [Fact]
    public void AThingOfTheSceneIsLentAndGivenBack()
    {
        var shelf = new SceneObject("Shelf");
        shelf.Transform.Position = new(3, 0, 0);
        var card = new SceneObject("Card", shelf.Transform);
        Popup(card);
        // A handle made from an object borrows it: the card leaves its shelf while shown and goes
        // back undestroyed.
        _popups.Add(new AppModalHandle(card));
        _game.Wait(0.5f);
        Assert.Equal(("Card", "Card"), (Shown(), _popups.ModalName));
        Assert.NotEqual(shelf.Transform, card.Transform.Parent);
        PressBack();
        Assert.Equal((shelf.Transform, false), (card.Transform.Parent, card.IsDestroyed));

        _popups.Add(new AppModalHandle(card));
        shelf.Destroy();
        _game.Wait(0.5f);
        PressBack();
        Assert.True(card.IsDestroyed);   // nobody is left to take it back
    }

    [Fact]
    public void APopupFromThePoolIsUsedAgain()
    {
        var pool = GameApplication.Instance!.GetComponent<ObjectPool>()!;
        pool.AddToPool("Test/Gift", 1);
        var first = Open("Gift").AppModalView!.Object;
        PressBack();
        // Closing puts a pooled popup to sleep instead of destroying it, so the next Open gets the
        // same object.
        Assert.Equal((false, false), (first.IsDestroyed, first.Active));
        Assert.Same(first, Open("Gift").AppModalView!.Object);
        Assert.Equal("Gift", Shown());

        // The pool is dropped while the popup is out, so closing has nowhere to return it and
        // destroys it.
        pool.RemoveFromPool("Test/Gift");
        PressBack();
        Assert.True(first.IsDestroyed);
    }
}

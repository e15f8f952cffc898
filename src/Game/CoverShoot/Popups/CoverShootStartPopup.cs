/*
 * Lets the player pick one of six covers. The template builds the cards and a presenter, Init
 * hooks the cards up and places them, and Appear drops them one after another once the studio's
 * previews are there. A tap sends the card's PhotoIndex through the signal, and DelayedClose then
 * ends the popup. Appear and DelayedClose both hold touches off while they run and give them back
 * at their end.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Stories.Guides;

namespace SnowTown.CoverShoot.Popups;

/// <summary>Six covers drop from above, and she is on each of them already.</summary>
public sealed class CoverShootStartPopup : LumoGenericPopupBase
{
    public const string Key = "coverStart";

    const float Gap = 12, FreeForHer = 130, Least = 100;
    const float WideInColumns = 145, Row = 186;

    CSStartItem[] m_ButtonArray = [];
    Presenter _presenter = null!;

    [Inject] public CSStartSelectedSingal m_SelectedSingal { get; set; } = null!;

    [Template("cover_start")]
    static void Look(SceneObject root)
    {
        root.Filling();
        var body = Ui.Layer(root, "Body");
        for (var i = 0; i < 6; i++)
            CSStartItem.Add(body, i);
        var presenter = Presenter.Add(body, "Which one is your cover?");
        Ui.RoundButton<LumoUINormalButton>(presenter.Object, "Back", "camera", Palette.Rose, 36, back =>
            back.ButtonID = LumoUIButtonID.Common_Back).At(216, -138);
        root.AddPopup<CoverShootStartPopup>(body, Key, popup => popup._presenter = presenter);
    }

    /// <summary>
    /// Three at each side of her. Beside another window they hang below each other: two between the way home and the presenter,
    /// four at the right.
    /// </summary>
    static (Vector3 Place, float Tilt, float Width) PlaceOf(int i)
    {
        var half = Screen.Width / 2;
        // Three cards with their gaps have to fit between her 130 and the screen's edge. A screen
        // 1000 wide allows (500 - 130) / 3 - 12, about 111, so a row is possible; at 900 it is
        // about 95, less than Least, and the cards go into columns.
        var width = MathF.Min(CSStartItem.Width, (half - FreeForHer) / 3 - Gap);
        if (width >= Least)
        {
            // Indices run from left to right: 0 gives side -1 and column 2, the outermost, while 3
            // gives side 1 and column 0, next to her. The middle column hangs 34 higher, and the
            // tilts are -4, 0 and 4 on either side.
            var (side, column) = (i < 3 ? -1 : 1, i < 3 ? 2 - i : i - 3);
            return (new(side * (FreeForHer + (column + 0.5f) * (width + Gap)), 92 + (column == 1 ? 34 : 0), 0),
                side * (column - 1) * 4, width);
        }
        // Rows are counted down from the top edge. The right column holds 2 to 5 at rows 0.5 to
        // 3.5; the left one holds 0 and 1 at 1.14 and 2.14, which leaves its top corner free.
        var (edge, row) = i < 2 ? (-1, i + 1.14f) : (1, i - 1.5f);
        return (new(edge * (half - Gap - WideInColumns / 2), Screen.Height / 2 - Gap - row * Row, 0), 0, WideInColumns);
    }

    protected override void Init()
    {
        base.Init();
        m_ButtonArray = [.. Object.GetAll<CSStartItem>(Search.Below)];
        foreach (var item in m_ButtonArray)
            item.onPhotoClick = OnPhotoClick;
        Arrange();
        // Has to be removed in OnDestroyed, or a resize would still call Arrange on a destroyed
        // popup.
        Screen.Resized += Arrange;
        Object.Add<Invitation>(hand => hand.Goal = () => m_ButtonArray[3].Object);
    }

    protected override void OnDestroyed()
    {
        Screen.Resized -= Arrange;
        base.OnDestroyed();
    }

    void Arrange()
    {
        // Goes by PhotoIndex, so a card's place doesn't depend on the order in which the search
        // found it.
        foreach (var item in m_ButtonArray)
            item.Hang(PlaceOf(item.PhotoIndex));
    }

    /// <summary>It doesn't grow: its cards fall.</summary>
    protected override void ShowPopup() => Run(Appear());

    IEnumerator Appear()
    {
        m_MainController!.TouchEnable = false;
        var studio = SceneObject.FindFirst<CoverShootSceneManager>()!;
        // The studio may not have begun loading yet, so this waits first for the operation to
        // exist and then for its result.
        yield return Wait.Until(() => studio.Previews != null);
        var previews = studio.Previews!;
        yield return previews;
        foreach (var item in m_ButtonArray)
        {
            item.Show(previews.Value![item.PhotoIndex]);
            studio.Watch(item.Object);
            LumoAudio.PlaySound(LumoAudioID.Button_Click_12);
            yield return Wait.Seconds(0.2f);
        }
        _presenter.Come();
        // Her slide takes 0.5 seconds, so she has arrived before the bubble opens.
        yield return Wait.Seconds(0.8f);
        studio.Watch(null);
        _presenter.Ask();
        yield return Wait.Seconds(0.4f);
        m_MainController.TouchEnable = true;
    }

    void OnPhotoClick(CSStartItem chosen)
    {
        m_SelectedSingal.Dispatch(chosen.PhotoIndex);
        foreach (var item in m_ButtonArray.Where(item => item != chosen))
            item.FlyAway(0.1f);
        chosen.FlyAway(0.45f);
        Run(DelayedClose());
    }

    /// <summary>Its own way back leaves the choice to the studio; the scene's leads home.</summary>
    protected override void OnUIButtonClick(LumoUINormalButton button)
    {
        // Both ways back carry the same ID; only the modal view above the button tells them apart.
        if (button.ButtonID == LumoUIButtonID.Common_Back && button.Object.Get<AppModalView>(Search.Above) == m_ModaleView)
            ClosePopup();
        else
            base.OnUIButtonClick(button);
    }

    IEnumerator DelayedClose()
    {
        m_MainController!.TouchEnable = false;
        _presenter.FallSilent(0.4f);
        yield return Wait.Seconds(0.4f);
        _presenter.Go(0.5f);
        yield return Wait.Seconds(0.5f);
        ClosePopup();
        m_MainController.TouchEnable = true;
    }

    /// <summary>Also while the cards still fall.</summary>
    protected override bool OnBackButtonPress()
    {
        ClosePopup();
        // Appear may have been cut off before its last line, which would leave touches disabled in
        // the next scene.
        m_MainController!.TouchEnable = true;
        LumoMainController.EnterScene(LumoSceneID.Map);
        return true;
    }
}

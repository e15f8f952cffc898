/*
 * Builds an open album out of cards and shuts it over a photo by scaling its covers about the
 * spine. Add lays out the back, the page and the inside cover at the left; Come brings the book up
 * from below; Close, run as a coroutine, folds the inside cover away and unfolds a front one. The
 * photo is no child of the book but lies above it in the same parent.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Look;

namespace SnowTown.CoverShoot.Popups;

/// <summary>Lies open on its back; its cover claps shut over what was put on its page.</summary>
sealed class AlbumBook : SceneComponent
{
    const float Width = 350, Height = 430, TurnSeconds = 0.16f;

    /// <summary>
    /// A cover seen from its edge, with no width and full height; the first half of the turn ends
    /// here and the second begins here.
    /// </summary>
    static readonly Vector3 OnEdge = new(0, 1, 1);

    SceneObject _inside = null!;

    public static AlbumBook Add(SceneObject parent)
    {
        var book = parent.Child("Album").Sized(Width, Height);
        Ui.Card(book, Palette.Rose);
        Ui.Card(book.Child("Page").Sized(Width - 24, Height - 24), Palette.White);
        var inside = AddCover(book, "Inside", pivot: 1);
        var page = inside.Child("Page").Sized(Width - 24, Height - 24);
        Ui.Card(page, Palette.Lilac.Tint(0.3f));
        CoverShootScene.AddPlace(page).Filling(22, 22, 22, 22);   // for the next one
        return book.Add<AlbumBook>(album => album._inside = inside);
    }

    /// <summary>Turns about the back of the book.</summary>
    static SceneObject AddCover(SceneObject book, string name, float pivot)
    {
        // The pivot lies on the spine at -350 / 2 = -175. Pivot 1 lets the inside cover reach left
        // to -525, pivot 0 lays the front one over the book as far as 175.
        var cover = book.Child(name).Sized(Width, Height);
        cover.Area.Pivot = new(pivot, 0.5f);
        cover.Transform.LocalPosition = new(-Width / 2, 0, 0);
        Ui.Card(cover, Palette.Rose);
        return cover;
    }

    public void Come(float seconds)
    {
        Transform.LocalPosition = new(0, -Screen.Height, 0);
        Tween.Move(Object, Vector3.Zero, seconds).With(Ease.OutBack);
    }

    public IEnumerator Close()
    {
        Tween.Scale(_inside, OnEdge, TurnSeconds).With(Ease.InQuad);
        yield return Wait.Seconds(TurnSeconds);
        _inside.ActiveSelf = false;
        // Added last to the book's parent, it fits over the book only if that rests at the
        // parent's middle, where Come takes it.
        var front = AddCover(Transform.Parent!.Object, "Front", pivot: 0);   // above the photo
        CoverShootScene.AddPlace(front).Filling(16, 16, 16, 16);   // as a seam
        var label = front.Child("Label").Sized(210, 190).At(18, 30);
        label.Transform.LocalAngles = new(0, 0, 5);
        Ui.Card(label);
        Ui.Icon(label, "Heart", "heart", 140);
        front.Transform.LocalScale = OnEdge;
        Tween.Scale(front, Vector3.One, TurnSeconds).With(Ease.OutQuad);
        yield return Wait.Seconds(TurnSeconds);
        LumoAudio.PlaySound("sound_effect/album_closes");
    }
}

/*
 * Builds the phone popup out of pictures, buttons and the row of cards, and paints the sprites of
 * the phone. Look makes the tree and hands its objects to the popup's fields; a derived popup
 * passes its own type and a further step that adds to the finished phone. LookCall does the same
 * for the call's layer. The order in which children are made matters, because later ones lie on
 * top: the call over the phone, the hearts over the call, and the close button last.
 */
using SkiaSharp;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;
using SnowTown.Phone.Call;

namespace SnowTown.Phone.Popup;

// The phone: round as soap, with a charm on a string.
public partial class GameContactPopup
{
    /// <summary>
    /// Both the layout and the painted body use these, so the sprite and its place change together.
    /// </summary>
    const int Width = 492, Height = 740;

    [Template("GameContactPopup")]
    static void Look(SceneObject root) => Look<GameContactPopup>(root);

    /// <summary>
    /// The further step runs after the base's fields are set, so it may rely on them.
    /// </summary>
    protected static void Look<T>(SceneObject root, Action<T, SceneObject>? more = null) where T : GameContactPopup, new()
    {
        root.Filling();
        Ui.Dim(root, strength: 0.55f);
        var phone = Ui.Picture(root, "Phone", Resources.Get<Sprite>("phone/body"), Width, Height, takesTouches: true).Object;
        var charm = Ui.Picture(phone, "Charm", Resources.Get<Sprite>("phone/charm"), 70, 170).Object;
        // The pivot is at the upper end of the string, so a turn swings the charm from there.
        charm.Area.Pivot = new(0.5f, 1);
        charm.At(Corner.TopLeft, -6, 46);
        var cards = phone.Child("Cards").Sized(1366, 620).At(0, 10);
        // An invisible picture gives the row a surface for the finger between the cards as well.
        cards.Add<Picture>(touch => touch.Color = Color.Clear);
        // ContactCards.Scatter needs this group to stop touches while the cards are aside, and
        // doesn't check that it exists.
        cards.Add<Group>();
        cards.Add<ContactCards>();
        var marks = phone.Child("Marks").Sized(300, 20).At(0, -336);
        var call = root.Child("Call").Filling().Add<GameContactCallCtrl>(LookCall);
        var hearts = root.Child("Hearts").Filling();
        // Clear, but it catches the taps meant for what lies below while the hearts fly.
        hearts.Add<Picture>(catches => catches.Color = Color.Clear);
        var opening = OpeningLine.AddTo(root);
        var hand = Ui.Hand(root, "HandTip");
        var close = Ui.CloseButton<LumoUINormalButton>(root, set: button => button.ButtonID = LumoUIButtonID.Popup_Close)
            .At(Corner.TopRight, 62, 60);
        root.AddPopup<T>(phone, typeof(T).Name, popup =>
        {
            (popup.m_RoleRoot, popup._cards, popup.MarkPar, popup._charm) =
                (cards, cards.Get<ContactCards>()!, marks.Transform, charm);
            (popup.m_CallCtrl, popup._opening, popup._hearts) = (call, opening, hearts);
            (popup.m_HandTip, popup.m_CloseBtnObject) = (hand, close.Object);
            more?.Invoke(popup, phone);
        });
        // It has to sit on the root, where OnCalled looks for it.
        root.Add<HeartControl>(control => control.m_HeartRoot = HeartRoot(hearts));
    }

    static Transform HeartRoot(SceneObject layer)
    {
        const float size = 2.2f;
        // 1.06 is also the scale that ContactCards gives the card in the middle, so the height
        // follows the button as it is shown. Change both together.
        var root = layer.Child("HeartRoot").Sized(200, 40).At(22, GameContactRoleItem.ButtonHeight * 1.06f + 10);
        root.Transform.LocalScale = new(size);
        // An active layer means that hearts are flying, and PlaceCall would refuse the first call.
        layer.ActiveSelf = false;
        return root.Transform;
    }

    static void LookCall(GameContactCallCtrl call)
    {
        var root = call.m_Root = Ui.Layer(call.Object, "Root");
        call.m_CallTitleText = Ui.Text(root, "Title", "", Ui.OnColor(Palette.Violet, 40)).Sized(420, 60).At(0, 285);
        // Side -1 is hers, at -108, and side 1 is his, at 108; the array keeps that order for the
        // line that takes it apart.
        var faces = new[] { -1, 1 }.Select(side =>
            Ui.Portrait(root, side < 0 ? "HerFace" : "HisFace", null, side < 0 ? Palette.Pink : Palette.Sky, 74)
            .At(side * 108, 110)).ToArray();
        (call.m_GirlAvatarImage, call.m_BoyAvatarImage) = (faces[0], faces[1]);
        // Shares of a photograph of 352 by 264: 0.675 of the width and 0.9 of the height both come
        // to 237.6. The 0.1625 left on either side keeps him centred.
        call.m_BoyAvatarImage.Part = new(0.1625f, 0.1f, 0.675f, 0.9f);   // square, with all his hair
        // The five dots stand 46 apart around the middle, from -92 to 92.
        for (var i = 0; i < 5; i++)
            call._dots.Add(Ui.Picture(root, $"Dot{i}", Sprites.Disc, 26, 26).At((i - 2) * 46, -30).Object);
        // Made before the bubbles, so they lie above it and get their own taps. The live pictures
        // lie above it too, but take no touches and let them through.
        call.m_MaskBtn = Silent(root.Child("Mask").Filling());
        (call.m_GirlRawImage, call.m_BoyRawImage) = (Side("Girl"), Side("Boy"));
        (call.m_GirlTalkCtrl, call.m_GirlTalkBoxBtn) = Bubble("GirlTalk", Palette.Pink, 0.14f, -12);
        (call.m_BoyTalkCtrl, call.m_BoyTalkBoxBtn) = Bubble("BoyTalk", Palette.Violet, 0.86f, 12);

        LivePicture Side(string name)
        {
            // The height is chosen so that the picture stands on the lower edge: with a size of
            // 760 on a screen of 800 its middle is at -20 and its foot at -400.
            var size = 760 * GameContactCallCtrl.Size;
            return root.Child(name).Sized(size, size).At(0, (size - Screen.Height) / 2)
                .Add<LivePicture>(picture => picture.TakesTouches = false);
        }

        (GameContactCallTalkCtrl, LumoUINormalButton) Bubble(string name, SKColor color, float tail, float x)
        {
            var holder = root.Child(name).Sized(10, 10).At(x, 50 - 200 / GameContactCallCtrl.Size);   // below their chins
            var words = Ui.Bubble(holder, "Bubble", "", color, tail, up: true).Sized(480, 150);
            words.Style = Ui.Heading with { Size = 33 };
            var tip = words.Object.Child("Tip").At(Corner.BottomRight, 60, 20).Transform;
            var button = Silent(words.Object);
            return (holder.Add<GameContactCallTalkCtrl>(talk =>
                (talk.m_Root, talk.m_TalkContentText, talk.tipTrans) = (words.Object, words, tip)), button);
        }
    }

    /// <summary>A place to tap that neither sounds nor moves.</summary>
    static LumoUINormalButton Silent(SceneObject on)
    {
        // An object that already has a picture keeps it and its look; only a bare one, such as the
        // mask, gets a clear one.
        if (on.Get<Picture>() == null)
            on.Add<Picture>(touch => touch.Color = Color.Clear);
        on.Get<Picture>()!.TakesTouches = true;
        return on.Add<LumoUINormalButton>(button => (button.pressScale.Used, button.clickAudio) = (false, new(LumoAudioID.None)));
    }

    [Sprite("phone/body", Width, Height)]
    static void Body(SKCanvas canvas)
    {
        // Four shapes lie inside one another, and their corners shrink about as much as they are
        // inset, which keeps the rims even. The second ends 11 above the bottom but starts 3 below
        // the top, so the rose edge is thicker underneath.
        canvas.Round(Brush.Box(0, 0, Width, Height), 62, Brush.Plain(Palette.Rose));
        canvas.Round(Brush.Box(4, 3, Width - 8, Height - 14), 58, Brush.Fade(Palette.Pink.Tint(0.25f), Palette.Pink, 0, Height));
        canvas.Round(Brush.Box(11, 10, Width - 22, Height - 30), 52, Brush.Plain(Palette.Pink.Tint(0.75f)));
        canvas.Round(Brush.Box(16, 15, Width - 32, Height - 40), 47,
            Brush.Fade(Palette.Violet.Tint(0.22f), Palette.Pink.Tint(0.3f), 60, Height));
        // Starts at 202 and ends at 290, which centres it on the width of 492.
        canvas.Round(Brush.Box(Width / 2f - 44, 28, 88, 11), 5, Brush.Plain(Palette.Plum.Fade(0.6f)));
    }

    [Sprite("phone/charm", 70, 170)]
    static void Charm(SKCanvas canvas)
    {
        canvas.DrawLine(35, 0, 35, 104, Brush.Line(Palette.Violet, 6));
        // Beads at 24, 46, 68 and 90, ice and pink in turn, all on the string that ends at 104.
        for (var i = 0; i < 4; i++)
            canvas.Disc(35, 24 + i * 22, 8, Brush.Plain(i % 2 == 0 ? Palette.Ice : Palette.Pink));
        // Drawn last, so that the star covers the end of the string.
        IconSet.Draw(canvas, "star", 35, 130, 62);
    }

    /// <summary>
    /// The same 352 by 264 as a photograph in ContactFaces, so both have one shape.
    /// </summary>
    [Sprite("phone/ground", 352, 264)]
    static void Ground(SKCanvas canvas) => canvas.Round(Brush.Box(0, 0, 352, 264), 21, Brush.Plain(Palette.White));
}

/*
 * Builds the objects of the profile page and hands them to the fields of the popup in the AddPopup
 * callback. Helpers make the portrait, the country card and the skill bars. Buttons are tied to
 * their effects by key: the other half of the class reacts to some, the GameCenter component on
 * the root to others, so a key changed here must be changed there too.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Records;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Rankings.Countries;
using SnowTown.Rankings.Medals;

namespace SnowTown.Rankings.Profile;

// She is large, at the left; what she has reached stands beside her.
public sealed partial class ProfilePopup
{
    const float HerSide = -256, Radius = 150;
    const float Deeds = 178, Column = 110, BarWidth = 400;

    [Template("ProfilePopup")]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("", Palette.Pink, 940, 620);
        // The ribbon below bears the name instead of the panel's own title.
        panel.Transform.Find("Title")!.Object.Destroy();
        var name = Ui.Ribbon(panel, "Name", "", Palette.Pink, 96);
        var close = Ui.CloseButton<LumoUINormalButton>(panel, set: button => button.ButtonID = LumoUIButtonID.Popup_Close);
        var face = Face(panel);
        var (flag, country) = Country(panel);
        // The columns stand at 68 and 288, so two cards 204 wide leave a gap of 16 between them.
        var runs = PlaceCard.Add(panel, "Runs", "slope").At(Deeds - Column, 168);
        var jumps = PlaceCard.Add(panel, "Jumps", "jump").At(Deeds + Column, 168);
        // The order must be that of the Skills property, style, fitness, dance, because levels and
        // progress are matched to the bars by index.
        Bar[] skills = [Skill(panel, "Style", "dress", Palette.Rose, 62), Skill(panel, "Fitness", "energy", Palette.Leaf, -14),
            Skill(panel, "Dance", "party", Palette.Violet, -90)];
        var scores = Ui.Button<LumoUINormalButton>(panel, "Scores", "", Palette.Sky, "podium", button =>
            button.ButtonKey = GameCenter.Leaderboard).Sized(200, 92).At(Deeds - Column, -200);
        var cups = Ui.Button<LumoUINormalButton>(panel, "Trophies", "0", Palette.Yellow, "trophy", button =>
            button.ButtonKey = GameCenter.Achievements).Sized(200, 92).At(Deeds + Column, -200);
        var newCups = Ui.Badge(cups.Object);
        Ui.RoundButton<LumoUINormalButton>(name.Object, "ChangeName", "pencil", Palette.Leaf, 27, button =>
            button.ButtonKey = "changename").At(Corner.Right, -4, 4);
        // Opens the leaderboard and the achievements for the two buttons above; the popup itself
        // just hides the badge when the cups are touched.
        root.Add<GameCenter>();
        root.Add<PageVisit>(visit => visit.Page = "Profile");
        // LiveGirl must already be on the face and a label beneath the cups button, as both are
        // looked up here. The order of _deeds is the order in which they pop out, and
        // mNormalAniTime gets the same length that FillBars waits for.
        root.AddPopup<ProfilePopup>(panel, "profilePopup", popup =>
        {
            (popup.m_NameText, popup.countName, popup.m_HeadIcon, popup.m_FlagIcon) = (name, country, face, flag);
            (popup._runs, popup._jumps, popup._skills, popup.backButton) = (runs, jumps, skills, close);
            (popup._girl, popup._cups) = (face.Object.Get<LiveGirl>()!, cups.Object.GetAll<Label>(Search.Below).First());
            (popup._newCups, popup._deeds) =
                (newCups.Object, [runs.Object, jumps.Object, .. skills.Select(skill => skill.Object), scores.Object,
                cups.Object]);
            (popup.mNormalAniTime, popup.m_NeedAudio) = (m_AnimDuration, false);
        });
    }

    /// <summary>A touch leads to the mirror where she makes her face.</summary>
    static LivePicture Face(SceneObject panel)
    {
        Ui.Rays(panel, "Rays", Palette.Yellow, 480).At(HerSide, 74);
        var face = Ui.Portrait(panel, "Herself", null, Palette.Rose, Radius).At(HerSide, 74);
        // The portrait's plain ground becomes the mountain view; white leaves the sprite's colours
        // untinted.
        var ground = face.Object.Get<Picture>()!;
        (ground.Sprite, ground.Color) = (MorningView.Sprite, Color.White);
        face.TakesTouches = true;
        // Face and pencil share one key, so a touch on either does the same.
        face.Object.Add<LumoUINormalButton>(button => button.ButtonKey = "EnterShaping");
        Ui.RoundButton<LumoUINormalButton>(panel, "EnterShaping", "pencil", Palette.Leaf, 31, button =>
            button.ButtonKey = "EnterShaping").At(HerSide + 112, -28);
        // It has to sit on the same object as the LivePicture, since it looks for the picture
        // there to put its camera's texture in.
        face.Object.Add<LiveGirl>();
        return face;
    }

    static (WavingFlag, Label) Country(SceneObject panel)
    {
        var card = panel.Child("Country").Sized(332, 104).At(HerSide, -196);
        Ui.Card(card);
        var flag = WavingFlag.Add(card, "Flag", 99, 66);
        flag.At(Corner.Left, 72, 0);
        flag.Swing = 4;
        var name = Ui.Text(card, "CountryName", "", Ui.Heading with { Size = 28 }).Sized(148, 76).At(Corner.Left, 208, 0);
        // The whole card is a button, with the same key as its pencil.
        card.Add<LumoUINormalButton>(button => button.ButtonKey = "changecountry");
        Ui.RoundButton<LumoUINormalButton>(card, "ChangeCountry", "pencil", Palette.Leaf, 25, button =>
            button.ButtonKey = "changecountry").At(Corner.Right, 12, 34);
        return (flag, name);
    }

    static Bar Skill(SceneObject panel, string name, string icon, SkiaSharp.SKColor color, float y)
    {
        var bar = Ui.Bar(panel, name, color, BarWidth, 42, icon).At(Deeds + 20, y);
        bar.Icon!.Sized(74, 74);
        bar.Label.Filling(54, 0, 0, 1);
        bar.Label.Style = bar.Label.Style with { Align = Align.Left };
        // FillBars later looks for a child named "Star" beneath the bar and writes the next level
        // on it.
        return bar.AddStar(1);
    }
}

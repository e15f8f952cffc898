/*
 * Builds the popup of the total score and lays it out for the window. Look makes the parts once
 * and hands them to the popup's fields; Arrange then gives them size and place, either low at the
 * bottom or beside her at the right. RoomForHer works out what the panel leaves to her from the
 * same constants, so panel and figure have to be changed together. Arrange can run again at each
 * resize, but it reads _isNewRecord, _hasBest and the heart's visibility, which Show sets first.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;
using SnowTown.Shell.Stars;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Videos;

namespace SnowTown.SkiJump.Popups;

// She stands at the left of the panel; in a narrow window she looks over it.
public sealed partial class JumpPopupTotalScore
{
    const float ButtonRadius = 58;
    const float LeastBeside = 900;                            // the window's width for both side by side
    const float PanelTakes = 524, SheTakes = 740;             // of it
    const float LowWidth = 640, LowHeight = 356, BelowWindow = 8;
    const float HiddenBehindLow = 40, AboveHer = 36;         // of her, and for her leaps

    static readonly TextStyle HillScore = Ui.Heading with { Size = 46 }, Total = Ui.Title with { Size = 118 };

    SceneObject _light = null!, _confetti = null!, _panel = null!, _heart = null!, _ways = null!;
    Label _title = null!;

    [Template(JumpConfigData.ASSET_PATH_POPUP_TOTAL_SCORE)]
    static void Look(SceneObject root)
    {
        // Starts invisible; Show fades this group in to 1 and Close fades it out again.
        root.Filling().Add<Group>(all => all.Alpha = 0);
        Ui.Picture(root, "Veil", null, 1, 1).Filling(-4, -4, -4, -4).Color = Palette.Violet.Fade(0.5f).ToColor();
        // Both rays hang on one object, so Arrange moves them together. Comfort finds "Wide" by
        // its name, so a new name is needed there too.
        var light = root.Child("Light").Sized(10, 10);
        Ui.Rays(light, "Wide", Palette.Pink, 1500);
        Ui.Rays(light, "Near", Palette.Yellow, 960);
        var confetti = Ui.Confetti(root);   // behind her
        // What is made later is drawn on top: she covers light and confetti, and the panel covers
        // her lower edge in a narrow window.
        var girl = Ui.Layer(root, "Girl");
        var panel = root.Fitting(LowWidth + 60).Child("Panel");
        Ui.Panel(panel, Palette.Violet);
        var title = Ui.Ribbon(panel, "Title", "", Palette.Violet, 84);
        title.Object.Get<WideAsText>(Search.Above)!.Most = 530;
        var hills = Array.ConvertAll(Hills, hill => AddHill(panel, hill));
        var heart = Ui.Icon(panel, "Heart", "heart", 108);
        var total = Ui.Text(panel, "Total", "", Total).Sized(420, 140);
        var best = Ui.Text(panel, "Best", "", Ui.Body with { Size = 34 }).Sized(420, 46);
        var record = panel.Child("NewRecord").Sized(10, 10).Add<Group>().Object;
        Ui.Ribbon(record, "Ribbon", "New record!", Palette.Rose, 56).At(0, 0);
        record.Transform.LocalAngles = new(0, 0, -4);
        var ways = panel.Child("Ways").Sized(400, ButtonRadius * 2.16f);
        ways.Add<LineLayout>(line => (line.Spacing, line.Align) = (60, new(0.5f)));
        Ui.RoundButton<JumpReplayButton>(ways, "Again", "restart", Palette.Amber, ButtonRadius,
            again => again.ButtonID = LumoUIButtonID.Jump_Restart);
        var next = Ui.RoundButton<LumoUINormalButton>(ways, "Next", "next", Palette.Leaf, ButtonRadius,
            on => on.ButtonID = LumoUIButtonID.Jump_NextPlay);
        // RoomForHer goes along as a method, not as a finished value, since its answer changes
        // with the window's width.
        var her = Triumph.Add(girl, total.Object, RoomForHer);
        root.Localized();
        root.Add<JumpPopupTotalScore>(popup =>
        {
            (popup._resultInfos, popup._finalScoreText, popup._bestScoreText, popup._newRecordTrans) =
                (hills, total, best, record);
            (popup._validSprite, popup._invalidSprite) = (Sprites.Tick, Sprites.Ghost("star"));
            (popup._body, popup._closeButton, popup._her, popup._title) = (panel.Growing(), next, her, title);
            (popup._light, popup._confetti, popup._panel, popup._heart, popup._ways) =
                (light, confetti.Object, panel, heart.Object, ways);
        });
    }

    /// <summary>
    /// The score has to stay a direct child of the card: Arrange finds the card as the parent of
    /// ScoreText.
    /// </summary>
    static ResultInfo AddHill(SceneObject panel, HillType hill)
    {
        var card = panel.Child($"{hill}");
        Ui.Card(card);
        // The path is lowered as a whole, so HillType.Small gives "jump/ramp_ico_small".
        Ui.Picture(card, "Icon", Resources.Get<Sprite>($"jump/ramp_ico_{hill}".ToLowerInvariant()), 98, 98)
            .At(Corner.Left, 58, 0);
        var score = Ui.Text(card, "Score", "", HillScore).Filling(104, 4, 8, 4);
        return new(hill, score, Ui.Picture(card, "Status", null, 46, 46).At(Corner.TopRight, 12, 14));
    }

    static bool IsLow => Screen.Width < LeastBeside;

    /// <summary>
    /// Has to use the same width as the panel's Fitting in Look, 700, because it turns lengths on
    /// the panel into lengths of the window.
    /// </summary>
    static float LowScale => NarrowFit.ScaleFor(LowWidth + 60);

    static Taken RoomForHer()
    {
        // At scale 1 the panel shows 356 - 8 = 348 above the window's edge. She starts at 308, so
        // that 40 of her are behind it.
        if (IsLow)
            return new(Top: AboveHer, Bottom: (LowHeight - BelowWindow) * LowScale - HiddenBehindLow);
        // What she lacks is cut off in equal halves. At a width of 1000 the panel leaves 476 of
        // her 740, so 132 are hidden on each side: Left -132, Right 392. From 1264 on nothing is
        // hidden.
        var hidden = MathF.Max(0, (SheTakes - (Screen.Width - PanelTakes)) / 2);   // her hands may, her face doesn't
        return new(Left: -hidden, Right: PanelTakes - hidden, Top: AboveHer);
    }

    void Arrange()
    {
        if (IsLow)
        {
            // The middle stands 356 / 2 - 8 = 170 above the window's edge, which puts the lowest 8
            // of the panel outside.
            _panel.Sized(LowWidth, LowHeight).At(Corner.Bottom, 0, LowHeight / 2 - BelowWindow);
            _light.At(Corner.Bottom, 0, RoomForHer().Bottom + 300 * LowScale);   // behind her head
        }
        else
        {
            _panel.Sized(468, 660).At(Corner.Right, 270, -10);
            // The middle of what the panel leaves free, 238 at a width of 1000, which is also the
            // middle of her room.
            _light.At(Corner.BottomLeft, (Screen.Width - PanelTakes) / 2, 420);
        }
        // Three cards are expected. Low, they stand in a row at -206, 0 and 206; otherwise one
        // below the other at 208, 109 and 10.
        for (var i = 0; i < _resultInfos.Length; i++)
        {
            var card = _resultInfos[i].ScoreText.Transform.Parent!.Object;
            if (IsLow)
                card.Sized(196, 106).At((i - 1) * 206, 65);
            else
                card.Sized(404, 90).At(0, 208 - i * 99);
        }
        // Beside her, the total moves up by 14 for a new record, to make room for the ribbon under
        // it.
        var total = IsLow ? new Vector2(-150, -34) : new(0, _isNewRecord ? -94 : -108);
        _heart.At(total.X - 64, total.Y);
        // The number makes way only for a visible heart, which is there when no jump counted.
        _finalScoreText.At(total.X + (_heart.ActiveSelf ? 56 : 0), total.Y);
        _bestScoreText.At(total.X, total.Y - 72);
        _bestScoreText.Object.ActiveSelf = _hasBest && !_isNewRecord;   // the total is the best
        _newRecordTrans.At(total.X, total.Y - 92);
        _ways.At(IsLow ? 160 : 0, IsLow ? -80 : -288);
    }

    /// <summary>Three jumps, and none counted: nobody cheers at her, she is only told how brave she was.</summary>
    void Comfort()
    {
        _confetti.ActiveSelf = false;
        // Only the wide rays go; the near ones stay behind her.
        _light.Transform.Find("Wide")!.Object.ActiveSelf = false;
    }
}

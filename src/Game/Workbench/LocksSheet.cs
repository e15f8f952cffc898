using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Locks;
using SnowTown.Look;
using SnowTown.Shell.Buttons;

namespace SnowTown.Workbench;

/// <summary>
/// How things can be locked: a clip opens one, the second clip all of its list. Nothing is locked for players. For developers;
/// the game never leads here.
/// </summary>
static class LocksSheet
{
    static readonly LumoLockableItemData[] Locks =
    [
        new() { itemId = "hat", lockType = LumoLockType.RV },
        new() { itemId = "shoe", lockType = LumoLockType.RV },
        new() { itemId = "goggles", lockType = LumoLockType.RV, price = 20, tempUnlockAsPurchased = false },
        new() { itemId = "skis", price = 50 },
        new() { itemId = "poles", lockType = LumoLockType.Level, level = 2 },
        new() { itemId = "dress" },
    ];

    [Scene("LocksSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = Palette.SnowShade.ToColor());
        var told = Ui.Text(sheet, "Told", "", Ui.Heading).Sized(900, 60).At(0, -150);
        var list = Ui.List(sheet, "Things", new(1010, 180), new(150, 150), horizontal: true).At(0, 60);
        foreach (var data in Locks)
            Item(Ui.Items(list), data).OnReleased = () => told.Text = $"open: {data.itemId}";
        Ui.Text(sheet, "AskText", "Testers may skip clips", Ui.Body).Sized(400, 50).At(-60, -260);
        Ui.Switch(sheet, "Ask", LumoDebugSettingsData.Instance.IsSkipRVPopupEnabled).At(230, -260).Changed +=
            on => LumoDebugSettingsData.Instance.IsSkipRVPopupEnabled = on;
    }

    static GameButtonStateControl Item(SceneObject list, LumoLockableItemData data)
    {
        var item = list.Child(data.itemId);
        item.Add<Picture>(dish => dish.Sprite = Sprites.Dish(Palette.Lilac, false));
        Ui.Icon(item, "Icon", data.itemId, 96);
        var state = item.Child("Lock");
        var labels = new[] { Dot("Clip", "play"), Dot("Shut", "lock"), Number("Price", "coin"), Number("Level", "star") };
        var control = state.Add<GameButtonStateControl>(control =>
            (control.m_GetFreeLabel, control.m_LockLabel, control.m_PriceLabel, control.m_LevelLabel) =
                (labels[0], labels[1], labels[2], labels[3]));
        control.InitState(data, new TempStateModel());
        item.Add<LumoUINormalButton>(button => button.OnClickEvent += _ =>
        {
            if (!control.Purchase())
                control.Work();
        });
        return control;

        SceneObject Dot(string name, string icon)
        {
            var dot = Ui.Picture(state, name, Sprites.Dot(Palette.Violet), 54, 54).At(46, -46).Object;
            Ui.Icon(dot, "Icon", icon, 30, shadow: false);
            return dot;
        }

        SceneObject Number(string name, string icon)
        {
            var badge = Ui.Icon(state, name, icon, 64).At(46, -46).Object;
            Ui.Text(badge, "Number", "", Ui.OnColor(Palette.Amber, 30)).Sized(60, 40);
            return badge;
        }
    }
}

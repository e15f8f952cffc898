/*
 * Builds the salon's tray on a sheet: five slots in the order of the steps, and the water, finale
 * and guide that go with them. AddTo leads: Slot makes an icon, a tick and a holder for tools, Add
 * puts a tool into a holder, and Marks makes rings over the hair. The order counts, since tools
 * need their slots and the water first, and the guide is handed to tools that must already be
 * there.
 */
using SnowTown.HairSalon.OnHair;
using SnowTown.HairSalon.Tools;
using SnowTown.HairSalon.Water;
using SnowTown.Look;
using SnowTown.Presentation.Widgets;
using SnowTown.Shell.Stars;

namespace SnowTown.HairSalon;

/// <summary>What the tray and its tools look like.</summary>
static class HairSalonTray
{
    const float Wide = 630, High = 96, Pitch = 118, Small = 62, Large = 124, RightOfMiddle = 95, TuftRing = 76, StrandRing = 84,
        Margin = 24;

    public static HairSalonAllItemView AddTo(SceneObject sheet, HairSalonRoleControl salon, SalonChair chair)
    {
        var water = HairsalonWaterControl.AddTo(sheet, salon);
        var finale = Ui.Layer(sheet, "Finale").Add<SalonFinale>(it => (it.Salon, it.Chair) = (salon, chair));
        // Sits on the finale's own object. Flow is left at 0, so no oil runs until something
        // raises it.
        finale.Oil = finale.Object.Add<Runlets>(oil => (oil.Salon, oil.Tint) = (salon, Palette.Yellow.Tint(0.25f).ToColor()));
        // The tray stands 95 to the right of the middle, so it needs twice that in extra width to
        // fit: 630 + 190 + 24 = 844.
        var tray = sheet.Fitting(Wide + 2 * RightOfMiddle + Margin).Child("Tray").At(Corner.Bottom, RightOfMiddle, 74)
            .Child("AllItems").Sized(Wide, High);
        Ui.Tray(tray, Palette.Violet);
        (HairsalonCategory Step, string Icon)[] steps =
        [
            (HairsalonCategory.Scissors, "scissors"), (HairsalonCategory.Shampoo, "shampoo"), (HairsalonCategory.Shower, "shower"),
            (HairsalonCategory.Direr, "dryer"), (HairsalonCategory.Curler, "curler"),
        ];
        // The steps count from 1 to 5, so taking off 3 puts the shower in the middle: scissors at
        // -2 * 118 = -236, curlers at 236. Another number for a step would move its slot.
        var slots = steps.ToDictionary(step => step.Step, step => Slot(tray, step.Icon, ((int)step.Step - 3) * Pitch));
        Add<HairSalonScissorsView>(slots, HairsalonCategory.Scissors, "scissors", salon,
            tool => tool.tips = Marks(slots[HairsalonCategory.Scissors].Tools, HairSalonScissorsView.Locks, TuftRing));
        Add<HairSalonShampooView>(slots, HairsalonCategory.Shampoo, "shampoo", salon, tool => tool.m_WaterControl = water);
        Add<HairSalonShowerView>(slots, HairsalonCategory.Shower, "shower", salon, tool => tool.m_WaterControl = water);
        Add<HairSalonDirerView>(slots, HairsalonCategory.Direr, "dryer", salon, tool => tool.m_WaterControl = water);
        // Made once, outside the loop, so that the three curlers share one set of rings.
        var strands = Marks(slots[HairsalonCategory.Curler].Tools, HairSalonCurlerView.Strands, StrandRing);
        foreach (var (number, x, icon) in new[] { (1, -172, "curler"), (2, -66, "curler yellow"), (3, 40, "curler sky") })
            Add<HairSalonCurlerView>(slots, HairsalonCategory.Curler, icon, salon, tool =>
            {
                (tool.Finale, tool.Number, tool.tips) = (finale, number, strands);
                // Replaces the size and place that Add gave. x counts from the holder, itself at
                // 236, so the second curler is at 170 on the tray; 106 from one to the next leaves
                // a gap of 8.
                tool.Object.Sized(98, 98).At(x, 34);
            });
        var guide = Ui.Layer(sheet, "Guide").Add<HairsalonGuideControl>();
        // Slot switched the holders off, so without Search.Inactive no tool would be found. A tool
        // added after this loop would get no guide.
        foreach (var tool in tray.GetAll<HairSalonBaseItem>(Search.Below | Search.Inactive))
            tool.m_GuideControl = guide;
        sheet.Transform.Find("Anchor_Bottom")!.SiblingIndex = guide.Transform.SiblingIndex;   // no coin lies behind the tray
        // The x of the tray's left edge: 95 - 315, that is 220 left of the middle of the screen.
        sheet.Get<GameGenerateStarView>(Search.Below)!.starRange = StarParts.CoinRow(Screen.Width / 2 + RightOfMiddle - Wide / 2);
        return salon.Panel = tray.Add<HairSalonAllItemView>(view =>
            (view.m_RoleControl, view.Chair, view.m_CategoryDict, view.m_GuideControl) = (salon, chair, slots, guide));
    }

    static (SceneObject Tools, SceneObject Tick) Slot(SceneObject tray, string icon, float x)
    {
        var slot = tray.Child($"Slot {icon}").Sized(Small, Small).At(x, 0);
        Ui.Picture(slot, "Icon", Sprites.Ghost(icon), Small, Small);
        var tick = Ui.Tick(slot, radius: 17).At(20, -20).Object;
        var tools = tray.Child($"Tools {icon}").Sized(Large, Large).At(x, 0);
        tick.ActiveSelf = tools.ActiveSelf = false;
        return (tools, tick);
    }

    static void Add<T>(Dictionary<HairsalonCategory, (SceneObject Tools, SceneObject Tick)> slots, HairsalonCategory step,
        string icon,
        HairSalonRoleControl salon, Action<T> set) where T : HairSalonBaseItem, new()
    {
        var tool = slots[step].Tools.Child(typeof(T).Name).Sized(Large, Large).At(0, 34);
        tool.Add<Picture>(picture => picture.Sprite = Sprites.Icon(icon, shadow: true));
        // The common fields are filled before set runs, so set can build on them or overrule them.
        tool.Add<T>(item =>
        {
            (item.Trigger, item.Salon, item.Tray, item.m_EnableBackAnimation) =
                (tool.Transform, salon, slots[step].Tools.Transform.Parent!.Object, true);
            set(item);
        });
    }

    /// <summary>Rings where the tool is wanted, in its own step only.</summary>
    static SceneObject[] Marks(SceneObject tools, HairOnPlane.Field[] fields, float size)
    {
        SceneObject[] marks = [.. fields.Select((field, i) =>
        {
            var mark = Ui.Picture(tools, $"Tip{i + 1}", Sprites.Ring, size, size).Object;
            mark.Add<SeenThere>(it => it.Place = () => field.Middle);
            Tween.Scale(mark, new(1.2f), 0.6f).With(Ease.InOutSine).Repeat(-1, backAndForth: true);
            return mark;
        })];
        HairSalonBaseItem.ShowNext(marks, _ => false);
        return marks;
    }
}

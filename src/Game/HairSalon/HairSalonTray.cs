using SnowTown.HairSalon.Tools;
using SnowTown.HairSalon.Water;
using SnowTown.Look;

namespace SnowTown.HairSalon;

/// <summary>What the tray and its tools look like.</summary>
static class HairSalonTray
{
    const float Wide = 630, High = 96, Pitch = 118, Small = 62, Large = 124;

    public static HairSalonAllItemView AddTo(SceneObject sheet, HairSalonRoleControl salon, SalonChair chair)
    {
        var water = HairsalonWaterControl.AddTo(sheet, salon);
        var finale = Ui.Layer(sheet, "Finale").Add<SalonFinale>(it => (it.Salon, it.Chair) = (salon, chair));
        var marks = Marks(sheet);
        var tray = sheet.Child("Tray").At(Corner.Bottom, 95, 74).Child("AllItems").Sized(Wide, High);
        Ui.Tray(tray, Palette.Violet);
        (HairsalonCategory Step, string Icon)[] steps =
        [
            (HairsalonCategory.Scissors, "scissors"), (HairsalonCategory.Shampoo, "shampoo"), (HairsalonCategory.Shower, "shower"),
            (HairsalonCategory.Direr, "dryer"), (HairsalonCategory.Curler, "curler"),
        ];
        var slots = steps.ToDictionary(step => step.Step, step => Slot(tray, step.Icon, ((int)step.Step - 3) * Pitch));
        Add<HairSalonScissorsView>(slots, HairsalonCategory.Scissors, "scissors", new(0, 50), salon, tool => tool.tips = marks);
        Add<HairSalonShampooView>(slots, HairsalonCategory.Shampoo, "shampoo", new(20, 45), salon, tool => (tool.m_WaterControl, tool.dragRoatationZ) = (water, 30));
        Add<HairSalonShowerView>(slots, HairsalonCategory.Shower, "shower", new(-10, -10), salon, tool =>
            (tool.m_WaterControl, tool.moveTarget) = (water, Stream(tool.Object, SalonPictures.Rain, new(-12, -70), new(90, 100), new(0, -18))));
        Add<HairSalonDirerView>(slots, HairsalonCategory.Direr, "dryer", new(-40, 10), salon, tool =>
            (tool.m_WaterControl, tool.moveTarget) = (water, Stream(tool.Object, SalonPictures.Wind, new(-115, 12), new(110, 70), new(-22, 0))));
        foreach (var (x, color) in new[] { (-172, Palette.White), (-66, Palette.Yellow.Tint(0.2f)), (40, Palette.Sky.Tint(0.3f)) })
            Add<HairSalonCurlerView>(slots, HairsalonCategory.Curler, "curler", default, salon, tool =>
            {
                tool.Finale = finale;
                tool.Object.Sized(98, 98).At(x, 34);
                tool.Object.Get<Picture>()!.Color = color.ToColor();
            });
        return tray.Add<HairSalonAllItemView>(view => (view.m_RoleControl, view.Chair, view.m_CategoryDict) = (salon, chair, slots));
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

    static void Add<T>(Dictionary<HairsalonCategory, (SceneObject Tools, SceneObject Tick)> slots, HairsalonCategory step, string icon,
        Vector2 tip, HairSalonRoleControl salon, Action<T> set) where T : HairSalonBaseItem, new()
    {
        var tool = slots[step].Tools.Child(typeof(T).Name).Sized(Large, Large).At(0, 34);
        tool.Add<Picture>(picture => picture.Sprite = Sprites.Icon(icon, shadow: true));
        var trigger = tool.Child("Trigger").Sized(2, 2).At(tip.X, tip.Y).Transform;
        tool.Add<T>(item =>
        {
            (item.Trigger, item.Salon, item.m_EnableBackAnimation) = (trigger, salon, true);
            set(item);
        });
    }

    /// <summary>What comes out of a tool, always on the move.</summary>
    static SceneObject Stream(SceneObject tool, Sprite sprite, Vector2 at, Vector2 size, Vector2 way)
    {
        var stream = Ui.Picture(tool, "Stream", sprite, size.X, size.Y).At(at.X, at.Y).Object;
        stream.Transform.SiblingIndex = 0;
        Tween.MoveArea(stream, stream.Area.Position + new Vector3(way, 0), 0.16f).Repeat(-1);
        stream.ActiveSelf = false;
        return stream;
    }

    /// <summary>Rings round the tufts that want to be cut.</summary>
    static SceneObject[] Marks(SceneObject sheet) => [.. HairSalonScissorsView.Locks.Select((field, i) =>
    {
        var mark = Ui.Picture(sheet, $"Tip{i + 1}", Sprites.Ring, 66, 66).Object;
        mark.Add<SeenThere>(it => it.Place = () => field.Middle);
        Tween.Scale(mark, new(1.2f), 0.6f).With(Ease.InOutSine).Repeat(-1, backAndForth: true);
        return mark;
    })];
}

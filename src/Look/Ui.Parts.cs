/*
 * Builds the ready-made parts of the screens out of objects, pictures and labels. A typical method
 * makes a named child, sizes it, lays its pictures and words on it, and adds the component with
 * the logic last, since that one is given references to the rest. Pictures that are mere
 * decoration refuse touches, so that these reach what lies below. Many methods return the
 * component to work with, not the object, which can still be had through its Object. The order in
 * which children are made matters where they overlap.
 */
using SkiaSharp;
using SnowTown.Look.Painting;
using SnowTown.Look.Parts;

namespace SnowTown.Look;

public static partial class Ui
{
    /// <summary>Progress from 0 to 1, with room for words on it; an icon may hang over its left end.</summary>
    public static Bar Bar(SceneObject parent, string name, SKColor color, float width = 360, float height = 34,
        string? icon = null)
    {
        // The track is the bar's own picture, and the filling lies 4 inside it on all sides.
        // MovingEnd is half the filling's height, 13 for a bar of 34, so it has to change together
        // with that margin.
        var bar = parent.Child(name).Sized(width, height);
        bar.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (Sprites.Track(color), false));
        var filling = Picture(bar, "Filling", Sprites.Filling(color), width - 8, height - 8).Filling(4, 4, 4, 4);
        (filling.Fill, filling.MovingEnd) = (Fill.Horizontal, height / 2 - 4);
        var words = Body with
        {
            Size = height * 0.76f,
            Bold = true,
            Outline = height * 0.07f,
            OutlineColor = Palette.Plum.Fade(0.75f).ToColor()
        };
        var label = Text(bar, "Text", "", words).Filling(height, 0, height * 0.5f, 1);
        // The icon's middle sits only 4 inside the left edge, so nearly half of it hangs out: at a
        // height of 34 it is about 80 wide. Without an icon the Bar gets null.
        var hanging = icon == null ? null : Icon(bar, "Icon", icon, height * 2.35f).At(Corner.Left, 4, 3);
        return bar.Add<Bar>(b => (b.Filling, b.Label, b.Icon) = (filling, label, hanging));
    }

    /// <summary>A number with its icon: coins, hearts, metres.</summary>
    public static Counter Counter(SceneObject parent, string name, string icon, float width = 180)
    {
        // The icon is 70 wide with its middle 18 from the left edge, so it reaches to 53; the left
        // margin of 56 keeps the number clear of it. It is also taller than the pill, which has
        // 52.
        var counter = Pill(parent, name, width);
        var label = Write(counter, "0", Heading with { Size = 32 }, Palette.White, new(56, 2, 16, 4));
        var hanging = Icon(counter, "Icon", icon, 70).At(Corner.Left, 18, 1);
        return counter.Add<Counter>(c => (c.Label, c.Icon) = (label, hanging));
    }

    /// <summary>What numbers with an icon stand on.</summary>
    public static SceneObject Pill(SceneObject parent, string name, float width)
    {
        var pill = parent.Child(name).Sized(width, 52);
        pill.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (Sprites.Pill(Palette.Violet), false));
        return pill;
    }

    /// <summary>Stars to win, or hearts to lose; <c>Won</c> says how many shine.</summary>
    public static StarRow Stars(SceneObject parent, string name, int count, float size = 84, string icon = "star")
    {
        // Each place is 1.08 times the size, which leaves a small gap between neighbours. The
        // stars start as ghosts, in line with a Won of 0, so setting Won only has to touch those
        // that change.
        var row = parent.Child(name).Sized(count * size * 1.08f, size * 1.2f);
        return row.Add<StarRow>(stars =>
        {
            stars.Icon = icon;
            for (var i = 0; i < count; i++)
            {
                var middle = (count - 1) / 2f;
                // Stars stand in an arch, other icons in a flat line. Five stars get 0, 0.5, 1,
                // 0.5 and 0, and at size 84 the middle one rises by about 12. Math.Max prevents a
                // division by zero for a single star.
                var arch = icon == "star" ? 1 - MathF.Abs(i - middle) / Math.Max(1, middle) : 0;
                stars.Stars.Add(Picture(row, $"Star{i}", Sprites.Ghost(icon), size, size)
                    .At((i - middle) * size * 1.08f, arch * size * 0.14f));
            }
        });
    }

    /// <summary>A red dot in the upper right corner: something new is here.</summary>
    public static Label Badge(SceneObject parent, string name = "Badge", string text = "!")
    {
        // The middle lies 6 inside the corner, so a dot of 38 sticks out by 13 on both sides.
        var badge = parent.Child(name).Sized(38, 38).At(Corner.TopRight, 6, 6);
        badge.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (Sprites.Dot(Palette.Red), false));
        return Write(badge, text, Heading with { Size = 24 }, Palette.White, new(4, 2, 4, 4));
    }

    /// <summary>Done: a white tick on green.</summary>
    public static Picture Tick(SceneObject parent, string name = "Tick", float radius = 22) =>
        Picture(parent, name, Sprites.Tick, radius * 2, radius * 2);

    public static Tabs Tabs(SceneObject parent, string name, SKColor color, params string[] icons)
    {
        // Leaves 8 free at either end of the row. The type is written as Parts.Tabs because plain
        // Tabs means this method here.
        var row = parent.Child(name).Sized(icons.Length * Parts.Tabs.Pitch + 16, Parts.Tabs.Height + 20);
        var tabs = row.Add<Tabs>(t => t.Color = color);
        for (var i = 0; i < icons.Length; i++)
        {
            // A copy for each tab: the handler below runs long after the loop, and all handlers
            // would otherwise share i, which by then equals icons.Length.
            var number = i;
            var tab = row.Child($"Tab{i}");
            // With the pivot at the foot, a tab that gets higher when chosen grows upwards and
            // stays on the shelf.
            tab.Area.Pivot = new(0.5f, 0);
            tab.Area.Place(Vector2.Zero, new(8 + (i + 0.5f) * Parts.Tabs.Pitch, 12), new(Parts.Tabs.Width, Parts.Tabs.Height));
            tab.Add<Picture>();
            Icon(tab, "Icon", icons[i], 60).At(0, 2);
            tab.Add<Button>().Clicked += () => tabs.Chosen = number;
            tabs.All.Add(tab);
        }
        // Made after the tabs so that it covers their feet: they start at 12, while the shelf
        // reaches from -3 to 19.
        var shelf = Picture(row, "Shelf", Sprites.Shelf(color), row.Area.Size.X, 22).At(Corner.Bottom, 0, 8);
        // Anchored to both lower corners with no extra width, the shelf follows the row if that is
        // resized.
        shelf.Object.Area.AnchorMin = new(0, 0);
        shelf.Object.Area.AnchorMax = new(1, 0);
        shelf.Object.Area.SizeDelta = new(0, 22);
        // Has to wait until all tabs are in the list: this change from -1 to 0 gives them their
        // sprites and sizes. Nobody can listen to Changed yet, so no event reaches the caller.
        tabs.Chosen = 0;
        return tabs;
    }

    const float SoftEdge = 30;   // of lists

    /// <summary>A list that scrolls; what is added below its <see cref="Items"/> falls into place.</summary>
    public static ScrollView List(SceneObject parent, string name, Vector2 size, Vector2 cell, bool horizontal = false,
        float spacing = 12)
    {
        var view = parent.Child(name).Sized(size.X, size.Y);
        // Shows nothing, but gives the view a surface to touch between its items, as TakesTouches
        // isn't switched off.
        view.Add<Picture>(p => p.Color = Color.Clear);
        var content = view.Child("Content");
        // The same point serves as pivot and anchor, left middle or top middle, so the content
        // grows to the right or downwards and its beginning stays put.
        content.Area.Pivot = horizontal ? new(0, 0.5f) : new(0.5f, 1);
        content.Area.Place(content.Area.Pivot, default, size);
        // Only the count across the scrolling direction is fixed, by what fits into the view; the
        // other is 0. FitContent then sizes the content along the scrolling direction.
        content.Add<GridLayout>(grid =>
        {
            (grid.CellSize, grid.Spacing, grid.Margins, grid.Align) = (cell, new(spacing), new(spacing), new(0.5f, 1));
            (grid.Rows, grid.Columns) = horizontal ? (Lines(size.Y, cell.Y, spacing), 0) : (0, Lines(size.X, cell.X, spacing));
        });
        content.Add<FitContent>(fit => (fit.Horizontal, fit.Vertical) = (horizontal, !horizontal));
        return view.Add<ScrollView>(s =>
            (s.Content, s.Horizontal, s.Vertical, s.SoftEdge) = (content.Area, horizontal, !horizontal, SoftEdge));
    }

    /// <summary>The object below which the items of a list stand.</summary>
    public static SceneObject Items(ScrollView list) => list.Content!.Object;

    /// <summary>
    /// Counts a space before, between and after the cells. A room of 420 with cells of 100 and
    /// spacing 12 gives 408 / 112, so 3 lines, which take 348. At least one line remains, even if a
    /// cell is larger than the room.
    /// </summary>
    static int Lines(float room, float cell, float spacing) => Math.Max(1, (int)((room - spacing) / (cell + spacing)));

    /// <summary>On or off.</summary>
    public static Toggle Switch(SceneObject parent, string name, bool on = false)
    {
        var box = parent.Child(name).Sized(104, 54);
        box.Add<Picture>(p => p.Sprite = Sprites.Track(Palette.Stone));
        // The size of 1 is only a start, as Filling stretches the picture to the box at once.
        // SwitchMotion shows it by its opacity, over the stone-coloured track.
        var green = Picture(box, "On", Sprites.Filling(Palette.Leaf), 1, 1).Filling(3, 3, 3, 3);
        var knob = box.Child("Knob").Sized(50, 54);
        knob.Add<Picture>(p => (p.Sprite, p.TakesTouches) = (Sprites.Knob, false));
        var toggle = box.Add<Toggle>(t => t.On = on);
        // A Reach of 26 to either side takes the knob of 50 to 51 from the middle, just inside the
        // box's half width of 52.
        box.Add<SwitchMotion>(m => (m.Toggle, m.Knob, m.OnTrack, m.Reach) = (toggle, knob, green, 26));
        return toggle;
    }

    public static Slider Slider(SceneObject parent, string name, SKColor color, float width = 340)
    {
        var box = parent.Child(name).Sized(width, 34);
        box.Add<Picture>(p => p.Sprite = Sprites.Track(color));
        var filling = Picture(box, "Filling", Sprites.Filling(color), 1, 1).Filling(4, 4, 4, 4);
        (filling.Fill, filling.MovingEnd) = (Fill.Horizontal, 13);
        // Larger than the track of 34, and it takes touches so that it can be grabbed where it
        // stands out.
        var knob = Picture(box, "Knob", Sprites.Knob, 54, 58, takesTouches: true);
        return box.Add<Slider>(s => (s.Bar, s.Handle) = (filling, knob.Object.Area));
    }

    /// <summary>A line to write in.</summary>
    public static InputField Input(SceneObject parent, string name, float width = 420)
    {
        var box = parent.Child(name).Sized(width, 70);
        box.Add<Picture>(p => p.Sprite = Sprites.Paper);
        // Wrap is off so that long input stays on one line.
        var label = Write(box, "", Heading with { Size = 36, Wrap = false }, margins: new(24, 6, 24, 8));
        var cursor = Picture(box, "Cursor", null, 4, 38);
        cursor.Color = Palette.Rose.ToColor();
        return box.Add<InputField>(i => (i.Label, i.Cursor) = (label, cursor.Object));
    }

    /// <summary>The choice wheel at the right edge of the picture. Its things are made below its <c>scaleParent</c>.</summary>
    public static ChoiceWheel Wheel(SceneObject parent, string name, SKColor color)
    {
        // Half the disc's width inwards from the right edge, so the disc ends flush with the
        // parent.
        var wheel = parent.Child(name).Sized(ChoiceWheel.DiscWidth, 768).At(Corner.Right, ChoiceWheel.DiscWidth / 2, 0);
        wheel.Add<Picture>(p => p.Sprite = Sprites.WheelDisc(color));
        var items = wheel.Child("Items").At(Corner.Right, -ChoiceWheel.Beyond, ChoiceWheel.Above);
        var up = RoundButton(wheel, "UpArrow", "up", color, 26).At(Corner.TopRight, 152, 40);
        var down = RoundButton(wheel, "DownArrow", "down", color, 26).At(Corner.TopRight, 179, 622);
        return wheel.Add<ChoiceWheel>(w => (w.scaleParent, w.UpArrow, w.DownArrow, w.Color) = (items, up, down, color));
    }

    /// <summary>Dresses an object as a thing on the wheel: a dish with a picture, and a tick for what is worn.</summary>
    public static (Picture Icon, Picture Tick) WheelItem(SceneObject item)
    {
        item.Sized(176, 176);
        item.Add<Picture>();
        // The icon has no sprite yet; the caller sets it through the returned pair. The tick sits
        // at the lower left and reaches to -87, still within the half width of 88.
        return (Picture(item, "Icon", null, 130, 130), Tick(item, "Select", 25).At(-62, -60));
    }

    /// <summary>A white glove whose fingertip shows what to do. Call <c>Press</c> or <c>Drag</c>.</summary>
    public static Hand Hand(SceneObject parent, string name = "Hand")
    {
        var hand = parent.Child(name).Sized(10, 10);
        var ring = Picture(hand, "Ring", Sprites.Ring, 110, 110);
        var glove = Picture(hand, "Glove", Sprites.Glove, 106, 106);
        // This point of the glove, not its middle, comes to lie on the hand's own place once
        // Position is cleared. Moving the hand to a target thus points at it, and the pair must
        // change if the glove is painted differently.
        glove.Object.Area.Pivot = new(0.37f, 0.92f);
        glove.Object.Area.Position = default;
        return hand.Add<Hand>(h => (h.Glove, h.Ring) = (glove, ring));
    }

    /// <summary>Turning beams of light behind a star or a winner.</summary>
    public static Picture Rays(SceneObject parent, string name, SKColor color, float size = 900)
    {
        var rays = Picture(parent, name, Sprites.Rays(color), size, size);
        // At the default of 12 degrees a second, one full turn takes 30 seconds.
        rays.Object.Add<Turning>();
        return rays;
    }

    /// <summary>Rings of light around the one thing to press.</summary>
    public static Beckoning Beckon(SceneObject button)
    {
        var rings = new Picture[2];
        for (var i = 0; i < rings.Length; i++)
        {
            rings[i] = Picture(button, $"Beckon{i}", Sprites.Halo, 1, 1).Filling();
            // Moves the ring behind the button's other children, so the light doesn't cover its
            // face. The rings are stretched to the button's size, from which Beckoning scales
            // them; with two, they follow each other by half a round, 0.7 seconds.
            rings[i].Transform.SiblingIndex = 0;
        }
        return button.Add<Beckoning>(b => b.Rings = rings);
    }

    /// <summary>The game's name, with fresh snow on every letter.</summary>
    public static FallingTitle Logo(SceneObject parent, string name, string text, float size = 130)
    {
        const float foot = 0.25f;   // a letter stands on it when it lands
        var height = size * 1.5f;
        var middle = TitlePainter.Width(text, size) / 2;
        return parent.Child(name).Sized(middle * 2, height).Add<FallingTitle>(title =>
        {
            for (var i = 0; i < text.Length; i++)
            {
                // A space gets no letter, but its width still counts in the measured text before
                // the next one.
                if (text[i] == ' ')
                    continue;
                var letter = Picture(title.Object, $"{text[i]}", Sprites.SnowyTitle($"{text[i]}", size, out var width), width,
                    height).Object;
                letter.Area.Pivot = new(0.5f, foot);
                // The width up to and including this letter, less half the letter, is its middle
                // from the left; less the middle of the title, it counts from the centre. If two
                // letters measure 80 and 70, they stand at -35 and 40. The height makes up for the
                // low pivot: at size 130 it is -48.75, which centres the letter's picture in the
                // row.
                letter.At(TitlePainter.Width(text[..(i + 1)], size) - width / 2 - middle, (foot - 0.5f) * height);
                title.Letters.Add(letter);
            }
        });
    }
}

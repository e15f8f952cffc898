/*
 * Builds a column of round buttons, one for each icon, and keeps one of them chosen. A click sets
 * Chosen, which restyles every dish through Show and then raises Changed. Color is only read while
 * Show runs, so set it before Fill.
 */
using SkiaSharp;

namespace SnowTown.Look.Parts;

/// <summary>A standing column of small dishes; the chosen one is larger and golden.</summary>
public sealed class ChoiceColumn : SceneComponent
{
    const float Pitch = 84, Length = 470, Small = 33, Large = 40;

    int _chosen = -1;

    public SKColor Color { get; set; }
    public List<(Button Button, Picture Dish, Picture Icon)> All { get; } = [];
    public event Action<int>? Changed;

    public int Chosen
    {
        get => _chosen;
        set
        {
            if (value == _chosen)
                return;
            _chosen = value;
            for (var i = 0; i < All.Count; i++)
                Show(i);
            Changed?.Invoke(value);
        }
    }

    public void Fill(IReadOnlyList<Sprite> icons, int chosen = 0)
    {
        foreach (var (button, _, _) in All)
            button.Object.Destroy();
        All.Clear();
        for (var i = 0; i < icons.Count; i++)
        {
            // Each click handler needs its own copy: the loop variable is shared and would have
            // moved past the last icon.
            var number = i;
            var choice = Object.Child($"Category{i}").Sized(2 * Large, 2 * Large);
            var dish = choice.Add<Picture>();
            var icon = Ui.Picture(choice, "Icon", icons[i], 50, 50);
            var button = choice.Add<Button>();
            button.Clicked += () => Chosen = number;
            All.Add((button, dish, icon));
            // Centred on the object: three icons lie at 84, 0 and -84. From six on they move
            // closer to stay within Length, six being about 78 apart.
            choice.At(0, ((icons.Count - 1) / 2f - i) * Math.Min(Pitch, Length / icons.Count));
        }
        // No valid number equals -1, so the setter runs in full and raises Changed even if the
        // same number was chosen before.
        _chosen = -1;
        Chosen = chosen;
    }

    void Show(int number)
    {
        var (button, dish, icon) = All[number];
        var isChosen = number == _chosen;
        var radius = (isChosen ? Large : Small) * (All.Count > 5 ? 0.86f : 1);
        dish.Sprite = Sprites.Dish(isChosen ? Color : Color.Shade(0.08f), isChosen);
        button.Object.Sized(2 * radius, 2 * radius);
        icon.Sized(radius * 1.45f, radius * 1.45f);
        if (isChosen)
            button.Object.Bump();
    }
}

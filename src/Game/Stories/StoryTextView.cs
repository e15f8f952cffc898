namespace SnowTown.Stories;

/// <summary>On the words of a speech box: they and their paper are as high as their lines.</summary>
public sealed class StoryTextView : SceneComponent
{
    const float LineHeight = 41, Border = 82;   // units

    Label text = null!;
    float height;   // of one line

    protected override void OnWake()
    {
        text = Object.Get<Label>()!;
        text.Text = "";
        height = text.PreferredSize.Y;
    }

    protected override void OnFrame()
    {
        if (text.Text == "")
            return;
        var lines = MathF.Round(text.PreferredSize.Y / height);
        SetHeight(Object.Area, LineHeight * lines);
        SetHeight(Transform.Parent!.Object.Area, LineHeight * lines + Border);
    }

    static void SetHeight(Area area, float height)
    {
        if (area.Size.Y != height)
            area.SetSize(area.Size.X, height);
    }
}

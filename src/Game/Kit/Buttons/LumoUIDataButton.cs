namespace SnowTown.Kit.Buttons;

/// <summary>A button that stands for something, such as one entry of a list.</summary>
public class LumoUIDataButton<Data, Button> : LumoUINormalButton where Button : LumoUIDataButton<Data, Button>
{
    public Data? ButtonData { get; set; }
    public Action<Button>? OnClickAction { get; set; }

    protected override void OnClick()
    {
        base.OnClick();
        OnClickAction?.Invoke((Button)this);
    }
}

namespace SnowTown.Look.Parts;

/// <summary>Stars or hearts in a row; won ones drop into place one after the other, lost ones fade to their shape.</summary>
public sealed class StarRow : SceneComponent
{
    const float Pause = 0.28f;

    int _won;

    public string Icon { get; set; } = "star";
    public List<Picture> Stars { get; } = [];

    public int Won
    {
        get => _won;
        set
        {
            for (var i = 0; i < Stars.Count; i++)
            {
                if (i < value == i < _won)
                    continue;
                Stars[i].Sprite = i < value ? Sprites.Icon(Icon, shadow: true) : Sprites.Ghost(Icon);
                if (i < value)
                    Stars[i].Object.DropIn((i - _won) * Pause);
                else
                    Stars[i].Object.Bump();
            }
            _won = value;
        }
    }
}

namespace SnowTown.Look.Parts;

/// <summary>Some stars in a row; won ones drop into place one after the other.</summary>
public sealed class StarRow : SceneComponent
{
    const float Pause = 0.28f;

    int _won;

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
                Stars[i].Sprite = i < value ? Sprites.Icon("star", shadow: true) : Sprites.Ghost("star");
                if (i < value)
                    Stars[i].Object.DropIn((i - Math.Max(0, _won)) * Pause);
            }
            _won = value;
        }
    }
}

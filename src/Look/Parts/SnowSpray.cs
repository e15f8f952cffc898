namespace SnowTown.Look.Parts;

/// <summary>Snow that flies up behind somebody who slides over the screen.</summary>
public sealed class SnowSpray : SceneComponent
{
    const float Apart = 0.045f, FlakeSeconds = 0.55f;
    static readonly Vector2 Way = new(-75, 38);

    readonly Chance _chance = new(1);
    float _until;

    protected override void OnFrame()
    {
        _until -= Clock.RealDelta;
        if (_until > 0)
            return;
        _until = Apart;
        var way = Way * new Vector2(_chance.Next(0.5f, 1.2f), _chance.Next(0.1f, 1.3f));
        Throw(Transform.Parent!.Object, Object.Area.Position + new Vector3(-24, -26, 0), new(way, 0), _chance.Next(8f, 20f));
    }

    /// <summary>One flake that fades on its way. It begins so far from the parent's middle.</summary>
    public static void Throw(SceneObject parent, Vector3 from, Vector3 by, float size)
    {
        var flake = Ui.Picture(parent, "Flake", Sprites.Flake, size, size).At(from.X, from.Y).Object;
        Tween.MoveArea(flake, from + by, FlakeSeconds).With(Ease.OutCubic).Unscaled();
        Tween.Fade(flake, 0, FlakeSeconds).With(Ease.InQuad).Unscaled().Then(flake.Destroy);
    }
}

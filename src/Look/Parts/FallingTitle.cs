namespace SnowTown.Look.Parts;

/// <summary>
/// The game's name. Its letters can fall into their places one after the other; then the snow on them flies up.
/// </summary>
public sealed class FallingTitle : SceneComponent
{
    public const float FallSeconds = 0.34f;

    const float Apart = 0.07f;         // seconds between two letters
    const float Height = 560;          // high enough to be out of the picture
    const int FlakesEach = 5;

    static readonly Vector3 Flat = new(1.14f, 0.76f, 1), Long = new(0.95f, 1.08f, 1);

    public List<SceneObject> Letters { get; } = [];

    /// <summary>Out of sight, until they fall.</summary>
    public void Lift()
    {
        foreach (var letter in Letters)
            letter.Area.Position += new Vector3(0, Height, 0);
    }

    public void Fall()
    {
        for (var i = 0; i < Letters.Count; i++)
        {
            var letter = Letters[i];
            Tween.MoveArea(letter, letter.Area.Position - new Vector3(0, Height, 0), FallSeconds)
                .After(i * Apart).With(Ease.InQuad).Then(() => Land(letter));
        }
    }

    void Land(SceneObject letter)
    {
        Tween.Scale(letter, Flat, 0.06f).Then(() =>
            Tween.Scale(letter, Long, 0.1f).Then(() =>
                Tween.Scale(letter, Vector3.One, 0.14f).With(Ease.InOutSine)));
        var chance = new Chance(Letters.IndexOf(letter));
        var (top, width) = (letter.Area.Position + new Vector3(0, letter.Area.Size.Y * 0.42f, 0), letter.Area.Size.X);
        for (var i = 0; i < FlakesEach; i++)
        {
            var aside = new Vector3(chance.Next(-0.7f, 0.7f) * width, 0, 0);
            SnowSpray.Throw(Object, top + aside * 0.4f, aside with { Y = chance.Next(15f, 70f) }, chance.Next(12f, 26f));
        }
    }
}

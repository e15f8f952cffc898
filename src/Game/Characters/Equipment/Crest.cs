using SnowTown.Characters.Roles;
using SnowTown.Kit.Sounds;

namespace SnowTown.Characters.Equipment;

/// <summary>What grows on her helmet: ears, a horn, antlers. It is soft, and can be pressed into the helmet.</summary>
public sealed class Crest
{
    const float PopSeconds = 0.2f, Between = 0.13f, Beyond = -25;   // percent
    const string PopSound = "sound_effect/crest_pop";

    readonly SkinnedRenderer _helmet;
    readonly int[] _sides;   // blend shapes of her left and her right half

    Crest(SkinnedRenderer helmet, int[] sides) => (_helmet, _sides) = (helmet, sides);

    /// <summary>Null without a helmet, and for one that is plain.</summary>
    public static Crest? On(LumoRoleEntity girl)
    {
        foreach (var worn in girl.Dress.GetDressItemsByCategory("helmet"))
            foreach (var renderer in worn.ItemRenderers)
                if (ShapesOf(renderer) is { Length: > 0 } sides)
                    return new(renderer, sides);
        return null;
    }

    static int[] ShapesOf(SkinnedRenderer renderer) =>
        [.. (renderer.Mesh?.Shapes ?? []).Index().Where(shape => shape.Item.Name.StartsWith("crest"))
            .Select(shape => shape.Index)];

    /// <param name="share">0: as high as it grows, 1: gone.</param>
    public void Press(float share)
    {
        foreach (var side in _sides)
            _helmet.SetShape(side, share * 100);
    }

    /// <summary>
    /// Plop, plop: first one side, then the other, each a little too far and back. Also when it is broken off, all is out.
    /// </summary>
    public IEnumerator PopOut()
    {
        Press(1);
        try
        {
            foreach (var side in _sides)
            {
                yield return Wait.Seconds(Between);
                Pop(side);
            }
            yield return Wait.Seconds(2 * PopSeconds);
        }
        finally
        {
            Press(0);
        }
    }

    void Pop(int side)
    {
        LumoAudio.PlaySound(PopSound);
        Tween.Value(_helmet.Object, 100, Beyond, PopSeconds, weight => _helmet.SetShape(side, weight)).With(Ease.OutQuad)
            .Then(() => Tween.Value(_helmet.Object, Beyond, 0, PopSeconds, weight => _helmet.SetShape(side, weight))
            .With(Ease.InOutSine));
    }
}

namespace SnowTown.Restaurant.Eating;

/// <summary>When she takes and eats each mouthful: the clips of dishes go with hers.</summary>
/// <param name="First">She dips into the dish.</param>
/// <param name="Every">Until the next one.</param>
/// <param name="ToMouth">From the dish to her mouth.</param>
readonly record struct Bites(int Count, float First, float Every, float ToMouth)
{
    const float ChewAfter = 0.35f, ChewAgain = 0.3f, Settles = 0.25f, BitesOff = 0.15f;

    public float Dips(int bite) => First + bite * Every;
    public float Eats(int bite) => Dips(bite) + ToMouth;

    /// <summary>From one value to another, a step for each mouthful.</summary>
    public Curve Less(float from, float to)
    {
        List<Curve.Key> keys = [new(0, from)];
        var one = (to - from) / Count;
        for (var i = 0; i < Count; i++)
            keys.AddRange([new(Dips(i), from + i * one), new(Dips(i) + Settles, from + (i + 1) * one)]);
        return new([.. keys]);
    }

    /// <summary>1 as long as she has bitten off so much.</summary>
    public Curve Shown(int bites)
    {
        var from = bites == 0 ? -1 : Dips(bites - 1) + BitesOff;
        var to = bites == Count ? float.MaxValue : Dips(bites) + BitesOff;
        return new(new Curve.Key(from, 0), new Curve.Key(from + 0.01f, 1), new Curve.Key(to, 1), new Curve.Key(to + 0.01f, 0));
    }

    /// <summary>What is heard and done, by name: <see cref="EatenDish"/> knows what it means.</summary>
    public void Tell(AnimationClip clip, string dip, string eat)
    {
        for (var i = 0; i < Count; i++)
        {
            clip.At(Dips(i), dip).At(Eats(i), eat).At(Eats(i) + ChewAfter, EatenDish.Chews)
                .At(Eats(i) + ChewAfter + ChewAgain, EatenDish.Chews);
            if (i % 2 == 0)
                clip.At(Eats(i) + ChewAfter + 2 * ChewAgain, i == 0 ? EatenDish.Yum : EatenDish.Enjoys);
        }
    }
}

namespace SnowTown.Restaurant.Banana;

/// <summary>
/// How a banana is peeled, laid on the board and sliced. The finger has begun each stroke; the clip takes over from there.
/// </summary>
static class BananaClips
{
    public const int Peels = 4, Cuts = 6;

    /// <summary>How far the finger alone bends a strip, and lowers the knife.</summary>
    public const float ByFinger = 0.3f;

    /// <summary>Above the board, until the finger leads it down.</summary>
    public const float KnifeWaits = 26;

    const float PeelSeconds = 0.45f, BoardSeconds = 1.6f, CutSeconds = 0.7f;   // the last two at double speed
    const float FirstStripLooksAtUs = 190, Quarter = 90;
    const float SliceWidth = 8.4f, Board = 5;

    /// <summary>How the banana stands when so many strips are off: the next one is before us.</summary>
    public static float Turned(int peels) => FirstStripLooksAtUs + peels * Quarter;

    public static void AddPeeling(ClipPlayer player, string name)
    {
        for (var i = 0; i < Peels; i++)
            player.Clips[$"{name}{i + 1:D2}"] = new AnimationClip($"{name}{i + 1:D2}", PeelSeconds)
                .Track($"Peel{i + 1}", Property.PositionX, Curve.Lines(PeelSeconds, ByFinger, 0.62f, 0.9f, 1, 0.96f, 1))
                .Track("", Property.AngleY, new Curve(new Curve.Key(PeelSeconds * 0.4f, Turned(i)),
                    new Curve.Key(PeelSeconds, Turned(i + 1))));
    }

    /// <summary>It tips over and comes down on the board, which pops in below it.</summary>
    public static AnimationClip OntoBoard(Vector3 from, Vector3 to, float size)
    {
        Curve Way(float a, float b) => Curve.Smooth(a, b, BoardSeconds / 2);   // ahead of the camera, which flies over it
        var grows = new Curve(new Curve.Key(BoardSeconds * 0.3f, 0), new Curve.Key(BoardSeconds * 0.75f, size));
        return new AnimationClip("slice_banana_part+A05", BoardSeconds)
            .Track("Flesh", Property.PositionX, Way(from.X, to.X)).Track("Flesh", Property.PositionZ, Way(from.Z, to.Z))
            .Track("Flesh", Property.PositionY,
                new Curve(new Curve.Key(0, from.Y), new Curve.Key(BoardSeconds * 0.2f, from.Y + 18),
                new Curve.Key(BoardSeconds * 0.5f, to.Y + 8), new Curve.Key(BoardSeconds * 0.7f, to.Y)))
            .Track("Flesh", Property.AngleZ, Way(0, -90))
            .Track("BananaBoard", Property.ScaleX, grows).Track("BananaBoard", Property.ScaleY, grows)
            .Track("BananaBoard", Property.ScaleZ, grows);
    }

    /// <summary>The slice at the end leans against the last one, and the knife goes on to the next.</summary>
    public static void AddSlicing(ClipPlayer player, Transform board)
    {
        for (var i = 0; i < Cuts; i++)
        {
            var (name, slice) = ($"slice_banana_part+B{i + 1:D2}", board.Find($"Slice{Cuts + 1 - i}")!);
            var at = slice.LocalPosition;
            var clip = player.Clips[name] = new AnimationClip(name, CutSeconds);
            clip.Track(slice.Object.Name, Property.PositionX, Falls(at.X, at.X + 11))
                .Track(slice.Object.Name, Property.AngleZ, Falls(0, -62))
                .Track(slice.Object.Name, Property.PositionY, Falls(at.Y, Board + (at.Y - Board) * 0.62f))
                .Track("Knife", Property.PositionY,
                    new Curve(new Curve.Key(0, KnifeWaits * (1 - ByFinger)), new Curve.Key(CutSeconds * 0.22f, Board),
                    new Curve.Key(CutSeconds, KnifeWaits)))
                .Track("Knife", Property.PositionX,
                    new Curve(new Curve.Key(CutSeconds * 0.5f, CutAt(i)), new Curve.Key(CutSeconds, CutAt(i + 1))));
        }
    }

    static Curve Falls(float from, float to) =>
        new(new Curve.Key(CutSeconds * 0.2f, from), new Curve.Key(CutSeconds * 0.85f, to));

    /// <summary>Between the last slices that still stand.</summary>
    public static float CutAt(int cuts) => (Cuts / 2f - 0.5f - cuts) * SliceWidth;
}

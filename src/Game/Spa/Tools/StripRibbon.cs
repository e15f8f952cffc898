/*
 * Draws the nose strip as a grid mesh that is bent anew each late frame, since her face and the
 * finger both move. Pull and ComeOff only store how far it is pulled and how far it has snapped;
 * Bend turns these into the loose share, lays the rest on the skin and stretches the loose part
 * towards the hand. After the snap it hides itself and calls back.
 */
namespace SnowTown.Spa.Tools;

/// <summary>
/// The strip as it lies on her nose: it bends with the skin, and its loose end reaches to the finger that pulls.
/// </summary>
public sealed class StripRibbon : SceneComponent
{
    const int Along = 24, Across = 4;
    const float Length = 0.20f, Height = 0.052f;                  // of the texture: between her eyes
    const float Thick = 0.0018f, Width = 0.024f, Bow = 0.014f;    // metres
    const float Loose = 0.32f, SnapSeconds = 0.14f;               // it resists, then lets go all at once
    const float HandFromCamera = 1.70f;

    readonly Mesh _mesh = new()
    {
        Still = new StillVertex[(Along + 1) * (Across + 1)], Indices = [.. Cells()],
        Bounds = new(new(-2), new(2))
    };
    SpaCharacterControl _girl = null!;
    Vector3 _hand;
    float _pull, _snap, _side = 1;

    public Transform Hand { get; private set; } = null!;
    public bool IsOff { get; private set; }

    public static StripRibbon Add(SpaCharacterControl girl)
    {
        var ribbon = new SceneObject("StripRibbon");
        ribbon.Add<MeshRenderer>();
        return ribbon.Add<StripRibbon>(it => (it._girl, it.Hand) = (girl, ribbon.Child("Hand").Transform));
    }

    protected override void OnStart()
    {
        Object.Get<MeshRenderer>()!.Mesh = _mesh;
        Bend();
    }

    /// <summary>Seen from both sides.</summary>
    static IEnumerable<uint> Cells()
    {
        for (uint y = 0; y < Across; y++)
            for (uint x = 0; x < Along; x++)
            {
                var (a, b, c, d) = (y * (Along + 1) + x, y * (Along + 1) + x + 1, (y + 1) * (Along + 1) + x,
                    (y + 1) * (Along + 1) + x + 1);
                // The same two triangles twice, the second time in reverse order, so that neither
                // side is culled.
                foreach (var corner in new[] { a, c, b, b, c, d, a, b, c, b, d, c })
                    yield return corner;
            }
    }

    /// <param name="finger">On the screen.</param>
    /// <param name="share">Of the way until it comes off.</param>
    /// <param name="aside">The end on this side comes loose first.</param>
    public void Pull(Vector2 finger, float share, float aside)
    {
        // Only the first pull picks the side: the 0.001 below keeps _pull from being 0 again, so
        // the strip cannot flip in the hand.
        if (_pull == 0 && aside != 0)
            _side = MathF.Sign(aside);
        (_pull, _hand) = (MathF.Max(share, 0.001f), Camera.Main!.ToWorld(finger, HandFromCamera));
        Hand.Position = _hand;
    }

    public void ComeOff(Action whenOff)
    {
        // Set at once, not after the snap, so that a release in between does not bring the strip
        // off twice.
        IsOff = true;
        Tween.Value(Object, 0, 1, SnapSeconds, share => _snap = share * share).Then(() =>
        {
            Object.ActiveSelf = false;
            whenOff();
        });
    }

    protected override void OnLateFrame() => Bend();

    void Bend()
    {
        // A full pull frees 0.32 of the strip and the snap frees the rest: 0.66 when _snap is 0.5,
        // and 1 at the end.
        var off = Loose * _pull + (1 - Loose * _pull) * _snap;
        for (var y = 0; y <= Across; y++)
            for (var x = 0; x <= Along; x++)
            {
                var (along, up) = (x / (float)Along, y / (float)Across - 0.5f);
                var grain = x % 4 == 2 && y is 1 or 3 ? 0.84f : 1;
                // With nothing loose, along never exceeds 1 - off, so InTheAir does not divide by
                // 0. At 0.32, columns 0 to 16 lie on the skin and column 24 is at the hand.
                _mesh.Still[y * (Along + 1) + x] = new()
                {
                    Place = along <= 1 - off ? OnSkin(along, up)
                    : InTheAir((along - 1 + off) / off, OnSkin(1 - off, up), up),
                    Normal = PackedNormal.Pack(Vector3.Normalize(new(0.1f, 0.3f, 1))),
                    Color = new((byte)(208 * grain), (byte)(184 * grain), 246, 255), Finish = new(60, 40, 0, 0),
                };
            }
        _mesh.Changed();
    }

    Vector3 OnSkin(float along, float up)
    {
        // _side -1 mirrors the strip about the nose, so that its loose end is on the side of the
        // pull.
        var (place, normal) = _girl.Map[SpaData.Nose + new Vector2((along - 0.5f) * Length * _side, up * Height)];
        return place + normal * Thick;
    }

    /// <summary>
    /// The sine is 0 at both ends, so the bow leaves no gap at the skin or the hand; a full pull
    /// flattens it from 0.014 to 0.0056.
    /// </summary>
    Vector3 InTheAir(float share, Vector3 root, float up) =>
        Vector3.Lerp(root, _hand + new Vector3(0, up * Width, 0), share)
            + new Vector3(0, 0, Bow * MathF.Sin(share * MathF.PI) * (1 - 0.6f * _pull));
}

/*
 * Throws paper once from both sides of its object and lets it flutter down. OnStart creates all
 * pieces, so Count has to be set before; OnFrame then moves them by real time. Pieces that sink
 * below the lower edge are switched off, not destroyed.
 */
namespace SnowTown.Look.Parts;

/// <summary>Paper that is thrown up and flutters down over its object.</summary>
public sealed class Confetti : SceneComponent
{
    const float Gravity = 620, Flutter = 150;   // units a second: how it is pulled, how fast it sinks at last

    struct Piece
    {
        public Picture Picture;
        public Vector2 Place, Speed;
        public float Turn, Phase;
    }

    static readonly SkiaSharp.SKColor[] Colors =
        [Palette.Rose, Palette.Yellow, Palette.Mint, Palette.Sky, Palette.Lilac, Palette.Coral, Palette.White];

    Piece[] _pieces = [];

    public int Count { get; set; } = 90;

    protected override void OnStart()
    {
        var chance = new Chance(Count);
        _pieces = new Piece[Count];
        var rect = Object.Area.Rect;
        for (var i = 0; i < Count; i++)
        {
            var picture = Ui.Picture(Object, "Paper", Sprites.Confetto, 12, i % 3 == 0 ? 12 : 18);
            picture.Color = Colors[i % Colors.Length].ToColor();
            // Even pieces start at the left edge and odd ones at the right; the speed has the
            // opposite sign, so both fly inwards.
            var side = i % 2 == 0 ? -1 : 1;
            _pieces[i] = new Piece
            {
                Picture = picture,
                Place = new(side * rect.Width * 0.5f, rect.Y + rect.Height * 0.15f),
                Speed = new(-side * chance.Next(120, 900), chance.Next(500, 1150)),
                Turn = chance.Next(-400f, 400f),
                Phase = chance.Next(0, MathF.Tau),
            };
        }
    }

    protected override void OnFrame()
    {
        var seconds = Clock.RealDelta;
        var low = Object.Area.Rect.Y - 20;
        // By reference, since Piece is a struct: changes to a copy would be lost.
        foreach (ref var piece in _pieces.AsSpan())
        {
            if (piece.Place.Y < low)
            {
                piece.Picture.Object.ActiveSelf = false;
                continue;
            }
            // A piece thrown up at 620 turns after about a second, then speeds up only until it
            // sinks at 150.
            piece.Speed.Y = Math.Max(piece.Speed.Y - Gravity * seconds, -Flutter);
            piece.Speed.X *= 1 - 1.1f * seconds;
            piece.Place += piece.Speed * seconds;
            piece.Phase += 7 * seconds;
            var transform = piece.Picture.Transform;
            // The sway is added only to what is shown. Added to Place, it would pile up from frame
            // to frame.
            transform.LocalPosition = new(piece.Place + new Vector2(14 * MathF.Sin(piece.Phase * 0.6f), 0), 0);
            // The height passes through zero and turns negative, which looks like paper tumbling
            // over, about once in 0.9 seconds.
            transform.LocalScale = new(1, MathF.Cos(piece.Phase), 1);
            transform.LocalAngles = new(0, 0, piece.Turn * Clock.RealNow * 0.3f);
        }
    }
}

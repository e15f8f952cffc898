using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Colours and stuff of all parts of a figure, as the shader reads them: five rows a part.</summary>
sealed class FigureTable
{
    public const int MostParts = 64;
    const int Rows = 5;

    readonly Vector4[] _rows = new Vector4[MostParts * Rows];
    readonly FigureLook[] _looks = new FigureLook[MostParts];
    GpuBuffer? _buffer;
    bool _changed = true;

    /// <summary>Takes over one renderer's looks from a part number on; true when drawing has to be arranged anew.</summary>
    public bool Put(int firstPart, ReadOnlySpan<FigureLook> looks)
    {
        var known = _looks.AsSpan(firstPart, looks.Length);
        if (MemoryMarshal.AsBytes(looks).SequenceEqual(MemoryMarshal.AsBytes(known)))
            return false;
        var rearranged = false;
        for (var i = 0; i < looks.Length; i++)
        {
            rearranged |= FigureLayout.GroupOf(looks[i]) != FigureLayout.GroupOf(known[i])
                || FigureKind.Of(looks[i]) != FigureKind.Of(known[i]);
            Describe(looks[i], _rows.AsSpan((firstPart + i) * Rows, Rows));
        }
        looks.CopyTo(known);
        _changed = true;
        return rearranged;
    }

    static void Describe(in FigureLook look, Span<Vector4> rows)
    {
        rows[0] = look.Color.ToVector() with { W = (int)look.Surface };
        rows[1] = look.Second.ToVector() with { W = look.Gloss };
        rows[2] = look.Thread.ToVector();
        rows[3] = new((int)look.Pattern, look.PatternSize, (int)look.Weave, look.WeaveSize);
        rows[4] = new(look.Folds, look.Hidden ? 1 : 0, 0, 0);
    }

    public void Bind()
    {
        _buffer ??= new GpuBuffer(BufferTargetARB.UniformBuffer);
        if (_changed)
            _buffer.Fill<Vector4>(_rows);
        _changed = false;
        _buffer.BindBlock(2);
    }
}

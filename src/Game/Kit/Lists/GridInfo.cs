namespace SnowTown.Kit.Lists;

/// <summary>How a list lays out its items.</summary>
/// <param name="padding">Left, right, top, bottom.</param>
public readonly record struct GridInfo(Vector4 padding, Vector2 cellSize, Vector2 spacing);

public static class QWGridExtensions
{
    public static void SetInfo(this GridLayout grid, GridInfo info)
    {
        var (left, right, top, bottom) = (info.padding.X, info.padding.Y, info.padding.Z, info.padding.W);
        (grid.Margins, grid.CellSize, grid.Spacing) = (new(left, top, right, bottom), info.cellSize, info.spacing);
    }
}

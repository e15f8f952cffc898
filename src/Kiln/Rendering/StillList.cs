/*
 * Gathers the mesh renderers of a view or a shadow ball as items, one for each drawn part and
 * material, and draws them instanced. The collecting methods clear the lists, add items, and let
 * Finish sort them, join equal neighbours into runs and upload a row of place and tint for each
 * copy in view. Draw only reads the result, so one collection can serve several passes and queue
 * ranges. Items, runs and rows refer to each other by index and stay valid together until the next
 * collection.
 */
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// The still things that a view shows, sorted so that equal ones lie side by side: each run of one mesh and one material becomes
/// one call. Nothing is allocated once the lists have grown.
/// </summary>
sealed class StillList
{
    readonly record struct Item(MeshRenderer Renderer, Mesh Mesh, int First, int Count, Material Material, int Queue, float Far,
        bool Moves)
    {
        /// <summary>
        /// Only neighbours in the sorted list are compared, so what is tested here must also be
        /// what Order brings together.
        /// </summary>
        public bool DrawsWith(in Item other) =>
            Mesh == other.Mesh && First == other.First && Material == other.Material && Queue == other.Queue
            && Moves == other.Moves;
    }

    /// <summary>
    /// Item is the index of the run's first item, which stands for the whole run when drawing.
    /// </summary>
    readonly record struct Run(int Item, int FirstRow, int Rows, int Queue, float Back);

    static readonly Comparison<Item> Order = (a, b) =>
    {
        if (a.Queue != b.Queue)
            return a.Queue.CompareTo(b.Queue);
        if (a.Queue < SeeThrough && a.Moves != b.Moves)
            return a.Moves.CompareTo(b.Moves);
        // Far ones come first, because blending needs what lies behind to be drawn already. Equal
        // things therefore share a call only if nothing else falls between them.
        if (a.Queue >= SeeThrough)
            return b.Far.CompareTo(a.Far);
        // Materials with the same program order stay together, then each material by its number,
        // which keeps switches few and puts equal meshes side by side.
        if (a.Material != b.Material)
            return a.Material.Programs.Order != b.Material.Programs.Order
                ? a.Material.Programs.Order.CompareTo(b.Material.Programs.Order) : a.Material.Number.CompareTo(b.Material.Number);
        return a.Mesh != b.Mesh ? a.Mesh.Number.CompareTo(b.Mesh.Number) : a.First.CompareTo(b.First);
    };

    /// <summary>
    /// What ends nearest comes first and hides the rest, which then costs nothing; ground and hills come last. See-through runs
    /// stay as their things were sorted.
    /// </summary>
    static readonly Comparison<Run> NearestFirst = (a, b) =>
        a.Queue != b.Queue ? a.Queue.CompareTo(b.Queue)
        : a.Queue < SeeThrough && a.Back != b.Back ? a.Back.CompareTo(b.Back)
        : a.Item.CompareTo(b.Item);

    public const int SeeThrough = 3000;

    readonly List<Item> _items = [];
    readonly List<Run> _runs = [];
    readonly GpuBuffer _buffer = new(BufferTargetARB.ArrayBuffer);
    CopyRow[] _rows = new CopyRow[256];
    int _rowCount;

    /// <summary>All that a camera sees.</summary>
    public void Collect(View view)
    {
        Begin();
        foreach (var renderer in Live.Meshes)
            if (renderer.Mesh != null && !renderer.IsOnCanvas && view.Sees(renderer.Object.Layer) && IsSeen(renderer, view))
                Add(renderer, view);
        Finish(view);
    }

    /// <summary>All that casts a shadow in a ball.</summary>
    public void CollectShadows(View view, in Ball ball, bool moving)
    {
        Begin();
        foreach (var renderer in Live.Meshes)
            if (renderer.Mesh != null && !renderer.IsOnCanvas && renderer.IsMoving == moving
                && (renderer.Copies != null || ball.Touches(renderer.WorldBall)))
                Add(renderer, view);
        // Casting is decided by material, so a renderer may lose some parts here and keep others.
        // It must happen before Finish, which stores indices into this list.
        _items.RemoveAll(item => !item.Material.CastsShadow || item.Queue >= SeeThrough);
        Finish(view);
    }

    public void CollectOne(MeshRenderer renderer, View view)
    {
        Begin();
        if (renderer.Mesh != null)
            Add(renderer, view);
        Finish(view);
    }

    void Begin()
    {
        _items.Clear();
        _runs.Clear();
        _rowCount = 0;
    }

    /// <summary>
    /// Copies may lie far from the renderer's own ball, so such a renderer always passes and
    /// AddRows tests its copies one by one.
    /// </summary>
    static bool IsSeen(MeshRenderer renderer, View view) =>
        renderer.Copies != null || (Bends(renderer) ? view.Reaches(renderer.WorldBall) : view.Sees(renderer.WorldBall));

    static bool Bends(MeshRenderer renderer)
    {
        for (var i = 0; i < renderer.Materials.Count; i++)
            if (renderer.Materials[i].Shader.Bends)
                return true;
        return false;
    }

    void Add(MeshRenderer renderer, View view)
    {
        var mesh = renderer.Mesh!;
        var far = view.DistanceTo(renderer.WorldBall.Center);
        var materials = renderer.Materials;
        // With one material or none the parts don't matter: the whole mesh becomes a single item.
        if (materials.Count <= 1)
        {
            Add(renderer, mesh, 0, mesh.Indices.Length, materials.Count > 0 ? materials[0] : renderer.Standard, far);
            return;
        }
        // Surplus parts take the last material, surplus materials cover the whole mesh. With 3
        // parts and 2 materials the third part uses the second material; with 2 parts and 3
        // materials the third is laid over all indices.
        for (var i = 0; i < Math.Max(mesh.Parts.Length, materials.Count); i++)
        {
            var (first, count) = i < mesh.Parts.Length
                ? (mesh.Parts[i].FirstIndex, mesh.Parts[i].IndexCount)
                : (0, mesh.Indices.Length);
            Add(renderer, mesh, first, count, materials[Math.Min(i, materials.Count - 1)], far);
        }
    }

    void Add(MeshRenderer renderer, Mesh mesh, int first, int count, Material material, float far)
    {
        // A material whose shader flows counts as moving even on a renderer that rests, which
        // keeps it out of Resting.
        if (count > 0)
            _items.Add(new(renderer, mesh, first, count, material, material.RealQueue, far,
                renderer.Moves || material.Shader.Flows));
    }

    void Finish(View view)
    {
        _items.Sort(Order);
        for (var i = 0; i < _items.Count;)
        {
            var (first, firstRow, back) = (i, _rowCount, 0f);
            // The inner loop alone moves i on; it takes at least one item, since the first one
            // equals itself.
            for (; i < _items.Count && _items[i].DrawsWith(_items[first]); i++)
            {
                AddRows(_items[i].Renderer, view);
                // The far end of the farthest member: a crate at 10 with radius 1 gives 11, a
                // ground at 10 with radius 200 gives 210 and so is drawn later.
                back = MathF.Max(back, _items[i].Far + _items[i].Renderer.WorldBall.Radius);
            }
            // When no copy was in view there are no rows, and the run is left out.
            if (_rowCount > firstRow)
                _runs.Add(new(first, firstRow, _rowCount - firstRow, _items[first].Queue, back));
        }
        // Only the runs are reordered; moving the items now would make their indices point to the
        // wrong ones.
        _runs.Sort(NearestFirst);
        if (_rowCount > 0)
            _buffer.Fill<CopyRow>(_rows.AsSpan(0, _rowCount), often: true);
    }

    void AddRows(MeshRenderer renderer, View view)
    {
        // The blended place between two steps, not the exact one, so that movement looks smooth.
        var place = renderer.Seen.Between(renderer.Transform.ToWorldMatrix);
        if (renderer.Copies is not { } copies)
        {
            NextRow() = CopyRow.Of(place, Color.White);
            return;
        }
        var (box, bends) = (renderer.Mesh!.Extent, Bends(renderer));
        for (var i = 0; i < copies.Count; i++)
        {
            var copy = copies[i];
            // The copy's own place applies first, then the renderer's, so copies move along with
            // their renderer.
            var world = copy.Place * place;
            var ball = Ball.Around(box, world);
            if (bends ? view.Reaches(ball) : view.Sees(ball))
                NextRow() = CopyRow.Of(world, copy.Tint);
        }
    }

    ref CopyRow NextRow()
    {
        // Growing replaces the array, so a returned row must be written before the next one is
        // asked for.
        if (_rowCount == _rows.Length)
            Array.Resize(ref _rows, _rows.Length * 2);
        return ref _rows[_rowCount++];
    }

    /// <summary>Whether anything solid is there that doesn't move.</summary>
    public bool HasResting => _items.Exists(item => !item.Moves && item.Queue < SeeThrough);

    /// <summary>A number that stays while all resting things look the same.</summary>
    public int Resting()
    {
        // The order of items counts too. HashCode is seeded anew for each process, so compare the
        // number only within one run of the program and don't store it.
        var sum = new HashCode();
        foreach (var item in _items)
            if (!item.Moves && item.Queue < SeeThrough)
                sum.Add(HashCode.Combine(item.Renderer.Transform.Version, item.Mesh.Number, item.Mesh.Version, item.First,
                    item.Material.Number, item.Material.Version, item.Renderer.Copies));
        return sum.ToHashCode();
    }

    /// <summary>Once more, over whatever was laid on them.</summary>
    public void DrawMirrors(View view) => Draw(view, ShaderPass.Color, below: SeeThrough, moving: true, onlyMirrors: true);

    /// <summary>Draws what lies between two queues, all or only what moves or rests; the light is bound.</summary>
    public void Draw(View view, ShaderPass pass, int from = 0, int below = int.MaxValue, bool? moving = null,
        bool onlyMirrors = false)
    {
        Material? last = null;
        var wasMirror = false;
        foreach (var run in _runs)
        {
            var item = _items[run.Item];
            // Without a value for moving, the item is compared with itself and both kinds pass.
            if (item.Queue < from || item.Queue >= below || (moving ?? item.Moves) != item.Moves
                || (onlyMirrors && !item.Renderer.IsMirror))
                continue;
            // Program and material are set only when they differ from the run before; last starts
            // as null, so the first run drawn always sets them.
            if (item.Material != last || item.Renderer.IsMirror != wasMirror)
            {
                (last, wasMirror) = (item.Material, item.Renderer.IsMirror);
                // In the color pass only mirrors use the full programs, other things the plain
                // ones; the remaining passes use the full set for everything.
                var program = (pass == ShaderPass.Color && !item.Renderer.IsMirror ? last.PlainPrograms : last.Programs)[pass];
                program.Use();
                program.Set("toScreen", view.ToScreen);
                if (pass == ShaderPass.Color)
                {
                    last.Apply(program);
                    GpuState.Blend(last.Blend);
                }
            }
            // Triangles are counted in the color pass alone, or those drawn for depth as well
            // would count twice.
            item.Mesh.Buffers.Draw(item.First, item.Count, _buffer, run.FirstRow, run.Rows, counts: pass == ShaderPass.Color);
        }
    }
}

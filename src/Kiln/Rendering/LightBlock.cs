/*
 * Gathers the light of a view in 57 rows of four floats and hands them to the uniform block at
 * binding 0. The other methods only write into the array, and nothing reaches the card before
 * Send. Describe also writes the counts and wipes the clip plane, so contacts belong before it,
 * and ClearHaze and ClipAt after it.
 */
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>The light of a view as the shaders read it: the block <c>Light</c> of light.glsl, row by row.</summary>
sealed class LightBlock
{
    const int Moving = 4, From = 8, Sun = 9, Sky = 10, Bounce = 11, Air = 12, AirRange = 13, Eye = 14;
    const int LampAt = 15, LampColor = 23, Contact = 31, Clip = 55, Counts = 56;
    /// <summary>
    /// These fix the layout: eight lamp places fill rows 15 to 22, their colours 23 to 30, and 24
    /// contacts 31 to 54.
    /// </summary>
    const int MostLamps = 8, MostContacts = 24;

    static readonly Vector4 FarAway = new(1e6f, 1e6f, 1e6f, 1);

    readonly Vector4[] _rows = new Vector4[57];
    readonly GpuBuffer _buffer = new(BufferTargetARB.UniformBuffer);
    int _contacts;

    public LightBlock() => ClearContacts();

    public void Describe(Lighting light, View view)
    {
        _rows[From] = new(light.ToSun, 0);
        _rows[Sun] = light.Sun.ToVector() with { W = light.ShadeOnFigures };
        _rows[Sky] = light.Sky.ToVector() with { W = view.Origin.X };
        _rows[Bounce] = light.Bounce.ToVector() with { W = view.Origin.Y };
        // Squaring takes the haze from its look on the screen to roughly linear strength: 0.5
        // becomes 0.25.
        _rows[Air] = (light.Haze.ToVector() * light.Haze.ToVector()) with { W = light.HazeWarmth };
        // The second number is the length of the range, not its end: 60 to 380 gives 320. It stays
        // at least 0.01, also when both ends are equal or swapped.
        _rows[AirRange] = new(light.HazeFrom, Math.Max(light.HazeTo - light.HazeFrom, 0.01f), light.HazeMost, 0);
        _rows[Eye] = new(view.Eye, Clock.Now % 3600);
        _rows[Clip] = default;
        var lamps = Math.Min(MostLamps, light.Lamps.Count);
        for (var i = 0; i < lamps; i++)
        {
            _rows[LampAt + i] = new(light.Lamps[i].Place, light.Lamps[i].Reach);
            _rows[LampColor + i] = light.Lamps[i].Color.ToVector();
        }
        Count(lamps);
    }

    public void Shadows(in Matrix4x4 toStill, in Matrix4x4 toMoving)
    {
        Put(toStill, 0);
        Put(toMoving, Moving);
    }

    public void ClearContacts()
    {
        _contacts = 0;
        _rows.AsSpan(Contact, MostContacts).Fill(FarAway);
    }

    /// <summary>A soft dark spot where something touches the ground.</summary>
    public void AddContact(Vector3 place, float radius)
    {
        // Contacts beyond the 24th are dropped, or they would run into the clip row.
        if (_contacts < MostContacts)
            _rows[Contact + _contacts++] = new(place, radius);
    }

    /// <summary>Things among widgets stand nowhere in the scene.</summary>
    public void ClearHaze() => _rows[AirRange].Z = 0;

    /// <summary>Only what lies before the mirror is reflected.</summary>
    public void ClipAt(Plane mirror) => _rows[Clip] = new(mirror.Normal, mirror.D - 0.01f);

    public void Send()
    {
        _buffer.Fill<Vector4>(_rows, often: true);
        _buffer.BindBlock(0);
    }

    /// <summary>
    /// The counts travel as the bits of integers inside floats, so the reader must take them back
    /// as bits, not as values.
    /// </summary>
    void Count(int lamps) => _rows[Counts] = new(BitConverter.Int32BitsToSingle(lamps),
        BitConverter.Int32BitsToSingle(_contacts), 0, 0);

    void Put(in Matrix4x4 m, int row)
    {
        _rows[row] = new(m.M11, m.M12, m.M13, m.M14);
        _rows[row + 1] = new(m.M21, m.M22, m.M23, m.M24);
        _rows[row + 2] = new(m.M31, m.M32, m.M33, m.M34);
        _rows[row + 3] = new(m.M41, m.M42, m.M43, m.M44);
    }
}

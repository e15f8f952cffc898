/*
 * Puts a face on any mesh, centred between the eyes and looking along +z. Every offset and radius
 * is a share of size, so the face scales as a whole. Add places the balls and takes the curves for
 * closed eyes and smile from Arc.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Props;

/// <summary>Two eyes, cheeks and a smile: things for small children look back.</summary>
static class ToyFace
{
    public static void Add(SolidMesh mesh, float x, float y, float z, float size, bool sleeps = false)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var eye = x + side * 0.36f * size;
            if (sleeps)
            {
                mesh.With(Plum.Shade(0.3f)).Tube(Arc(eye, y - 0.01f * size, z + 0.06f * size, 0.11f * size, 0.07f * size),
                    0.028f * size, 8);
            }
            else
            {
                mesh.With(Plum.Shade(0.3f), Finish.Shiny).Ball(eye, y, z, 0.105f * size, 1.25f, 14);
                // The glint's shift is not multiplied by side, so both eyes catch the light on the
                // same side.
                mesh.With(White, Finish.Lit).Ball(eye + 0.035f * size, y + 0.05f * size, z + 0.085f * size, 0.035f * size, 1, 8);
            }
            mesh.With(Pink, Finish.Painted)
                .Ball(x + side * 0.66f * size, y - 0.22f * size, z - 0.05f * size, 0.10f * size, 0.65f, 12);
        }
        mesh.With(Plum.Shade(0.2f)).Tube(Arc(x, y - 0.20f * size, z + 0.03f * size, 0.15f * size, 0.11f * size),
            0.022f * size, 6);
    }

    /// <summary>Hangs between its ends.</summary>
    static Vector3[] Arc(float x, float y, float z, float half, float deep) =>
        [.. Enumerable.Range(-4, 9).Select(i => i / 4f).Select(t => new Vector3(x + t * half, y + deep * (t * t - 0.5f), z))];
}

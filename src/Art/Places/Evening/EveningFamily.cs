/*
 * Builds the evening scene into a private pack and renders it once. The caller's pack receives the
 * finished picture and none of the models. Write prepares the parts, and Photograph turns them
 * into a texture inside Darkroom.Use.
 */
using SnowTown.Art.Making;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;

namespace SnowTown.Art.Places.Evening;

/// <summary>
/// The picture behind the loading bar, photographed once: <c>Pictures/Evening</c>, wide enough for every window.
/// </summary>
static class EveningFamily
{
    const int Width = 2240, Height = 960;

    public static void Write(PackWriter pack)
    {
        var place = EveningPlace.Make();
        var parts = new PackWriter();
        place.Write(parts);
        place.Album.Write(parts);
        pack.Add("Pictures/Evening", Darkroom.Use(() => Photograph(parts)));
    }

    static Texture Photograph(PackWriter parts)
    {
        // The parts are lent before the lookup below, which finds the template under the name
        // EveningPlace gave its place.
        Darkroom.Lend(parts);
        Resources.Get<ObjectTemplate>("Places/Evening")!.Create();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Evening);
        var eye = new SceneObject("Camera");
        eye.Transform.Position = new(0, 11.5f, 37);
        eye.Transform.LookAt(new(0, 9.6f, 0));
        var target = new RenderTexture(Width, Height, samples: 4);
        eye.Add<Camera>(camera => (camera.FieldOfView, camera.Far, camera.Target) = (34, 1200, target)).Render();
        return target.Copy();
    }
}

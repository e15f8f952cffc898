using System.IO;
using System.Threading;

namespace SnowTown.Art.Making;

/// <summary>
/// The game's own renderer for families that are photographed. There is one graphics context, so they come in one after the
/// other.
/// </summary>
static class Darkroom
{
    static readonly Lock Door = new();

    /// <summary>Runs with an engine of its own. Throws <see cref="NoGraphicsException"/> where nothing can be drawn.</summary>
    public static T Use<T>(Func<T> work) => Use(1280, work);

    public static void Use(Action work) => Use(() =>
    {
        work();
        return true;
    });

    /// <param name="width">Of the game's picture; it is 720 high.</param>
    public static T Use<T>(int width, Func<T> work)
    {
        lock (Door)
        {
            // Not the player's own folder: an ending engine saves preferences.
            var data = Directory.CreateTempSubdirectory("snow-town-").FullName;
            Engine.Start(new() { IsScripted = true, Data = data, Width = width });
            try
            {
                return work();
            }
            catch (InvalidOperationException e) when (e.Message.Contains("OpenGL") || e.Message.Contains("No display"))
            {
                throw new NoGraphicsException(e.Message);
            }
            finally
            {
                Engine.Stop();
                Directory.Delete(data, recursive: true);
            }
        }
    }

    /// <summary>Lets the present engine find what is only just being made.</summary>
    public static void Lend(PackWriter pack)
    {
        foreach (var asset in pack.Assets)
            switch (asset)
            {
                case Mesh mesh: Resources.Add(mesh.Name, () => mesh); break;
                case Texture texture: Resources.Add(texture.Name, () => texture); break;
                case MaterialRecipe recipe: Resources.Add(recipe.Name, recipe.Make); break;
                case Model model: Resources.Add(model.Name, () => new ObjectTemplate(model.Build)); break;
            }
    }
}

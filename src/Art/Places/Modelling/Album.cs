using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

/// <summary>The pictures that one or several places are painted with, and the materials made from them.</summary>
sealed class Album(string name, int atlasSide = 1024)
{
    /// <summary>
    /// Materials. A shell is what closes a room for the eye, but not for light: ceilings and walls behind the camera.
    /// </summary>
    public const string Pictures = "Pictures", Ground = "Ground", Shell = "Shell", Glass = "Glass", Puffs = "Puffs";

    /// <summary>Resource path that pictures lie below; materials lie below <c>Materials/</c> and that path.</summary>
    public string Name => name;
    public PictureAtlas Atlas { get; } = new(atlasSide);
    public SKBitmap? GroundPicture { get; set; }
    public SKBitmap? SkyPicture { get; set; }

    /// <summary>The ground's picture goes on beyond its edges.</summary>
    public bool GroundRepeats { get; init; }

    /// <summary>Of everything solid.</summary>
    public string Shader { get; init; } = "Still";

    /// <summary>Of glows and steam, where they need their own.</summary>
    public string? PuffShader { get; init; }

    /// <summary>Once every place of the album is modelled, since signs and windows are drawn meanwhile.</summary>
    public void Write(PackWriter pack)
    {
        var pictures = Atlas.IsEmpty ? "" : AddPicture(Pictures, Atlas.Picture, repeat: false);
        AddMaterial(Pictures, new(Shader, pictures));
        AddMaterial(Shell, new(Shader, pictures) { CastsShadow = false });
        AddMaterial(Glass, new("Glass"));
        if (PuffShader != null)
            AddMaterial(Puffs, new(PuffShader));
        if (GroundPicture != null)
            AddMaterial(Ground, new(Shader, AddPicture(Ground, GroundPicture, GroundRepeats)));
        if (SkyPicture != null)
            pack.Add($"{name}/Sky", Texture.From(SkyPicture, repeat: true));

        string AddPicture(string picture, SKBitmap bitmap, bool repeat)
        {
            pack.Add($"{name}/{picture}", Texture.From(bitmap, repeat, smaller: true));
            return $"{name}/{picture}";
        }

        void AddMaterial(string material, MaterialRecipe recipe) => pack.Add($"Materials/{name}/{material}", recipe);
    }
}

namespace Kiln;

/// <summary>A material as packs hold it: its shader by name, its picture by path. Ask for it as a <see cref="Material"/>.</summary>
public sealed class MaterialRecipe(string shader, string picture = "") : EngineObject
{
    public string Shader => shader;
    public string Picture => picture;
    public bool CastsShadow { get; init; } = true;

    public Material Make()
    {
        var material = new Material(Kiln.Shader.Find(shader) ?? throw new InvalidOperationException($"No shader '{shader}' for the material '{Name}'"))
        {
            Name = Name,
            CastsShadow = CastsShadow,
        };
        if (picture != "")
            material.Set("_MainTex", Resources.Get<Texture>(picture) ?? throw new InvalidOperationException($"No picture '{picture}' for the material '{Name}'"));
        return material;
    }
}

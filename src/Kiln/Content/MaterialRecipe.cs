namespace Kiln;

/// <summary>
/// A material as packs hold it: its shader by name, its picture by path. Ask for it as a <see cref="Material"/>.
/// </summary>
public sealed class MaterialRecipe(string shader, string picture = "") : EngineObject
{
    public string Shader => shader;
    public string Picture => picture;
    public bool CastsShadow { get; init; } = true;

    public Material Make()
    {
        var material = new Material(Need(Kiln.Shader.Find(shader), "shader", shader)) { Name = Name, CastsShadow = CastsShadow };
        if (picture != "")
            material.Set("_MainTex", Need(Resources.Get<Texture>(picture), "picture", picture));
        return material;
    }

    T Need<T>(T? found, string kind, string wanted) where T : class =>
        found ?? throw new InvalidOperationException($"No {kind} '{wanted}' for the material '{Name}'");
}

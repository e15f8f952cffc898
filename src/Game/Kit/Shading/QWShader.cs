namespace SnowTown.Kit.Shading;

public enum QWShaderType
{
    Transparent_Non,
    Transparent_Half,
    Transparent_All,
}

public static class QWShader
{
    /// <summary>How a thing lets through what is behind it, and with it everything of the same material.</summary>
    public static void Set(MeshRenderer? renderer, QWShaderType type)
    {
        var name = type switch
        {
            QWShaderType.Transparent_Non => "CUSTOM/Toon/Transparent",
            QWShaderType.Transparent_Half => "CUSTOM/Toon/Transparent (Queue Deferred)",
            QWShaderType.Transparent_All => "CUSTOM/Toon/Transparent_Cutout",
            _ => "",
        };
        if (renderer.Exists() && Shader.Find(name) is { } shader)
            renderer.Materials[0].Shader = shader;
    }
}

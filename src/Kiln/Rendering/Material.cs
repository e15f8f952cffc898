namespace Kiln;

public class Shader : EngineObject
{
    /// <summary>The queue of its materials unless they set their own: 2000 solid, 2450 cut-out, 3000 see-through, 4000 on top.</summary>
    public int Queue => throw new NotImplementedException();
    public static Shader? Find(string name) => throw new NotImplementedException();
}

public class Material(Shader shader) : EngineObject
{
    public Shader Shader { get; set; } = shader;

    /// <summary>-1: the shader's.</summary>
    public int Queue { get; set; } = -1;
    public Material Copy() => throw new NotImplementedException();
    public bool Has(string property) => throw new NotImplementedException();
    public void Set(string property, float value) => throw new NotImplementedException();
    public void Set(string property, Vector4 value) => throw new NotImplementedException();
    public void Set(string property, Color value) => throw new NotImplementedException();
    public void Set(string property, Texture? value) => throw new NotImplementedException();
    public float GetFloat(string property) => throw new NotImplementedException();
    public Vector4 GetVector(string property) => throw new NotImplementedException();
    public Texture? GetTexture(string property) => throw new NotImplementedException();
    public void Switch(string keyword, bool on) => throw new NotImplementedException();
}

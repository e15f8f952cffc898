namespace Kiln;

public abstract class Renderer : SceneComponent
{
    /// <summary>Shared; one per part of the mesh, further ones draw over the whole.</summary>
    public IList<Material> Materials { get; } = new List<Material>();

    /// <summary>This renderer's private copy, made on first call.</summary>
    public Material Own(int index = 0) => throw new NotImplementedException();
    public Box Bounds => throw new NotImplementedException();
}

public readonly record struct Copy(Matrix4x4 Place, Color Tint);

public class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    /// <summary>Woods, crowds, fences: many of one mesh in one call.</summary>
    public IReadOnlyList<Copy>? Copies { get; set; }
}

public class SkinnedRenderer : Renderer
{
    /// <summary>May be swapped for one with the same bone names.</summary>
    public Mesh? Mesh { get; set; }
    public IReadOnlyList<Transform?> Bones { get; set; } = [];

    /// <summary>This renderer's own copy of the mesh's looks: skin colour, hair dye, hidden parts.</summary>
    public FigureLook[] Looks { get; set; } = [];

    /// <summary>Where the eyes turn: x to the right for someone who faces her, y up; 0 = straight ahead.</summary>
    public Vector2 Gaze { get; set; }

    /// <summary>Finds the bones by name; gaps keep their rest pose.</summary>
    public void Bind(Transform skeleton) => throw new NotImplementedException();

    /// <summary>Blend shape by number, 0 to 100.</summary>
    public void SetShape(int index, float weight) => throw new NotImplementedException();
    public float GetShape(int index) => throw new NotImplementedException();

    /// <summary>The present pose in the renderer's own space, with both texture places.</summary>
    public void Bake(Mesh into) => throw new NotImplementedException();

    /// <summary>In the world: sparkles that stick to a dress.</summary>
    public Vector3 VertexAt(int index) => throw new NotImplementedException();
}

namespace Kiln;

public static class Graphics
{
    public static int Calls => 0;
    public static int Triangles => 0;
    public static void Draw() { }
    public static Texture Picture() => throw new NotImplementedException();
}

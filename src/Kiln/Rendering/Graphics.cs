namespace Kiln;

public static class Graphics
{
    public static void Draw() { }
}

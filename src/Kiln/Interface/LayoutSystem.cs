namespace Kiln;

public static class LayoutSystem
{
    public static void Step() { }
}

namespace Kiln;

public static class TweenSystem
{
    public static void Step() { }
}

namespace Kiln;

public static class AnimationSystem
{
    public static void Step() { }
    public static void Pose() { }
}

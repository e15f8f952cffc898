namespace Kiln;

public static class ParticleSystem
{
    public static void Step() { }
}

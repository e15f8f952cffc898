namespace Kiln;

public static class AudioSystem
{
    public static void Step() { }
    public static void Open() { }
    public static void Close() { }
    public static void Silence(bool silent) { }
}

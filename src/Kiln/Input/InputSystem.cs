namespace Kiln;

public static class InputSystem
{
    public static void Step() { }
}

namespace Kiln;

public static class InputSystem
{
    public static void Step() { }

    public static void Feed(in InputEvent e) { }
}

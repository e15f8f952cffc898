namespace Kiln;

public static class Contacts
{
    public static void Step() { }
}

using SnowTown.Records;

namespace SnowTown.Stories.Choosing;

/// <summary>One of the girls that a player can be.</summary>
/// <param name="Place">From the middle, to her left.</param>
/// <param name="Hello">How she asks to be looked at.</param>
/// <param name="Cheer">What she does when another one is chosen.</param>
/// <param name="Waits">How she stands there meanwhile.</param>
sealed record RoleChoice(GameRoleID Id, string Name, float Place, string Hello, string Cheer, string Waits)
{
    public static readonly RoleChoice[] All =
    [
        new(GameRoleID.Lumo, "Maddie", 0.859f, "wave", "clap", "du_standby"),
        new(GameRoleID.Ava, "Mia", 0.28f, "happy", "jump_for_joy", "wait_sporty"),
        new(GameRoleID.Bella, "Emma", -0.28f, "shy", "wave", "wait_bashful"),
        new(GameRoleID.Rose, "Isabel", -0.859f, "photo_pose02", "happy", "wait_dancer"),
    ];

    /// <summary>Of her button.</summary>
    public string Key => $"character{(int)Id + 1}";
}

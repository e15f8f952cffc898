/*
 * Holds the lines of one speaker with the options for going on, and builds such a set for the left
 * or the right side. Both builders go through Of, which picks the speaker's name;
 * LumoStoryDialogItemControl plays the result.
 */
using SnowTown.Kit.Texts;
using SnowTown.Shell.Records;

namespace SnowTown.Shell.Stories;

public enum StoryPerfabType
{
    Left = 0,
    Right = 1,
}

/// <summary>What somebody tells, and how the player goes on.</summary>
public sealed class LumoStoryDialogDataModel
{
    public StoryPerfabType ItemPerfabType = StoryPerfabType.Left;
    public GameRoleID gameRoleID = GameRoleID.Ava;
    public string name = "";

    /// <summary>One after the other.</summary>
    public string[] contentTexts = [""];
    public bool tipEnable;
    /// <summary>
    /// Seconds from the end of a line's words until the hand shows. It counts only with tipEnable,
    /// which Of switches on.
    /// </summary>
    public float tipDelayTime = 4;
    public bool hasMask = true;
    public bool canClickMaskClose = true;
    public bool backEvent = true;
}

/// <summary>Who tells something, and from which side.</summary>
public static class LumoStoryDialogDB
{
    public static LumoStoryDialogDataModel GeneralLeft(GameRoleID role, params string[] texts) => Of(StoryPerfabType.Left, role, texts);
    public static LumoStoryDialogDataModel GeneralRight(GameRoleID role, params string[] texts) => Of(StoryPerfabType.Right, role, texts);

    /// <summary>
    /// The name is settled when the data is made; a role without a case of its own goes by its enum
    /// name, so Ava gives "Ava".
    /// </summary>
    static LumoStoryDialogDataModel Of(StoryPerfabType side, GameRoleID role, string[] texts) => new()
    {
        ItemPerfabType = side,
        gameRoleID = role,
        contentTexts = texts,
        tipEnable = true,
        name = role switch
        {
            GameRoleID.Report => GameLocalization.Get("txt_name_reporter"),
            GameRoleID.Judge => "Dave",
            _ => $"{role}",
        },
    };
}

using SnowTown.Records;

namespace SnowTown.Stories;

/// <summary>From which side of the screen somebody speaks.</summary>
public enum StoryPerfabType
{
    Left = 0,
    Right = 1,
}

/// <summary>What somebody tells, how it is shown, and how the player goes on.</summary>
public sealed class LumoStoryDialogDataModel
{
    /// <summary>The template of the speech box.</summary>
    public string ItemPerfabPath = "";

    // Units: the box from where all boxes hang, and its words from the box.
    public Vector3 itemRootPosition;
    public Vector3 TextRootPosition;

    /// <summary>One after the other.</summary>
    public string[] contentTexts = [""];

    /// <summary>A picture of the speaker. Without one she stands there alive.</summary>
    public string headIconPath = "";

    // A hand shows where to go on, so many seconds after a line can be read.
    public bool tipEnable;
    public float tipDelayTime = 4;

    /// <summary>The line leads somewhere: a large button shows where.</summary>
    public bool buttonEnable;

    // Lines that go by themselves.
    public bool autoClose;
    public float autoCloseTime = 8;

    public bool canClickMaskClose = true;
    public bool hasMask = true;
    public string name = "";
    public bool backEvent = true;
    public GameRoleID gameRoleID = GameRoleID.Ava;
    public bool canClickDialogClose = true;
    public StoryPerfabType ItemPerfabType = StoryPerfabType.Left;

    /// <summary>Nobody has to lean into the picture.</summary>
    public bool isUIRole = true;

    /// <summary>What the speaker does with each line. Without one she just talks.</summary>
    public string[] gestures = [];

    /// <summary>On the large button.</summary>
    public string buttonIcon = "next";
}

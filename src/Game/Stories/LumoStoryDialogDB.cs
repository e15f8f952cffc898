/*
 * Makes the data for speech boxes in layers. The methods named after a box choose its template and
 * positions, RoleData picks the left or right one, and the methods for single people add a picture
 * and mostly a name, or move the words. Each call returns a new model, which is changed only
 * before it is handed out, so callers may alter it further. The array of texts is passed on as it
 * is and not copied.
 */
using SnowTown.Presentation.Texts;
using SnowTown.Records;

namespace SnowTown.Stories;

/// <summary>All kinds of speech boxes, and people who always speak in the same one.</summary>
public static class LumoStoryDialogDB
{
    // ---- by the box ----

    public static LumoStoryDialogDataModel GeneralLeft(string pHeadPath, string[] pTexts) => new()
    {
        ItemPerfabPath = "StoryDialogLeft",
        itemRootPosition = new(-410, 140, 0),
        TextRootPosition = new(274, 135, 0),
        contentTexts = pTexts,
        headIconPath = pHeadPath,
    };

    /// <summary>
    /// Mirrors the left box, but has to name its side, since a model is Left unless told otherwise.
    /// </summary>
    public static LumoStoryDialogDataModel GeneralRight(string pHeadPath, string[] pTexts) => new()
    {
        ItemPerfabPath = "StoryDialogRight",
        itemRootPosition = new(356, 208, 0),
        TextRootPosition = new(-178, 55, 0),
        contentTexts = pTexts,
        headIconPath = pHeadPath,
        ItemPerfabType = StoryPerfabType.Right,
    };

    /// <param name="isBubble">The words stand higher.</param>
    public static LumoStoryDialogDataModel GeneralLeft(GameRoleID pRoleId, string[] pTexts, bool isBubble)
    {
        // The empty picture path matters: it is what lets the box show the living person of this
        // role instead of a picture.
        var dialog = Of(pRoleId, GeneralLeft("", pTexts));
        // Only the template and the height of the words change: they move from 135 to 310, and the
        // box itself stays where it was.
        if (isBubble)
            (dialog.ItemPerfabPath, dialog.TextRootPosition) = ("StoryDialogBubbleLeft", new(274, 310, 0));
        return dialog;
    }

    public static LumoStoryDialogDataModel GeneralRight(GameRoleID pRoleId, string[] pTexts, bool isBubble)
    {
        // As on the left, but a bubble lifts the words from 55 to 225.
        var dialog = Of(pRoleId, GeneralRight("", pTexts));
        if (isBubble)
            (dialog.ItemPerfabPath, dialog.TextRootPosition) = ("StoryDialogBubbleRight", new(-178, 225, 0));
        return dialog;
    }

    /// <summary>
    /// Changes the model it is given and returns the same one. With isUIRole off, the portrait
    /// comes and goes with the box.
    /// </summary>
    static LumoStoryDialogDataModel Of(GameRoleID role, LumoStoryDialogDataModel dialog)
    {
        (dialog.gameRoleID, dialog.isUIRole) = (role, false);
        // Two roles have a translated name. The others show the name of their enum value, so Ava
        // is shown as "Ava" in every language.
        dialog.name = role switch
        {
            GameRoleID.Report => GameLocalization.Get("txt_name_reporter"),
            GameRoleID.Judge => GameLocalization.Get("txt_name_guide"),
            _ => $"{role}",
        };
        return dialog;
    }

    /// <summary>
    /// The words stay at the box's own place, because TextRootPosition is left at zero.
    /// </summary>
    public static LumoStoryDialogDataModel GeneralTop(string pHeadPath, string[] pTexts) => new()
    {
        ItemPerfabPath = "StoryDialogTop",
        itemRootPosition = new(-21, 509, 0),
        contentTexts = pTexts,
        headIconPath = pHeadPath,
    };

    /// <summary>
    /// Both positions stay at zero: the box sits just where all boxes hang, and its words sit on
    /// it.
    /// </summary>
    public static LumoStoryDialogDataModel GeneralBottom(string pHeadPath, string[] pTexts) => new()
    {
        ItemPerfabPath = "StoryDialogBottom",
        contentTexts = pTexts,
        headIconPath = pHeadPath,
    };

    // ---- by the person ----

    public static LumoStoryDialogDataModel RoleData(string pHeadName, StoryPerfabType pType, string[] pTexts) =>
        pType == StoryPerfabType.Right ? GeneralRight(pHeadName, pTexts) : GeneralLeft(pHeadName, pTexts);

    /// <summary>
    /// Adds the name afterwards, since the boxes by themselves have none.
    /// </summary>
    static LumoStoryDialogDataModel RoleData(string head, string name, StoryPerfabType type, string[] texts)
    {
        var dialog = RoleData(head, type, texts);
        dialog.name = name;
        return dialog;
    }

    public static LumoStoryDialogDataModel CaptainData(StoryPerfabType pType, string[] pTexts) =>
        RoleData("StoryCaptain", "Kim", pType, pTexts);
    public static LumoStoryDialogDataModel JudgeData(StoryPerfabType pType, string[] pTexts) =>
        RoleData("StoryJudge", "Judge", pType, pTexts);
    public static LumoStoryDialogDataModel BasketballCaptainData(StoryPerfabType pType, string[] pTexts) =>
        RoleData("StoryBasketball", "Liam", pType, pTexts);
    /// <summary>
    /// Has no name, and so the box gets no ribbon.
    /// </summary>
    public static LumoStoryDialogDataModel CharacterData(StoryPerfabType pType, string[] pTexts) =>
        RoleData("StoryCharacter", pType, pTexts);

    public static LumoStoryDialogDataModel MeanData(StoryPerfabType pType, string[] pTexts)
    {
        var dialog = RoleData("StoryMean", "Harper", pType, pTexts);
        // The words of this speaker sit elsewhere than the box's usual place, so they are moved
        // after RoleData has set it. A value that is neither side keeps what the left box gave it.
        dialog.TextRootPosition = pType switch
        {
            StoryPerfabType.Right => new(-75, 35, 0),
            StoryPerfabType.Left => new(-65, 10, 0),
            _ => dialog.TextRootPosition,
        };
        return dialog;
    }

    public static LumoStoryDialogDataModel KissData(string[] pTexts)
    {
        // Starts from the top box for its template, then replaces both positions, so the box
        // stands at the left and not at the top.
        var dialog = GeneralTop("StoryKIss", pTexts);
        (dialog.itemRootPosition, dialog.TextRootPosition) = (new(-340, 150, 0), new(60, 50, 0));
        return dialog;
    }

    /// <summary>He leads through an evening, and doesn't wait for anybody.</summary>
    public static LumoStoryDialogDataModel IntroDJData(StoryPerfabType pType, string[] pTexts)
    {
        // Whatever isn't Right counts as left, as in RoleData.
        var isRight = pType == StoryPerfabType.Right;
        // Both times count from when a line can be read: the hand comes after 2 seconds and the
        // line closes after 5, so the hand is seen for about 3.
        return new()
        {
            ItemPerfabPath = isRight ? "StoryDialogDJRight" : "StoryDialogDJLeft",
            itemRootPosition = isRight ? new(-28, 553, 0) : new(89, 573, 0),
            contentTexts = pTexts,
            tipEnable = true,
            tipDelayTime = 2,
            autoClose = true,
            autoCloseTime = 5,
            name = "Presenter",
        };
    }
}

using SnowTown.Phone.Chat;
using SnowTown.Phone.Model;
using SnowTown.Phone.Popup;

namespace SnowTown.Shell;

/// <summary>What views of different features tell each other across scenes.</summary>
public static class LumoSignals
{
    sealed class All
    {
        public readonly Signal<float> SceneLoadProgress = new();
        public readonly Signal<bool> SceneLoadProgressFinish = new();
        public readonly Signal LumoCloseAllStoryDialog = new();
        public readonly Signal refreshButtonRvSignal = new();
        public readonly Signal<ContactMsgTextType> OnContactCallTalkTextButtonClick = new();
        public readonly Signal<ContactMsgEmojiType> OnContactCallTalkEmojiButtonClick = new();
        public readonly Signal<ContactMsgEmojiType> OnContactRoleTalkButtonClick = new();
        public readonly Signal<GameContactRoleItem> ContactGiftButtonClick = new();
        public readonly Signal<ContactGiftData> OnContactGiftItemSendSuccess = new();
    }

    static readonly PerRun<All> _all = new(() => new());

    /// <summary>0 to 1.</summary>
    public static Signal<float> SceneLoadProgress => _all.Value.SceneLoadProgress;

    /// <summary>The loading screen's bar is full.</summary>
    public static Signal<bool> SceneLoadProgressFinish => _all.Value.SceneLoadProgressFinish;

    /// <summary>A scene ends, and with it whatever is being told in it.</summary>
    public static Signal LumoCloseAllStoryDialog => _all.Value.LumoCloseAllStoryDialog;

    /// <summary>A reward was paid out: buttons that offer one look again.</summary>
    public static Signal refreshButtonRvSignal => _all.Value.refreshButtonRvSignal;

    /// <summary>A message to a friend was chosen.</summary>
    public static Signal<ContactMsgTextType> OnContactCallTalkTextButtonClick => _all.Value.OnContactCallTalkTextButtonClick;
    public static Signal<ContactMsgEmojiType> OnContactCallTalkEmojiButtonClick => _all.Value.OnContactCallTalkEmojiButtonClick;

    /// <summary>A sticker was sent from a scene.</summary>
    public static Signal<ContactMsgEmojiType> OnContactRoleTalkButtonClick => _all.Value.OnContactRoleTalkButtonClick;

    /// <summary>Gifts are wanted for the friend on this card.</summary>
    public static Signal<GameContactRoleItem> ContactGiftButtonClick => _all.Value.ContactGiftButtonClick;
    public static Signal<ContactGiftData> OnContactGiftItemSendSuccess => _all.Value.OnContactGiftItemSendSuccess;
}

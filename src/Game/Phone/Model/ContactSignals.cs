using SnowTown.Kit;
using SnowTown.Phone.Chat;
using SnowTown.Phone.Popup;

namespace SnowTown.Phone.Model;

/// <summary>What the phone adds to the signals that all features share.</summary>
public static class ContactSignals
{
    sealed class All
    {
        public readonly Signal<ContactMsgTextType> OnContactCallTalkTextButtonClick = new();
        public readonly Signal<ContactMsgEmojiType> OnContactCallTalkEmojiButtonClick = new();
        public readonly Signal<ContactMsgEmojiType> OnContactRoleTalkButtonClick = new();
        public readonly Signal<GameContactRoleItem> ContactGiftButtonClick = new();
        public readonly Signal<ContactGiftData> OnContactGiftItemSendSuccess = new();
    }

    static readonly PerRun<All> _all = new(() => new());

    extension(LumoSignals)
    {
        /// <summary>A message to a friend was chosen.</summary>
        public static Signal<ContactMsgTextType> OnContactCallTalkTextButtonClick => _all.Value.OnContactCallTalkTextButtonClick;
        public static Signal<ContactMsgEmojiType> OnContactCallTalkEmojiButtonClick =>
            _all.Value.OnContactCallTalkEmojiButtonClick;

        /// <summary>A sticker was sent from a scene.</summary>
        public static Signal<ContactMsgEmojiType> OnContactRoleTalkButtonClick => _all.Value.OnContactRoleTalkButtonClick;

        /// <summary>Gifts are wanted for the friend on this card.</summary>
        public static Signal<GameContactRoleItem> ContactGiftButtonClick => _all.Value.ContactGiftButtonClick;
        public static Signal<ContactGiftData> OnContactGiftItemSendSuccess => _all.Value.OnContactGiftItemSendSuccess;
    }
}

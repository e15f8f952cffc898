/*
 * Describes the gifts for friends: ContactGiftData is the saved state of one, with its price in
 * hearts and its lock, and ContactGiftExtentations holds what is fixed for each kind, such as
 * icon, name and matching hobbies. The extension methods look a gift up by its enum value and fall
 * back to an empty text when it isn't in the table. Whether a gift can be given again is found by
 * comparing its saved ticks with the clock of GameContactData.
 */
namespace SnowTown.Phone.Model;

public enum ContactGiftName
{
    /// <summary>
    /// Has no entry in the table of gifts, so its names come out empty.
    /// </summary>
    None = 0,
    Pen = 101,
    Books = 102,
    SportsBracelet = 103,
    Shoes = 104,
    Keyboard = 105,
    Mobile = 106,
    Rose = 107,
    Perfume = 108,
    Watch = 109,
    Chocklate = 110,
    Cake = 111,
    Backpack = 112,
    Camera = 113,
    CDPlayer = 114,
    Earphone = 115,
    Speaker = 116,
    Drawingbook = 117,
    Watercolor = 118,
    Pottedcactus = 119,
    FishTank = 120,
}

public enum GiftInLockState
{
    /// <summary>
    /// Begins at 1, so a lockState that nobody has set is 0 and neither of the two.
    /// </summary>
    Free = 1,

    /// <summary>Offered for watching a clip.</summary>
    RV = 2,
}

/// <summary>Something to give to a friend, as it is saved.</summary>
public sealed class ContactGiftData
{
    public ContactGiftName giftName;
    public int relationships = 20;
    public GiftInLockState lockState;

    /// <summary>Seconds.</summary>
    public int lockTime;

    /// <summary>Ticks; 0: never given.</summary>
    public long nextUnLockTime;
    /// <summary>
    /// The value a gift has unless it is set otherwise; the constructor with arguments leaves it at
    /// 10.
    /// </summary>
    public int matchBoyHobbyAddScore = 10;

    /// <summary>
    /// Keeps the defaults above: 20 relationships, 10 for a matching hobby and no lock time.
    /// </summary>
    public ContactGiftData()
    {
    }

    /// <summary>
    /// Takes minutes but keeps seconds: 30 becomes a lockTime of 1800.
    /// </summary>
    public ContactGiftData(ContactGiftName name, int hearts, int minutes, GiftInLockState state) =>
        (giftName, relationships, lockTime, lockState) = (name, hearts, minutes * 60, state);

    /// <summary>
    /// A gift that was never given has 0 here, which lies before any present time, so it counts as
    /// finished. At the very tick of the unlock time it isn't yet.
    /// </summary>
    public bool TimeCountFinished() => nextUnLockTime < GameContactData.Now.Ticks;
    /// <summary>
    /// Built from the enum's name, not from the icon in the table: SportsBracelet gives
    /// gifts/sportsbracelet, while GiftIco gives gifts/ico_sports_bracelet.
    /// </summary>
    public string GetNamePath() => "gifts/" + $"{giftName}".ToLowerInvariant();
}

/// <summary>A gift, and when it is sent.</summary>
public readonly record struct ContactGiftKit(ContactGiftName gift, int sendTime);

public static class ContactGiftExtentations
{
    /// <summary>
    /// Key is the last part of the text key. A gift without hobbies, like the rose, gets an empty
    /// array and not null, so it can be searched like the others.
    /// </summary>
    readonly record struct Gift(string Icon, string Name, string Key, params BoyHobby[] Hobbies);

    /// <summary>
    /// A new gift needs an entry here, or it has no icon and no name and matches no hobby.
    /// </summary>
    static readonly Dictionary<ContactGiftName, Gift> Gifts = new()
    {
        [ContactGiftName.Pen] = new("ico_pen", "Pen", "pen", BoyHobby.Reading, BoyHobby.Writing),
        [ContactGiftName.Books] = new("ico_books", "Books", "books", BoyHobby.Reading, BoyHobby.Writing),
        [ContactGiftName.SportsBracelet] = new("ico_sports_bracelet", "Sports bracelet", "sportbracelet", BoyHobby.Sports, BoyHobby.Fitness),
        [ContactGiftName.Shoes] = new("ico_shoes", "Shoes", "shoes", BoyHobby.Sports, BoyHobby.Fitness),
        [ContactGiftName.Keyboard] = new("ico_keyboard", "Keyboard", "keyboard", BoyHobby.Technology),
        [ContactGiftName.Mobile] = new("ico_mobile", "Mobile", "mobile", BoyHobby.Technology),
        [ContactGiftName.Rose] = new("ico_rose", "Rose", "rose"),
        [ContactGiftName.Perfume] = new("ico_perfume", "Perfume", "perfume", BoyHobby.Fashion),
        [ContactGiftName.Watch] = new("ico_watch", "Watch", "watch", BoyHobby.Fashion),
        [ContactGiftName.Chocklate] = new("ico_chocklate", "Chocolates", "chocolate", BoyHobby.Cooking, BoyHobby.Bakery, BoyHobby.Food),
        [ContactGiftName.Cake] = new("ico_cake", "Cake", "cake", BoyHobby.Cooking, BoyHobby.Bakery, BoyHobby.Food),
        [ContactGiftName.Backpack] = new("ico_backpack", "Backpack", "backpack", BoyHobby.Travel, BoyHobby.Hiking, BoyHobby.Camping),
        [ContactGiftName.Camera] = new("ico_camera", "Camera", "camera", BoyHobby.Travel, BoyHobby.Hiking, BoyHobby.Camping),
        [ContactGiftName.CDPlayer] = new("ico_cdplayer", "Music Player", "musicplayer", BoyHobby.Music, BoyHobby.Dance, BoyHobby.Singing),
        [ContactGiftName.Earphone] = new("ico_earphone", "Earphone", "earphones", BoyHobby.Music, BoyHobby.Dance, BoyHobby.Singing),
        [ContactGiftName.Speaker] = new("ico_speaker", "Speaker", "speaker", BoyHobby.Music, BoyHobby.Dance, BoyHobby.Singing),
        [ContactGiftName.Drawingbook] = new("ico_drawing_book", "Drawing book", "drawingbook", BoyHobby.Arts, BoyHobby.Drawing, BoyHobby.Painting),
        [ContactGiftName.Watercolor] = new("ico_watercolor", "Watercolor", "watercolor", BoyHobby.Arts, BoyHobby.Drawing, BoyHobby.Painting),
        [ContactGiftName.Pottedcactus] = new("ico_potted_cactus", "Potted cactus", "pottedcactus", BoyHobby.Gardening),
        [ContactGiftName.FishTank] = new("ico_flower", "Fish tank", "fishtank", BoyHobby.Gardening),
    };

    /// <summary>
    /// An unknown gift gives just the folder, gifts/, and not an empty text as the two methods
    /// below do.
    /// </summary>
    public static string GiftIco(this ContactGiftName gift) =>
        "gifts/" + (Gifts.TryGetValue(gift, out var known) ? known.Icon : "");
    public static string GiftName(this ContactGiftName gift) => Gifts.TryGetValue(gift, out var known) ? known.Name : "";
    /// <summary>
    /// Returns the key and not the translated text, so the caller has to look it up: Chocklate
    /// gives txt_contact_gift_chocolate.
    /// </summary>
    public static string GiftNameLanguage(this ContactGiftName gift) =>
        Gifts.TryGetValue(gift, out var known) ? $"txt_contact_gift_{known.Key}" : "";

    /// <summary>He likes it more than other things. A rose is for everybody.</summary>
    public static bool GiftMappingBobby(this ContactGiftName gift, List<BoyHobby> hobbies) =>
        gift == ContactGiftName.Rose || Gifts.TryGetValue(gift, out var known) && Array.Exists(known.Hobbies, hobbies.Contains);
}

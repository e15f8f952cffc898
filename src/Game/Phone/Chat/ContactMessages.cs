/*
 * Holds what can be said in a chat, what friends answer and how stickers are drawn. A message is a
 * sticker or a text, and the reply tables map each to a few possible answers, one of which is
 * drawn by chance. The two game stickers end in a CallMsgGameVale, which BotResult compares and
 * ContactStickers turns into a picture. The numbers behind the enums matter, because they serve as
 * face index, dice eyes and text key.
 */
using SnowTown.Look;
using SnowTown.Look.Painting;
using SnowTown.Presentation.Texts;
using static SnowTown.Phone.Chat.ContactMsgEmojiType;
using static SnowTown.Phone.Chat.ContactMsgTextType;

namespace SnowTown.Phone.Chat;

/// <summary>A text to send, or to get from a friend.</summary>
public enum ContactMsgTextType
{
    None = 0,
    Text_001, Text_002, Text_003, Text_004, Text_005, Text_006, Text_007, Text_008, Text_009, Text_010, Text_011, Text_012,
    Text_013, Text_014,
}

/// <summary>
/// A sticker. Two of them are games: <see cref="Img_009"/> is rock, paper, scissors, <see cref="Img_010"/> a dice.
/// </summary>
public enum ContactMsgEmojiType
{
    /// <summary>
    /// The number less one is the index into the table of faces, so a new sticker needs its face at
    /// the same place there.
    /// </summary>
    None = 0,
    Img_001, Img_002, Img_003, Img_004, Img_005, Img_006, Img_007, Img_008, Img_009, Img_010, Img_011, Img_012, Img_013, Img_014,
    Img_015,
}

/// <summary>How a game ended: the dice's number, or a hand.</summary>
public enum CallMsgGameVale
{
    None = 0,
    /// <summary>
    /// These must stay 1 to 6 and below the hands: the number is drawn as eyes, a higher one wins,
    /// and everything up to Six counts as dice.
    /// </summary>
    One, Two, Three, Four, Five, Six,
    Scissors, Stone, Cloth,
}

/// <summary>A sticker or a text.</summary>
public readonly record struct ContactMessage(ContactMsgEmojiType Emoji, ContactMsgTextType Text)
{
    /// <summary>
    /// The two conversions let the reply tables mix stickers and texts in one list; the part that
    /// isn't given becomes None.
    /// </summary>
    public static implicit operator ContactMessage(ContactMsgEmojiType emoji) => new(emoji, ContactMsgTextType.None);
    public static implicit operator ContactMessage(ContactMsgTextType text) => new(ContactMsgEmojiType.None, text);
}

/// <summary>What friends answer.</summary>
public static class ContactTalkExtentations
{
    /// <summary>
    /// Stickers without an entry, such as the two games, get the default in ImgReply.
    /// </summary>
    static readonly Dictionary<ContactMsgEmojiType, ContactMsgEmojiType[]> Stickers = new()
    {
        [Img_001] = [Img_015, Img_014, Img_011], [Img_006] = [Img_015, Img_014, Img_011], [Img_007] = [Img_015, Img_014, Img_011],
        [Img_002] = [Img_011, Img_014], [Img_003] = [Img_011, Img_014], [Img_004] = [Img_005, Img_015, Img_012],
        [Img_005] = [Img_004, Img_015, Img_012], [Img_008] = [Img_011, Img_014, Img_013],
    };

    /// <summary>
    /// Has to stand above Texts: static fields are set from top to bottom, and Texts would
    /// otherwise take in null.
    /// </summary>
    static readonly ContactMessage[] Pleased = [Img_011, Img_014, Img_015];

    /// <summary>
    /// Text_006 to Text_008 and Text_014 have no entry, so TextReply gives null for them and the
    /// friend stays silent.
    /// </summary>
    static readonly Dictionary<ContactMsgTextType, ContactMessage[]> Texts = new()
    {
        [Text_001] = [Text_002, Img_015], [Text_011] = [Text_002, Img_015], [Text_002] = [Text_002, Text_001],
        [Text_003] = [Text_003],
        [Text_004] = Pleased, [Text_005] = Pleased, [Text_012] = Pleased, [Text_013] = Pleased, [Text_009] = [Img_015],
        [Text_010] = [Img_005],
    };

    /// <summary>
    /// A sticker gets an answer in any case: Img_012 isn't in the table, so Img_001 comes back.
    /// </summary>
    public static ContactMsgEmojiType ImgReply(ContactMsgEmojiType sticker) =>
        Stickers.TryGetValue(sticker, out var answers) ? OneOf(answers) : Img_001;

    /// <summary>Null: nothing to say.</summary>
    public static ContactMessage? TextReply(ContactMsgTextType text) =>
        Texts.TryGetValue(text, out var answers) ? OneOf(answers) : null;

    /// <summary>How the friend takes the end of a game.</summary>
    public static ContactMsgEmojiType gameResult(ContactMsgEmojiType game, CallMsgGameVale player, CallMsgGameVale boy) =>
        BotResult(player, boy) ? OneOf([Img_004, Img_015]) : OneOf([Img_002, Img_003, Img_012, Img_013, Img_008, Img_005]);

    /// <summary>The friend has won.</summary>
    public static bool BotResult(CallMsgGameVale player, CallMsgGameVale boy) => (player, boy) switch
    {
        (CallMsgGameVale.Scissors, CallMsgGameVale.Stone) or (CallMsgGameVale.Cloth, CallMsgGameVale.Scissors)
            or (CallMsgGameVale.Stone, CallMsgGameVale.Cloth) => true,
        ( <= CallMsgGameVale.Six, <= CallMsgGameVale.Six) => boy > player,
        _ => false,
    };

    /// <summary>
    /// The number is filled up to three digits: Text_004 asks for txt_contact_msg_004.
    /// </summary>
    public static string MsgTextLanguage(ContactMsgTextType text) => GameLocalization.Get($"txt_contact_msg_{(int)text:D3}");

    /// <summary>
    /// The list must have at least one entry; there is nothing to pick from an empty one.
    /// </summary>
    public static T OneOf<T>(IReadOnlyList<T> all) => all[Chance.Shared.Next(0, all.Count)];
}

/// <summary>Round faces, and what the two games show.</summary>
static class ContactStickers
{
    /// <summary>
    /// Stickers are drawn on a square of 100 by 100, and the paths in Faces are written for that
    /// size.
    /// </summary>
    const int Side = 100;

    static readonly Dictionary<CallMsgGameVale, string> Hands = new()
    {
        [CallMsgGameVale.Scissors] = "scissors", [CallMsgGameVale.Stone] = "ball", [CallMsgGameVale.Cloth] = "letter",
    };

    /// <summary>Eyes and mouth of each.</summary>
    static readonly (string Eyes, string Mouth)[] Faces =
    [
        ("M34 34 V46 M66 34 V46", "M30 58 Q50 84 70 58"), ("M28 42 Q34 34 40 42 M60 42 Q66 34 72 42", "M36 68 H64"),
        ("M34 36 V44 M66 36 V44", "M34 72 Q50 56 66 72"), ("M28 44 Q34 32 40 44 M60 44 Q66 32 72 44", "M28 56 Q50 90 72 56 Z"),
        ("M34 34 V46 M58 40 H74", "M32 60 Q50 80 68 60"), ("M34 34 V44 M66 34 V44", "M44 66 Q50 58 56 66 Q50 76 44 66 Z"),
        ("M28 36 L40 42 M72 36 L60 42", "M36 66 Q50 60 64 66"), ("M34 34 V46 M66 34 V46", "M42 68 Q50 56 58 68 Q50 82 42 68 Z"),
        ("", ""), ("", ""),
        ("M28 40 H40 M60 40 H72", "M32 60 Q50 78 68 60"),
        ("M30 32 L38 46 M38 32 L30 46 M62 32 L70 46 M70 32 L62 46", "M36 68 Q50 62 64 68"),
        ("M34 34 V46 M66 34 V46", "M36 70 L46 64 L56 70 L66 64"),
        ("M34 32 V48 M66 32 V48", "M30 58 Q50 74 70 58 Q66 84 50 84 Q34 84 30 58 Z"),
        ("M28 44 Q34 34 40 44 M60 44 Q66 34 72 44", "M32 58 Q50 78 68 58"),
    ];

    /// <summary>
    /// Img_001 takes face 0 and Img_015 face 14. The empty faces 8 and 9 keep the places of the two
    /// games, which are caught before. None is clamped to face 0.
    /// </summary>
    public static Sprite Of(ContactMsgEmojiType type) => type switch
    {
        Img_009 => Sprites.Icon("scissors"),
        Img_010 => Of(CallMsgGameVale.Five),
        _ => Face(Faces[Math.Clamp((int)type - 1, 0, Faces.Length - 1)]),
    };

    /// <summary>
    /// What isn't a hand is drawn as a dice with as many eyes as its number.
    /// </summary>
    public static Sprite Of(CallMsgGameVale value) =>
        Hands.TryGetValue(value, out var hand) ? Sprites.Icon(hand) : Dice((int)value);

    static Sprite Face((string Eyes, string Mouth) face) => Sprite.Draw(Side, Side, canvas =>
    {
        // The dark disc is 5 wider than the yellow one above it, and what is left to see is the
        // outline.
        canvas.Disc(50, 50, 48, Brush.Plain(Palette.Plum));
        canvas.Disc(50, 50, 43, Brush.Plain(Palette.Yellow));
        foreach (var line in new[] { face.Eyes, face.Mouth })
            canvas.Shape(line, Brush.Line(Palette.Plum, 7));
    });

    static Sprite Dice(int eyes) => Sprite.Draw(Side, Side, canvas =>
    {
        canvas.Round(Brush.Box(6, 6, 88, 88), 18, Brush.Plain(Palette.Plum));
        canvas.Round(Brush.Box(11, 11, 78, 78), 14, Brush.Plain(Palette.White));
        (float X, float Y)[] places = [(50, 50), (28, 28), (72, 72), (72, 28), (28, 72), (28, 50), (72, 50)];
        // The places are ordered so that slices do: the centre, two opposite corners, the other
        // two corners, then the middles of both sides. Three takes the centre and the first two
        // corners, four skips the centre, and six is everything but the centre.
        foreach (var (x, y) in eyes switch
        {
            1 => places[..1],
            2 => places[1..3],
            3 => places[..3],
            4 => places[1..5],
            5 => places[..5],
            _ => places[1..]
        })
            canvas.Disc(x, y, 8, Brush.Plain(Palette.Rose));
    });
}

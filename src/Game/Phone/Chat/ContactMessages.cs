namespace SnowTown.Phone;

/// <summary>A text to send, or to get from a friend.</summary>
public enum ContactMsgTextType
{
    None = 0,
    Text_001, Text_002, Text_003, Text_004, Text_005, Text_006, Text_007, Text_008, Text_009, Text_010, Text_011, Text_012, Text_013, Text_014,
}

/// <summary>A sticker. Two of them are games: <see cref="Img_009"/> is rock, paper, scissors, <see cref="Img_010"/> a dice.</summary>
public enum ContactMsgEmojiType
{
    None = 0,
    Img_001, Img_002, Img_003, Img_004, Img_005, Img_006, Img_007, Img_008, Img_009, Img_010, Img_011, Img_012, Img_013, Img_014, Img_015,
}

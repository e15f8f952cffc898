namespace SnowTown.Stories;

/// <summary>The faces of those who are only shown as a picture while they speak.</summary>
static class SpeakerPictures
{
    static readonly (string Name, int Face)[] Faces =
        [("StoryCaptain", 7), ("StoryMean", 12), ("StoryJudge", 23), ("StoryBasketball", 31), ("StoryCharacter", 38),
            ("StoryKIss", 44)];

    public static void Register()
    {
        foreach (var (name, face) in Faces)
            Resources.Add(name, () => Sprite.From(Resources.Get<Texture>($"50head/avatar_{face:D2}")!));
    }
}

namespace SnowTown.Records;

/// <summary>How far a new player has been led through the game. The numbers are saved.</summary>
public enum FirstStep
{
    New = 0,
    HasSkied = 1,

    /// <summary>Her dress-up has begun.</summary>
    ChoosesClothes = 2,

    Dressed = 3,

    /// <summary>From here on she goes where she likes.</summary>
    Over = 4,

    /// <summary>To the restaurant.</summary>
    Invited = 5,

    /// <summary>She has nothing more to hear.</summary>
    ToldAll = 6,
}

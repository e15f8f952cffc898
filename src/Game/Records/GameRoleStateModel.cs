/*
 * Keeps the faces and the player's choice of role in one saved record. GameRoleStateData holds the
 * values; GameRoleStateModel passes them on and decides when they are written. Its setters and
 * UpdateRoleData save by themselves, while the lists, the dictionary and selectRoleDB are handed
 * out live, so whoever changes something inside them calls PublicSave afterwards.
 */
using SnowTown.Data;

namespace SnowTown.Records;

/// <summary>Who may stand in a scene. Saved as numbers.</summary>
public enum GameRoleID
{
    /// <summary>
    /// Since the number is what is saved, a role keeps its value for good, and a new role takes a
    /// number not yet used.
    /// </summary>
    Lumo = 0,
    Ava = 1,
    Bella = 2,
    Rose = 3,
    Report = 4,
    Judge = 5,
    LumoCopy = 6,
}

/// <summary>A girl's face and name, as indexes into the lists of shapes and colours.</summary>
public sealed class GameRoleDB
{
    public GameRoleID roleID = GameRoleID.Lumo;
    public string name = "Lumo";
    public int eyeball = 1;
    public int eyebrow;
    public int skincolor = 1;
    public int facesize = 2;
    public int eyesize;
    public int nosesie = 2;
    public int mouthsize = 4;
    public int headsize;
    public int hairColorIndex = -1;   // no dye

    /// <summary>Somebody new.</summary>
    public static GameRoleDB RandomRoleDB()
    {
        const int shapes = 6, brows = 12;
        // Colours come from here and the features are drawn over them. Head size, roleID and name
        // keep their defaults, so the new face is still called Lumo until the caller names it.
        var face = RandomBattlerOrCrewDB();
        (face.eyebrow, face.facesize, face.eyesize) = (Pick(brows), Pick(shapes), Pick(shapes));
        (face.nosesie, face.mouthsize) = (Pick(shapes), Pick(shapes));
        return face;
    }

    /// <summary>The usual features in other colours.</summary>
    public static GameRoleDB RandomBattlerOrCrewDB()
    {
        const int eyes = 12, skins = 8, dyes = 21;
        // What is not set here keeps the field's default, such as nosesie 2 and mouthsize 4. The
        // added 1 makes the lowest dye index 1, so neither 0 nor the -1 for no dye is drawn.
        return new() { eyeball = Pick(eyes), skincolor = Pick(skins), hairColorIndex = 1 + Pick(dyes) };
    }

    static int Pick(int count) => Chance.Shared.Next(0, count);
}

public sealed class GameRoleStateData : IStateData
{
    /// <summary>
    /// Independent of curRoleId: setting one leaves the other as it was.
    /// </summary>
    public GameRoleID curGameRoleId = GameRoleID.Lumo;
    public string curRoleId = "Lumo";
    public List<GameRoleDB> roleDB = [];
    public List<GameRoleDB> roleBaiscDB = [];
    public GameRoleDB selectRoleDB = new();
    public Dictionary<string, string> roleDataDic = [];

    public string GetStateName() => "GameRoleState";
    public string ToLogString() => nameof(GameRoleStateData);
    public override string ToString() => GetStateName();
}

/// <summary>The faces: as they come, and as the player has changed them.</summary>
public sealed class GameRoleStateModel : StateModel<GameRoleStateData>
{
    public List<GameRoleDB> roleDB => _data.roleDB;
    public List<GameRoleDB> roleBaiscDB => _data.roleBaiscDB;
    public GameRoleDB selectRoleDB => _data.selectRoleDB;
    public Dictionary<string, string> roleDataDic => _data.roleDataDic;

    /// <summary>The girl that the player has picked.</summary>
    public GameRoleID curGameRoleId
    {
        get => _data.curGameRoleId;
        set
        {
            _data.curGameRoleId = value;
            Save();
        }
    }

    public string curRoleId
    {
        get => _data.curRoleId;
        set
        {
            _data.curRoleId = value;
            Save();
        }
    }

    public void UpdateRoleData(string roleId, string data)
    {
        // Adds the role or replaces its earlier text.
        _data.roleDataDic[roleId] = data;
        Save();
    }

    public void PublicSave() => Save();
}

using SnowTown.Presentation.Texts;

namespace SnowTown.Phone.Model;

/// <summary>The ten friends of the phone. The names are also those of their roles.</summary>
public enum ContactRoleName
{
    None = 0,
    Boy = 1,
    Evan = 2,
    Charlie = 3,
    Guide = 4,
    Paul = 5,
    Kurt = 6,
    Brian = 7,
    Scott = 8,
    Yuri = 9,
    Victor = 10,
}

public enum ContactNewUnlockType
{
    Locked = 0,

    /// <summary>His first call hasn't been made yet.</summary>
    CanUnlock = 1,
    Unlocked = 2,
}

public enum BoyHobby
{
    None = 0,
    Reading = 1,
    Writing = 2,
    Sports = 3,
    Fitness = 4,
    Technology = 5,
    Fashion = 6,
    Cooking = 7,
    Bakery = 8,
    Food = 9,
    Travel = 10,
    Hiking = 11,
    Camping = 12,
    Music = 13,
    Dance = 14,
    Singing = 15,
    Arts = 16,
    Drawing = 17,
    Painting = 18,
    Gardening = 19,
}

/// <summary>One friend, as he is saved. Hearts mean friendship.</summary>
public sealed class ContactRoleData
{
    static readonly (int Body, int Dress)[] BodiesAndDresses =
        [(8, 8), (10, 4), (5, 5), (9, 2), (7, 7), (6, 6), (3, 3), (1, 1), (4, 10), (2, 9)];

    public ContactRoleName name;

    /// <summary>Kept as it was always stored; nothing shows it.</summary>
    public int aga;
    public int unLockRank;
    public float skill = 1;
    public int relationship;

    // Hearts that he gains, mostly a negative number: in 12 hours, and after a dance.
    public int timeDownRelationship;
    public int showDownRelationship;
    public int minRelationship;
    public int minNecessaryRelationship = 65;
    public bool hadActivity;
    public ContactNewUnlockType isNewUnLock;

    // Ticks, here and below.
    public long lastActivity;
    public List<BoyHobby> Hobby = [];
    public bool hadNewGiftMsg;
    public long lastSendMessageTime;
    public int getGiftNumber;
    public int getMsgNumber;
    public string headID = "", bodyID = "", eyeballID = "", hairID = "", shoesID = "", topID = "", bottomID = "";

    public ContactRoleData()
    {
    }

    public ContactRoleData(
        ContactRoleName name, int aga, int unLockRank, float skill, int relationship, int timeDown, int showDown, int min,
            int necessary)
    {
        (this.name, this.aga, this.unLockRank, this.skill, this.relationship) = (name, aga, unLockRank, skill, relationship);
        (timeDownRelationship, showDownRelationship, minRelationship, minNecessaryRelationship) =
            (timeDown, showDown, min, necessary);
    }

    public List<string> GetDress => [headID, bodyID, eyeballID, "flag_002", hairID, shoesID, bottomID, topID];

    public void InitHobbies(params BoyHobby[] hobbies) => Hobby = [.. hobbies];

    public void InitDress(int number)
    {
        var (body, dress) = (1, 1);
        RoleMapingBodyAndDress(number, ref body, ref dress);
        (headID, bodyID, eyeballID) = ($"Boy_Head_{body:D3}_1", $"Boy_Body_{body:D3}_1", $"Boy_Eyeball_{body:D3}_1");
        (hairID, shoesID) = ($"boy_hair_{body:D3}_1", "boy_shoes_001_1");
        (topID, bottomID) = ($"Boy_Top_{dress:D3}_1", $"Boy_Bottom_{dress:D3}_1");
    }

    /// <summary>Leaves both as they are for a number that no friend has.</summary>
    public static void RoleMapingBodyAndDress(int number, ref int body, ref int dress)
    {
        if (number >= 1 && number <= BodiesAndDresses.Length)
            (body, dress) = BodiesAndDresses[number - 1];
    }
}

public static class ContactRoleExtentations
{
    /// <summary>Its word in the table of texts, and the icon that says it to those who can't read.</summary>
    static readonly Dictionary<BoyHobby, (string Word, string Icon)> Hobbies = new()
    {
        [BoyHobby.Reading] = ("reading", "book"), [BoyHobby.Writing] = ("writing", "letter"), [BoyHobby.Sports] = ("sports", "ball"),
        [BoyHobby.Fitness] = ("fitness", "dumbbell"), [BoyHobby.Technology] = ("technology", "robot"), [BoyHobby.Fashion] = ("fashion", "top"),
        [BoyHobby.Cooking] = ("cooking", "pan"), [BoyHobby.Bakery] = ("bakery", "cake"), [BoyHobby.Food] = ("food", "apple"),
        [BoyHobby.Travel] = ("travel", "globe"), [BoyHobby.Hiking] = ("hiking", "boot"), [BoyHobby.Camping] = ("camping", "tent"),
        [BoyHobby.Music] = ("music", "music"), [BoyHobby.Dance] = ("dance", "party"), [BoyHobby.Singing] = ("singing", "microphone"),
        [BoyHobby.Arts] = ("classical", "palette"), [BoyHobby.Drawing] = ("drawing", "pencil"), [BoyHobby.Painting] = ("painting", "palette"),
        [BoyHobby.Gardening] = ("gardening", "flower"),
    };

    /// <summary>What players call him. Two are stored by what they are.</summary>
    public static string ShownName(this ContactRoleName name) => GameLocalization.Get(name switch
    {
        ContactRoleName.Boy => "txt_name_leo",
        ContactRoleName.Guide => "txt_name_guide",
        _ => $"txt_name_{name}".ToLowerInvariant(),
    });

    public static string HobbyLanguage(this BoyHobby hobby) =>
        Hobbies.TryGetValue(hobby, out var known) ? $"txt_contact_skill_{known.Word}" : "";
    public static string HobbyIcon(this BoyHobby hobby) => Hobbies.TryGetValue(hobby, out var known) ? known.Icon : "heart";
}

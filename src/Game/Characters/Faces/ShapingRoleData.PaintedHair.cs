using System.Buffers.Text;
using System.Text.Json;
using SnowTown.Characters.Roles;
using SnowTown.Data;
using SnowTown.Records;

namespace SnowTown.Characters.Faces;

// Hair that the player painted by hand keeps all its colours, until dye is poured over it. Hair as it grows is kept likewise,
// since the number of a girl's own colour is also that of a dye.
public sealed partial class ShapingRoleData
{
    const string PaintedHairKey = "PaintedHair";

    /// <param name="Below">The dye between the strokes.</param>
    /// <param name="Picture">PNG in base 64; empty without any stroke.</param>
    sealed record PaintedHair(int Below, string Picture)
    {
        public Texture? Read() => Picture is { Length: > 0 } && Base64.IsValid(Picture)
            ? Texture.Read(Convert.FromBase64String(Picture))
            : null;
    }

    [Inject] public GameRoleStateModel roleStateModel { get; set; } = null!;

    string? SavedHair => roleStateModel.roleDataDic.GetValueOrDefault(PaintedHairKey);

    /// <summary>Null when there is paint on it: any dye can wash that off.</summary>
    public int? PouredDye => ReadHair(SavedHair) switch
    {
        null => gameGlobalData.curRoleInfos.hairColorIndex,
        { Picture: "" } hair => hair.Below,
        _ => null,
    };

    /// <summary>As it is now.</summary>
    /// <param name="index">The last dye: where only one can be shown, it is this.</param>
    public void SavePaintedHair(LumoRoleEntity role, int index)
    {
        if (role.Appearance.HairPicture is { } picture)
            SaveHair(SavedJson.Write(new PaintedHair(role.Appearance.HairDye.index, Convert.ToBase64String(picture.ToPng()))));
        Save(face => face.hairColorIndex = index);
    }

    static PaintedHair? ReadHair(string? saved) => Read<PaintedHair>(saved, "Her painted hair");

    static T? Read<T>(string? saved, string what) where T : class
    {
        try
        {
            return saved == null ? null : SavedJson.Read<T>(saved);
        }
        catch (JsonException e)
        {
            Log.Warning($"{what} can't be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Written with the next save.</summary>
    void SaveHair(string? hair)
    {
        if (hair == null)
            roleStateModel.roleDataDic.Remove(PaintedHairKey);
        else
            roleStateModel.roleDataDic[PaintedHairKey] = hair;
    }

    void SaveHairAsItGrows() => SaveHair(SavedJson.Write(new PaintedHair(Natural, "")));
}

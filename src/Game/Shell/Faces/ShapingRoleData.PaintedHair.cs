using System.Buffers.Text;
using System.Text.Json;
using SnowTown.Characters.Roles;
using SnowTown.Data;
using SnowTown.Shell.Records;

namespace SnowTown.Shell.Faces;

// Hair that the player painted by hand keeps all its colours, until dye is poured over it or another girl is chosen.
public sealed partial class ShapingRoleData
{
    const string PaintedHairKey = "PaintedHair";

    /// <param name="Below">The dye between the strokes.</param>
    /// <param name="Picture">PNG in base 64.</param>
    sealed record PaintedHair(int Below, string Picture)
    {
        public Texture? Read() => Picture is { Length: > 0 } && Base64.IsValid(Picture) ? Texture.Read(Convert.FromBase64String(Picture)) : null;
    }

    [Inject] public GameRoleStateModel roleStateModel { get; set; } = null!;

    public bool HasPaintedHair => roleStateModel.roleDataDic.ContainsKey(PaintedHairKey);

    /// <summary>As it is now.</summary>
    /// <param name="index">The last dye: where only one can be shown, it is this.</param>
    public void SavePaintedHair(LumoRoleEntity role, int index)
    {
        if (role.Appearance.HairPicture is { } picture)
            roleStateModel.roleDataDic[PaintedHairKey] = SavedJson.Write(new PaintedHair(role.Appearance.HairDye.index, Convert.ToBase64String(picture.ToPng())));
        Save(face => face.hairColorIndex = index);
    }

    PaintedHair? ReadPaintedHair()
    {
        if (!roleStateModel.roleDataDic.TryGetValue(PaintedHairKey, out var saved))
            return null;
        try
        {
            return SavedJson.Read<PaintedHair>(saved);
        }
        catch (JsonException e)
        {
            Log.Warning($"Her painted hair can't be read: {e.Message}");
            return null;
        }
    }

    void ForgetPaintedHair() => roleStateModel.roleDataDic.Remove(PaintedHairKey);
}

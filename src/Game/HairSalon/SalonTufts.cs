using SnowTown.HairSalon.Tools;

namespace SnowTown.HairSalon;

/// <summary>Four tufts that stick out of her hair, each where the scissors look for it.</summary>
static class SalonTufts
{
    const string Template = "Places/HairTuft";

    const float Shine = 1.3f;   // they are as bright as the hair round them

    /// <summary>Each sticks out in a way of its own.</summary>
    static readonly float[] Leans = [20, 75, -60, 120];

    /// <param name="head">They go with it.</param>
    public static void Add(Transform head, Color hair)
    {
        foreach (var (i, field) in HairSalonScissorsView.Locks.Index())
        {
            var tuft = Resources.Get<ObjectTemplate>(Template)!.Create();
            (tuft.Transform.Position, tuft.Transform.LocalAngles) = (field.Middle, new(0, 0, Leans[i]));
            foreach (var piece in tuft.GetAll<MeshRenderer>(Search.Below))
                piece.Own().Set("_Color", new Color(hair.R * Shine, hair.G * Shine, hair.B * Shine));
            tuft.Add<HairSalonCroppedHairAnim>(anim => (anim.m_SelfIndex, anim.Head) = (i + 1, head));
        }
    }
}

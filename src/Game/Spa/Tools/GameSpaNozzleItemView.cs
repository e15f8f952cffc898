/*
 * Washes her face with a shower that works for as long as it is held over her head, even when the
 * hand is still. Show makes it ready for a category, OnFrame rinses the coat and ticks off places,
 * and the base then takes the tool home and reports that category. The water is a scene object of
 * its own, so OnFrame and Hide have to stop it.
 */
using SnowTown.Look;

namespace SnowTown.Spa.Tools;

/// <summary>A warm shower: foam and cream get wet below it and slide down.</summary>
public sealed class GameSpaNozzleItemView : SpaDragButton
{
    const float FromCamera = 1.62f;   // metres: a hand before her face
    const int Missed = 2;             // places that nobody has to wash

    Particles _water = null!;

    protected override SpaItemData? Places => Girl.Data.m_NozzlePos;
    protected override string Sound => "sound_effect/hair_02_water";

    public static GameSpaNozzleItemView Create(SpaPlateControl plate, SceneObject sheet)
    {
        var nozzle = Add<GameSpaNozzleItemView>(sheet, "nozzle", SpaCategory.Cleanser, tip: new(-18, -52));
        nozzle.m_PlantControl = plate;
        nozzle.At(Corner.Middle, -470, 40);
        nozzle.Object.ActiveSelf = false;
        nozzle._water = new SceneObject("Water").Add<Particles>(water => (water.Loop, water.Settings) = (true, new()
        {
            Rate = 260, Life = new(0.13f, 0.20f), Speed = new(0.9f, 1.2f), Size = new(0.005f, 0.012f), Shape = Emitter.Cone,
            Angle = 16, Extent = new(0.012f),
            From = Color.Hex(0xE8FAFF).WithAlpha(0.9f), To = Color.Hex(0xBFEAFF)
            .WithAlpha(0.3f), Gravity = new(0, -1.5f, 0), World = true, Most = 200,
        }));
        return nozzle;
    }

    public void Show(SpaCategory category)
    {
        m_category = category;
        // Without this, a nozzle that has finished once would refuse the next drag.
        Renew();
        Object.ActiveSelf = true;
        Object.Appear();
    }

    public void Hide()
    {
        _water.Stop();
        Object.ActiveSelf = false;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!IsHeld || m_Finished || Girl.HeadCollider.Below(Tip) is not { } hit)
        {
            _water.Stop();
            return;
        }
        _water.Transform.Position = Camera.Main!.ToWorld(Tip, FromCamera);
        _water.Transform.LookAt(hit.Point);
        _water.Play();
        Girl.Coat.Rinse(hit.Uv, Clock.Delta);
        Girl.Data.m_NozzlePos.Reach(hit.Uv);
        // Left has to drop below 2, so one place may still be open at the end.
        if (Girl.Data.m_NozzlePos.Left >= Missed)
            return;
        // Runs once for each Show: Finish sets m_Finished, and the check at the top turns later
        // frames away.
        Girl.Coat.Melt();
        Finish();
    }
}

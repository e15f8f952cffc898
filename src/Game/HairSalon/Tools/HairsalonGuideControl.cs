using SnowTown.Look;
using SnowTown.Look.Parts;

namespace SnowTown.HairSalon.Tools;

/// <summary>A hand that carries the tool to where it is needed, until a finger does it.</summary>
public sealed class HairsalonGuideControl : SceneComponent
{
    const float FirstWait = 5, Every = 8, Shows = 3.2f, LookAgain = 0.5f;   // seconds

    Routine? _hints;
    Hand? _hand;

    /// <param name="wait">The child has just had the tool in the hand; else it is new.</param>
    public void PlayGuide(HairSalonBaseItem tool, bool wait)
    {
        StopGuide();
        _hints = Run(Hints(tool, wait));
    }

    public void StopGuide()
    {
        _hints?.Stop();
        _hand.OrNone()?.Object.Destroy();
        _hand = null;
    }

    IEnumerator Hints(HairSalonBaseItem tool, bool wait)
    {
        if (wait)
            yield return Wait.Seconds(FirstWait);
        while (tool.Exists())
        {
            while (Hand.IsShown)
                yield return Wait.Seconds(LookAgain);
            Vector2[] way = [Interface.ToScreen(tool.Transform.Position), .. tool.Goals];
            var shows = 0f;
            if (way.Length > 1)
            {
                _hand = Ui.Hand(Object);
                _hand.Drag(Array.ConvertAll(way, place => Interface.PointOn(Transform, place)));
                shows = MathF.Max(Shows, _hand.Round);
            }
            yield return Wait.Seconds(shows);
            _hand.OrNone()?.Object.Destroy();
            yield return Wait.Seconds(Every - shows);
        }
    }
}

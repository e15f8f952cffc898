using SnowTown.Look;
using SnowTown.Look.Parts;

namespace SnowTown.HairSalon.Tools;

/// <summary>A hand that carries the tool to the next place, until a finger does it.</summary>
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
            while (SceneObject.FindAll<Hand>().Any())   // two would say nothing
                yield return Wait.Seconds(LookAgain);
            if (tool.Goal is { } goal)
            {
                _hand = Ui.Hand(Object);
                _hand.Drag(Interface.PointOn(Transform, Interface.ToScreen(tool.Transform.Position)), Interface.PointOn(Transform, goal));
            }
            yield return Wait.Seconds(Shows);
            _hand.OrNone()?.Object.Destroy();
            yield return Wait.Seconds(Every - Shows);
        }
    }
}

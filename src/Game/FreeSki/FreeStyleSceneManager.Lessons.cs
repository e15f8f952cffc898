/*
 * Runs the lessons of the first run. A touched trigger leads through BeginGuide, which stops the
 * clock and shows the stroke; the runner then calls OnDoGuideControl, which lets time go on and
 * ticks the lesson off in needGuideType. When that list is empty, thisTimeGuideOver shuts the way
 * in.
 */
using SnowTown.FreeSki.Runner;
using SnowTown.Publishing.Analytics;

namespace SnowTown.FreeSki;

// The first run teaches four strokes; time stands still until she has made the right one.
public sealed partial class FreeStyleSceneManager
{
    static readonly (string Trigger, GuideType Type, string Event)[] Lessons =
    [
        ("GuideTrigger_Jump", GuideType.Jump, "FirstTimeFlow_5_jump_tutorial_completed"),
        ("GuideTrigger_Left", GuideType.Left, "FirstTimeFlow_7_left_tutorial_completed"),
        ("GuideTrigger_Right", GuideType.Right, "FirstTimeFlow_8_right_tutorial_completed"),
        ("GuideTrigger_Slide", GuideType.Slide, "FirstTimeFlow_6_duck_tutorial_completed"),
    ];

    readonly List<GuideType> needGuideType = [GuideType.Jump, GuideType.Left, GuideType.Right, GuideType.Slide];

    void OnColliderGuideTrigger(SceneObject other)
    {
        if (skilData.thisTimeGuideOver)
            return;
        foreach (var (trigger, type, _) in Lessons)
        {
            if (!other.Name.Contains(trigger))
                continue;
            // Switched off before time stops, so the same trigger can't begin its lesson again.
            other.ActiveSelf = false;
            BeginGuide(type);
            return;
        }
    }

    void BeginGuide(GuideType type)
    {
        skiRole!.SetGuideType(type);
        Clock.Scale = 0;
        guideControl.PlaceBeside(skiRole.Transform);
        guideControl.ShowGuide(type);
    }

    void OnDoGuideControl(GuideType type)
    {
        Clock.Scale = 1;
        guideControl.ControlAllGuide(false);
        skiRole!.SetGuideType(GuideType.None);
        // Remove is true only the first time, so a stroke taught twice is logged once.
        if (needGuideType.Remove(type))
            LumoFlurry.LogEvent(Array.Find(Lessons, lesson => lesson.Type == type).Event);
        if (needGuideType.Count > 0)
            return;
        // OnColliderGuideTrigger returns at once from now on, whatever triggers still lie ahead.
        skilData.thisTimeGuideOver = true;
        LumoFlurry.LogEvent("FirstTimeFlow_9_all_tutorials_completed");
        skilData.GuideNum++;
    }
}

namespace SnowTown.FreeSki.Course;

/// <summary>Passing one of these begins a lesson, whatever lane she is on.</summary>
static class LessonMarks
{
    [Template("GuideTrigger_Jump"), Template("GuideTrigger_Left"), Template("GuideTrigger_Right"), Template("GuideTrigger_Slide")]
    static void Build(SceneObject root) =>
        root.Add<BoxCollider>(box => (box.IsTrigger, box.Size, box.Center) = (true, new(24, 4, 0.5f), new(0, 2, 0)));
}

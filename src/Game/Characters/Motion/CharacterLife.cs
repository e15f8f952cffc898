namespace SnowTown.Characters.Motion;

/// <summary>Makes a fresh skeleton breathe, look around and play clips.</summary>
static class CharacterLife
{
    const string Standing = "du_standby";
    const int People = 1000;

    static readonly PerRun<StateGraph> _rest = new(() => AnimatorControllers.Make("clip/", [Standing]));

    /// <summary>Just standing there.</summary>
    public static StateGraph Rest => _rest.Value;

    public static void Begin(SceneObject skeleton)
    {
        skeleton.Add<LivingFigure>(life => life.Person = Chance.Shared.Next(0, People));
        // friends don't move alike
        skeleton.Add<StateMachine>(machine => machine.Graph = Rest).Play(Standing, Chance.Shared.Next(0f, 1f));
    }
}

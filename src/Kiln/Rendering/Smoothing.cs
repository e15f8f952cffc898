namespace Kiln;

/// <summary>
/// On screens that aren't refreshed 60 times a second a picture shows a moment between the last two steps, or movement would
/// tremble. Only what is drawn is blended; game values never are.
/// </summary>
static class Smoothing
{
    /// <summary>Metres; what moved farther in one step was put somewhere else.</summary>
    public const float Jump = 3;

    sealed class State
    {
        public int Steps;
        public float Share = 1;
    }

    static readonly PerRun<State> _state = new(() => new State());

    /// <summary>How much of the way from the last step but one to the last is shown; 1 = the game as it is.</summary>
    public static float Share { get => _state.Value.Share; set => _state.Value.Share = value; }

    public static int Steps => _state.Value.Steps;

    /// <summary>Keeps where everything is, after each step of a game that is shown smoothly.</summary>
    public static void Remember()
    {
        _state.Value.Steps++;
        foreach (var camera in Live.Cameras)
            camera.Seen.Remember(camera.Transform.ToWorldMatrix);
        foreach (var mesh in Live.Meshes)
            mesh.Seen.Remember(mesh.Transform.ToWorldMatrix);
        Graphics.Painter.Remember();
        CanvasDrawer.Remember();
    }

    public static bool IsJump(in Matrix4x4 from, in Matrix4x4 to, float jump = Jump) =>
        Vector3.DistanceSquared(from.Translation, to.Translation) > jump * jump;
}

/// <summary>Where a thing was after the last two steps.</summary>
struct SeenPlace
{
    Matrix4x4 _before, _now;
    int _steps;

    public void Remember(in Matrix4x4 place, float jump = Smoothing.Jump)
    {
        var isKnown = _steps == Smoothing.Steps - 1 && !Smoothing.IsJump(_now, place, jump);
        _before = isKnown ? _now : place;
        _now = place;
        _steps = Smoothing.Steps;
    }

    /// <summary>Where to draw it; a thing made since the last step is where it is.</summary>
    public readonly Matrix4x4 Between(in Matrix4x4 place) =>
        Smoothing.Share >= 1 || _steps != Smoothing.Steps || _before == _now
            ? place
            : Matrix4x4.Lerp(_before, _now, Smoothing.Share);
}

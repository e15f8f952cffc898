namespace SnowTown.HairSalon.Tools;

/// <summary>
/// The thing itself, once it has left the tray: before her hair, where the finger is. It swings after the hand.
/// </summary>
public sealed class ToolInHand : SceneComponent
{
    const float GrowSeconds = 0.18f;
    const float Swing = 30, Widest = 22, Heavy = 9;   // degrees for each metre a second, degrees, how soon it hangs again
    const float Turns = 12;

    Vector3 _last;
    Vector3 _place;
    float _lean, _turn, _wantedTurn, _beside;

    public static ToolInHand Take(string model)
    {
        var tool = Resources.Get<ObjectTemplate>($"Places/Salon{model}")!.Create();
        tool.Transform.LocalScale = new(0.4f);
        Tween.Scale(tool, Vector3.One, GrowSeconds).With(Ease.OutBack);
        return tool.Add<ToolInHand>();
    }

    /// <summary>Degrees round the line of sight.</summary>
    public float Tilt { get; set; }

    /// <param name="way">1: to our left, as it was made; -1: to our right.</param>
    /// <param name="beside">How far from the finger, in metres.</param>
    public void Face(int way, float beside)
    {
        _wantedTurn = way > 0 ? 0 : 180;
        _beside = beside;
    }

    public void MoveTo(Vector2 screen)
    {
        var place = new Vector3(HairOnPlane.At(screen), HairOnPlane.PlaneZ);
        if (_last == default)
            _last = place;
        _place = place;
    }

    protected override void OnFrame()
    {
        if (Clock.Delta <= 0)
            return;
        var place = _place;
        var pulled = Math.Clamp((place.X - _last.X) / Clock.Delta * Swing, -Widest, Widest);
        _lean += (pulled - _lean) * MathF.Min(1, Heavy * Clock.Delta);
        _last = place;
        _turn += (_wantedTurn - _turn) * MathF.Min(1, Turns * Clock.Delta);
        Transform.Position = place + new Vector3(-_beside * MathF.Cos(float.DegreesToRadians(_turn)), 0, 0);
        var towards = Camera.Main!.Transform.Position - place;
        Transform.Angles = new(0, float.RadiansToDegrees(MathF.Atan2(towards.X, towards.Z)) + _turn, _lean + Tilt);
    }
}

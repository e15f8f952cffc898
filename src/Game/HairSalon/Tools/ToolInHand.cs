namespace SnowTown.HairSalon.Tools;

/// <summary>The thing itself, once it has left the tray: before her hair, where the finger is. It swings after the hand.</summary>
public sealed class ToolInHand : SceneComponent
{
    const float GrowSeconds = 0.18f;
    const float Swing = 30, Widest = 22, Heavy = 9;   // degrees for each metre a second, degrees, how soon it hangs again

    Vector3 _last;
    float _lean;

    public static ToolInHand Take(string model)
    {
        var tool = Resources.Get<ObjectTemplate>($"Places/Salon{model}")!.Create();
        tool.Transform.LocalScale = new(0.4f);
        Tween.Scale(tool, Vector3.One, GrowSeconds).With(Ease.OutBack);
        return tool.Add<ToolInHand>();
    }

    /// <summary>Degrees round the line of sight.</summary>
    public float Tilt { get; set; }

    public void MoveTo(Vector2 screen)
    {
        var place = new Vector3(HairOnPlane.At(screen), HairOnPlane.PlaneZ);
        if (_last == default)
            _last = place;
        Transform.Position = place;
    }

    protected override void OnFrame()
    {
        if (Clock.Delta <= 0)
            return;
        var place = Transform.Position;
        var pulled = Math.Clamp((place.X - _last.X) / Clock.Delta * Swing, -Widest, Widest);
        _lean += (pulled - _lean) * MathF.Min(1, Heavy * Clock.Delta);
        _last = place;
        var towards = Camera.Main!.Transform.Position - place;
        Transform.Angles = new(0, float.RadiansToDegrees(MathF.Atan2(towards.X, towards.Z)), _lean + Tilt);
    }
}

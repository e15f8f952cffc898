namespace SnowTown.Backstage.SceneService;

/// <summary>Since when something goes on, to tell the log how long it took.</summary>
readonly record struct Lap(float Real, float Game, int Frame)
{
    public static Lap Begin() => new(Clock.RealNow, Clock.Now, Clock.Frame);

    public float RealSeconds => Clock.RealNow - Real;
    public float GameSeconds => Clock.Now - Game;
    public int Frames => Clock.Frame - Frame;
}

namespace SnowTown.Shell.Map;

/// <summary>Shows pictures one after the other, round and round.</summary>
public sealed class SpriteAnimation : SceneComponent
{
    public Sprite[] m_Sprites { get; set; } = [];

    /// <summary>Seconds for each.</summary>
    public float timeDuration { get; set; } = 0.1f;

    /// <summary>It begins with this one whenever it appears.</summary>
    public int StartFarme { get; set; }

    protected override void OnEnabled() => Run(Play());

    IEnumerator Play()
    {
        var picture = Object.Get<Picture>()!;
        for (var i = StartFarme; i < m_Sprites.Length; i = (i + 1) % m_Sprites.Length)
        {
            picture.Sprite = m_Sprites[i];
            yield return Wait.Seconds(timeDuration);
        }
    }
}

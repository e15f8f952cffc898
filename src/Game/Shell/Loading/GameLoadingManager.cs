/*
 * Eases a bar towards the progress that arrives by signal, and sends a second signal once the bar
 * has caught up with a finished load. LoadProgress only stores the target; OnFrame moves the fill
 * and decides when loading is over. The snow runs beside this and has no part in it.
 */
using SnowTown.Kit;
using SnowTown.Presentation;

namespace SnowTown.Shell.Loading;

/// <summary>A screen whose bar follows the loading progress that others report.</summary>
public sealed class GameLoadingManager : GameView
{
    const float Rate = 5;             // share of the rest a second
    const float NearlyThere = 0.01f;
    const float SnowFromX = 80, SnowToX = -40, SnowSeconds = 1;

    public Picture m_ProcressBarImage = null!;
    public SceneObject m_BigSnowImage = null!;
    public SceneObject m_EffectSnowImage = null!;

    float mProcressBar;
    bool mFinished;

    public void LoadProgress(float progress)
    {
        // A target of zero counts as nothing reported yet. AddListeners leaves the bar full, so it
        // has to be emptied here before it can grow.
        if (mProcressBar == 0)
            m_ProcressBarImage.FillAmount = 0;
        mProcressBar = progress;
    }

    /// <summary>Small flakes that drift across, one after the other.</summary>
    IEnumerator PlaySnowEffect()
    {
        while (true)
        {
            Tween.Cancel(m_EffectSnowImage);
            m_EffectSnowImage.Transform.LocalPosition = new(SnowFromX, Chance.Shared.Next(10f, 20f), 0);
            m_EffectSnowImage.Transform.LocalScale = new(Chance.Shared.Next(0.6f, 1.5f));
            Tween.MoveAxis(m_EffectSnowImage, Axis.X, SnowToX, SnowSeconds);
            yield return Wait.Seconds(SnowSeconds);
            yield return Wait.EndOfFrame;
        }
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        m_ProcressBarImage.FillAmount = 1;
        Listen(LumoSignals.SceneLoadProgress, LoadProgress);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Tween.TurnBy(m_BigSnowImage, new(0, 0, 180), 1).With(Ease.Linear).Repeat(-1);
        Run(PlaySnowEffect());
    }

    protected override void OnFrame()
    {
        if (mProcressBar == 0 || mFinished)
            return;
        var bar = m_ProcressBarImage;
        // The step is a share of the rest: from 0 towards 1, a frame of 0.1 seconds adds 0.5. The
        // cap of 1 makes a long frame land on the target, not beyond it. A target below the fill
        // leaves the bar where it is.
        if (bar.FillAmount <= mProcressBar)
            bar.FillAmount += (mProcressBar - bar.FillAmount) * Math.Min(1, Rate * Clock.Delta);
        if (mProcressBar < 1 || mProcressBar - bar.FillAmount >= NearlyThere)
            return;
        mFinished = true;
        LumoSignals.SceneLoadProgressFinish.Dispatch(true);
    }
}

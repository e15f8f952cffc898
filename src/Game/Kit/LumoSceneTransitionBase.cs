namespace SnowTown.Kit;

/// <summary>What covers the screen while scenes change. Both routines run in real time and end when their motion does.</summary>
public abstract class LumoSceneTransitionBase : SceneComponent
{
    public abstract IEnumerator TransitionInAsync();
    public abstract IEnumerator TransitionOutAsync();

    /// <summary>The new scene is there, and not to be seen yet.</summary>
    public virtual void Cover() { }

    public void TransitionIn(Action? endAction = null) => Run(LumoWait.WaitForYield(TransitionInAsync(), endAction));
    public void TransitionOut(Action? endAction = null) => Run(LumoWait.WaitForYield(TransitionOutAsync(), endAction));
}

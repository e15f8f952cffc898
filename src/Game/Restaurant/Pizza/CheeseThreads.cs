/*
 * Spans three cheese threads between the eater's mouth and the piece while a clip plays. OnStart
 * listens to the ClipPlayer on the same object: Spans makes the threads, Snaps removes them one by
 * one. In between OnLateFrame lays each anew from head to Piece, so Piece must be set before the
 * threads appear.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;

namespace SnowTown.Restaurant.Pizza;

/// <summary>From her lips to the piece: the longer they get, the thinner, until they snap one after the other.</summary>
sealed class CheeseThreads : SceneComponent
{
    public const string Spans = "threads", Snaps = "threads snap";

    const int Count = 3;
    const float Apart = 0.06f;   // seconds
    const float OnLip = 0.008f, OnPiece = 0.022f;
    const float Thickness = 0.0032f, Stretched = 0.05f;   // metres

    static readonly Vector3 Mouth = new(0, 0.048f, 0.128f);   // from the head's bone

    readonly List<SceneObject> _threads = [];
    Transform? _head;

    public Transform Piece { get; set; } = null!;

    protected override void OnStart() => Object.Get<ClipPlayer>()!.Event += call =>
    {
        if (call == Spans)
            Span();
        else if (call == Snaps)
            Run(Snap());
    };

    void Span()
    {
        // Without this bone no thread is made, and the other methods find an empty list.
        _head = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Transform.Find("Bip001 Head");
        for (var i = 0; i < Count && _head != null; i++)
            _threads.Add(Resources.Get<ObjectTemplate>("Food/CheeseThread")!.Create());
    }

    IEnumerator Snap()
    {
        foreach (var thread in _threads)
        {
            // It stays in the list, hence the Exists check in OnLateFrame.
            thread.Destroy();
            yield return Wait.Seconds(Apart);
        }
    }

    protected override void OnLateFrame()
    {
        for (var i = 0; i < _threads.Count; i++)
            if (_threads[i].Exists() && _head != null)
                Stretch(_threads[i].Transform, _head.ToWorld(Mouth) + new Vector3((i - 1) * OnLip, 0, 0),
                    Piece.ToWorld(new Vector3(0, 7, 16)) + new Vector3((i - 1) * OnPiece, 0, 0));
    }

    static void Stretch(Transform thread, Vector3 from, Vector3 to)
    {
        var length = MathF.Max(Vector3.Distance(from, to), 0.001f);
        // At 0.1 metres the thread has half its thickness, 0.0016; below about 0.038 metres the
        // factor stops at 1.3.
        var thin = MathF.Min(1.3f, Stretched / length) * Thickness;
        thread.Position = from;
        thread.LocalScale = new(thin, thin, length);
        thread.Rotation = Turns.Look((to - from) / length);
    }

    /// <summary>
    /// Snap may not have run, or only halfway; OrNone passes over those already gone.
    /// </summary>
    protected override void OnDestroyed() => _threads.ForEach(thread => thread.OrNone()?.Destroy());
}

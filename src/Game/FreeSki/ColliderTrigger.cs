/*
 * Listens to the Entered event of the body or collider on its own object and passes the other
 * side's object on to onEnter. The source is chosen on wake and let go of on destruction.
 */
namespace SnowTown.FreeSki;

/// <summary>Tells who has touched its object: the collider's object for a body, the body's object for a collider.</summary>
public sealed class ColliderTrigger : SceneComponent
{
    Body? _body;
    Collider? _collider;

    public Action<SceneObject, ColliderTrigger>? onEnter { get; set; }

    protected override void OnWake()
    {
        _body = Object.Get<Body>();
        // The collider is used only where there is no body, so an object with both doesn't report
        // through two events.
        _collider = _body == null ? Object.Get<Collider>() : null;
        if (_body != null)
            _body.Entered += OnBodyEntered;
        if (_collider != null)
            _collider.Entered += OnColliderEntered;
    }

    protected override void OnDestroyed()
    {
        if (_body != null)
            _body.Entered -= OnBodyEntered;
        if (_collider != null)
            _collider.Entered -= OnColliderEntered;
    }

    void OnBodyEntered(Collider collider) => onEnter?.Invoke(collider.Object, this);
    void OnColliderEntered(Body body) => onEnter?.Invoke(body.Object, this);
}

namespace SnowTown.Styling;

/// <summary>Each kind of things to wear has its own view of her.</summary>
public abstract class WardrobeCameraController<TCategory> : StylingCameraController where TCategory : StylingCategory
{
    /// <summary>The things of a kind are on the wheel.</summary>
    protected abstract Signal<TCategory> Shown { get; }

    /// <summary>Null: all of her.</summary>
    protected abstract CameraPose? CloseUpOf(string categoryID);

    /// <summary>Where the view is better than from the close-up itself.</summary>
    protected virtual CameraPose? SeeingAsFrom(string categoryID) => null;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(Shown, kind => LookFrom(CloseUpOf(kind.CategoryID), SeeingAsFrom(kind.CategoryID)));
    }
}

/*
 * Holds the vocabulary for how a popup ended and what state its content is in, with delegates that
 * pass a modal handle on.
 */
using SnowTown.Presentation.Modals;

namespace SnowTown.Publishing.Pages;

/// <summary>How a popup ended.</summary>
public enum PopupEndResult
{
    Unknown,
    Fail,
    ContentConsumed,
    Close,
    NoContent,
}

/// <summary>What a location reports of its content.</summary>
public enum ContentState
{
    Ready,
    NotReady,
    Showing,
    Closed,
    Unknown,
}

public readonly record struct PopupResult(PopupEndResult Result, object? Payload)
{
    /// <summary>
    /// Leaves Payload null, so receivers must be ready for a result without one.
    /// </summary>
    public static explicit operator PopupResult(PopupEndResult result) => new(result, null);
}

public delegate void PopupResultHandler(IModalHandle handle, PopupResult result);
public delegate void PopupHandleReceiver(IModalHandle handle);

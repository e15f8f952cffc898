/*
 * Translates one SDL event at a time for Window.Pump, which feeds the result to InputSystem and
 * checks the event for a window change when the result is null. Mouse and finger positions both
 * pass through ToScreen, so they share one coordinate system measured on the picture, not the
 * window. The finger table is the only state kept between calls, so a finger's events must arrive
 * in order, its release included.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Kiln;

/// <summary>Turns the window's events into the engine's: screen units, our keys.</summary>
static unsafe class WindowInput
{
    /// <summary>
    /// A slot holds the SDL id of a finger that is down, and 0 marks it free; the pointer number is
    /// the index plus one.
    /// </summary>
    static readonly PerRun<ulong[]> _fingers = new(() => new ulong[10]);

    /// <summary>
    /// A held key repeats only if IsEditing accepts it; other repeats give null and are dropped.
    /// Keys that KeyOf doesn't know still produce an event, with Key.None.
    /// </summary>
    public static InputEvent? Translate(in SDL_Event e) => e.Type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_MOTION when !IsFinger(e.motion.which) =>
            new(InputKind.PointerMoved, ToScreen(e.motion.x, e.motion.y)),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when !IsFinger(e.button.which) => Button(InputKind.PointerDown, e.button),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when !IsFinger(e.button.which) => Button(InputKind.PointerUp, e.button),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL => new(InputKind.Scrolled, ToScreen(e.wheel.mouse_x, e.wheel.mouse_y), Scroll: new(e.wheel.x, e.wheel.y)),
        SDL_EventType.SDL_EVENT_FINGER_DOWN => Finger(InputKind.PointerDown, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_MOTION => Finger(InputKind.PointerMoved, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_UP => Finger(InputKind.PointerUp, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_CANCELED => Finger(InputKind.PointerLost, e.tfinger),
        SDL_EventType.SDL_EVENT_KEY_DOWN when !e.key.repeat || IsEditing(e.key.scancode) =>
            new(InputKind.KeyDown, Key: KeyOf(e.key.scancode)),
        SDL_EventType.SDL_EVENT_KEY_UP => new(InputKind.KeyUp, Key: KeyOf(e.key.scancode)),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => new(InputKind.Typed, Text: Marshal.PtrToStringUTF8((nint)e.text.text)),
        _ => null,
    };

    /// <summary>Touch screens also pretend to be a mouse; the fingers themselves are enough.</summary>
    static bool IsFinger(SDL_MouseID which) => which == SDL_TOUCH_MOUSEID;

    /// <summary>
    /// Mouse buttons get numbers from 0 downwards, so they can't collide with fingers, which count
    /// from 1.
    /// </summary>
    static InputEvent Button(InputKind kind, in SDL_MouseButtonEvent e) =>
        new(kind, ToScreen(e.x, e.y), e.button switch { 1 => 0, 3 => -1, _ => -2 });

    static InputEvent Finger(InputKind kind, in SDL_TouchFingerEvent e)
    {
        int width, height;
        // SDL gives finger positions as shares of the window, 0 to 1; ToScreen expects window
        // units, as the mouse has them.
        SDL_GetWindowSize(Gpu.Window, &width, &height);
        var input = new InputEvent(kind, ToScreen(e.x * width, e.y * height), Number(e.fingerID));
        // Freed only after Number has looked the finger up, so that the release still carries the
        // number of its press.
        if (kind is InputKind.PointerUp or InputKind.PointerLost)
            _fingers.Value[input.Pointer - 1] = 0;
        return input;
    }

    /// <summary>The lowest free number, from 1 on, while the finger is down.</summary>
    static int Number(SDL_FingerID id)
    {
        var fingers = _fingers.Value;
        var at = Array.IndexOf(fingers, (ulong)id);
        // A new finger takes the first free slot: with 1 and 3 down it becomes 2. When all ten are
        // taken it takes over number 1.
        if (at < 0)
            at = Math.Max(Array.IndexOf(fingers, 0UL), 0);
        fingers[at] = (ulong)id;
        return at + 1;
    }

    static Vector2 ToScreen(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(Gpu.Window);
        var picture = Window.Picture;
        // The picture is 768 units high at any size. In a 1000 × 1000 window with density 1 it is
        // 750 pixels high above a bar of 125, so the point (500, 125) becomes (512, 768), its top
        // edge.
        var unit = 768f / picture.Height;
        // SDL counts y from the top, the picture from the bottom. Points on the bars fall outside
        // the picture's range, below 0 for instance.
        return new((x * density - picture.X) * unit, (Window.Size.Height - y * density - picture.Y) * unit);
    }

    static bool IsEditing(SDL_Scancode code) =>
        code is SDL_Scancode.SDL_SCANCODE_BACKSPACE or SDL_Scancode.SDL_SCANCODE_DELETE or SDL_Scancode.SDL_SCANCODE_LEFT
            or SDL_Scancode.SDL_SCANCODE_RIGHT;

    /// <summary>
    /// The ranges rely on Key listing its letters, digits and F keys in SDL's order. 0 stands apart
    /// because SDL places it after 9.
    /// </summary>
    static Key KeyOf(SDL_Scancode code) => code switch
    {
        >= SDL_Scancode.SDL_SCANCODE_A and <= SDL_Scancode.SDL_SCANCODE_Z => Key.A + (code - SDL_Scancode.SDL_SCANCODE_A),
        >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_9 => Key.Number1 + (code - SDL_Scancode.SDL_SCANCODE_1),
        SDL_Scancode.SDL_SCANCODE_0 => Key.Number0,
        >= SDL_Scancode.SDL_SCANCODE_F1 and <= SDL_Scancode.SDL_SCANCODE_F12 => Key.F1 + (code - SDL_Scancode.SDL_SCANCODE_F1),
        SDL_Scancode.SDL_SCANCODE_ESCAPE or SDL_Scancode.SDL_SCANCODE_AC_BACK => Key.Escape,
        SDL_Scancode.SDL_SCANCODE_RETURN or SDL_Scancode.SDL_SCANCODE_KP_ENTER => Key.Enter,
        SDL_Scancode.SDL_SCANCODE_SPACE => Key.Space,
        SDL_Scancode.SDL_SCANCODE_TAB => Key.Tab,
        SDL_Scancode.SDL_SCANCODE_BACKSPACE => Key.Backspace,
        SDL_Scancode.SDL_SCANCODE_DELETE => Key.Delete,
        SDL_Scancode.SDL_SCANCODE_LEFT => Key.Left,
        SDL_Scancode.SDL_SCANCODE_RIGHT => Key.Right,
        SDL_Scancode.SDL_SCANCODE_UP => Key.Up,
        SDL_Scancode.SDL_SCANCODE_DOWN => Key.Down,
        SDL_Scancode.SDL_SCANCODE_HOME => Key.Home,
        SDL_Scancode.SDL_SCANCODE_END => Key.End,
        SDL_Scancode.SDL_SCANCODE_PAGEUP => Key.PageUp,
        SDL_Scancode.SDL_SCANCODE_PAGEDOWN => Key.PageDown,
        SDL_Scancode.SDL_SCANCODE_LSHIFT or SDL_Scancode.SDL_SCANCODE_RSHIFT => Key.Shift,
        SDL_Scancode.SDL_SCANCODE_LCTRL or SDL_Scancode.SDL_SCANCODE_RCTRL => Key.Control,
        SDL_Scancode.SDL_SCANCODE_LALT or SDL_Scancode.SDL_SCANCODE_RALT => Key.Alt,
        _ => Key.None,
    };
}

/*
 * Moves a ball along fireBallPos, one place per tap. Fly stops the floating, moves and scales the
 * ball, and lets it float again at the new place; at the last place Return first brings it up from
 * below to the start. posIndex holds the place, and isMoveing keeps a second flight from starting
 * meanwhile.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Tweens;

namespace SnowTown.FreeSki.Guides;

/// <summary>A ball that floats. Tapped, it flies to its next place and grows; from the last one it comes back.</summary>
public sealed class FireBallControl : LumoUINormalButton
{
    const float FlySeconds = 5, ReturnSeconds = 1;
    const float Growth = 0.4f, FloatHeight = 38;

    static readonly Vector3 BelowTheScreen = new(239.6f, -500, 0);

    public LumoTweenPosition Fireball = null!, Shadow = null!;
    /// <summary>
    /// Index 0 is where it rests at first and after Return. Flying needs at least one more place.
    /// </summary>
    public Vector3[] fireBallPos = [new(239.6f, -317.3f, 0), new(517, 24, 0), new(815, 499, 0)];
    public Vector3 shadowHidePos = new(164, -84, 0), shadowShowPos = new(178, -354.7f, 0);

    bool isMoveing;
    int posIndex;

    protected override void OnClick()
    {
        if (!isMoveing)
            Run(Fly());
    }

    IEnumerator Fly()
    {
        // The floating tweens have to be off, or they would pull at the same positions as the
        // flight.
        ControlFloating(false);
        yield return null;   // the finger lets go first, which gives the ball its size back
        posIndex++;
        MoveBall(fireBallPos[posIndex], FlySeconds);
        // Grows with the place: 1.4 at index 1, 1.8 at index 2.
        Tween.Scale(Fireball.Object, new(1 + posIndex * Growth), FlySeconds);
        if (posIndex == 1)
            MoveShadow(shadowHidePos, 0, FlySeconds);
        yield return Wait.Seconds(FlySeconds);
        // Return sets posIndex to 0, so the next tap can't step past the end of the array.
        if (posIndex == fireBallPos.Length - 1)
            yield return Return();
        var place = Fireball.Transform.LocalPosition;
        // Floats up from where it now is: at y = 24 between 24 and 62.
        Fireball.positionRange = new(place, place + Vector3.UnitY * FloatHeight);
        ControlFloating(true);
    }

    IEnumerator Return()
    {
        posIndex = 0;
        Fireball.Transform.LocalScale = Vector3.One;
        Fireball.Transform.LocalPosition = Shadow.Transform.LocalPosition = BelowTheScreen;
        MoveBall(fireBallPos[0], ReturnSeconds);
        MoveShadow(shadowShowPos, 1, ReturnSeconds);
        yield return Wait.Seconds(ReturnSeconds);
    }

    void MoveBall(Vector3 place, float seconds) => Tween.Move(Fireball.Object, place, seconds);

    void MoveShadow(Vector3 place, float alpha, float seconds)
    {
        Tween.Move(Shadow.Object, place, seconds);
        Tween.Fade(Shadow.Object, alpha, seconds);
    }

    void ControlFloating(bool floats)
    {
        isMoveing = !floats;
        Fireball.Enabled = Shadow.Enabled = floats;
        if (MainImage.Exists())
            MainImage.TakesTouches = floats;
    }
}

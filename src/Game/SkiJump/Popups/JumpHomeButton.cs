/*
 * Reads haveShowFinishJump once, when the button registers. While that is false, its pictures,
 * inactive ones too, turn grey, the press motion is off and clicks don't reach the base class. A
 * later change of the flag shows only when the button registers again.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look.Parts;
using SnowTown.Stories.FirstTime;

namespace SnowTown.SkiJump.Popups;

/// <summary>Grey until the first jump game has ended: the story waits for it.</summary>
public sealed class JumpHomeButton : LumoUINormalButton
{
    public Material _greyMaterial = new(Shader.Find("Grey")!);

    bool _isDisabled;

    [Inject] public FTUEControl FTUEControl { get; set; } = null!;

    protected override void OnRegister()
    {
        base.OnRegister();
        _isDisabled = !FTUEControl.haveShowFinishJump;
        if (!_isDisabled)
            return;
        foreach (var picture in Object.GetAll<Picture>(Search.Below | Search.Inactive))
            picture.Material = _greyMaterial;
        Object.Get<PressMotion>()?.Usable = false;
    }

    protected override void OnClick()
    {
        if (!_isDisabled)
            base.OnClick();
    }
}

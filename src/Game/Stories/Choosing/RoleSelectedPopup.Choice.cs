/*
 * Builds the popup in which the player picks a girl, and carries out the choice. Look lays out one
 * button for each entry of RoleChoice.All, in that order. The same index then stands for a girl in
 * Buttons, characters and RoleChoice.All, so the three must keep the same order. Celebrate plays
 * the farewell, while Become waits, saves the change and closes the popup. ChangeInto either
 * brings a girl back as she was left or begins her anew through BeginAs.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Records;
using SnowTown.Look;
using SnowTown.Records;

namespace SnowTown.Stories.Choosing;

// Its look, and what a choice leads to.
public sealed partial class RoleSelectedPopup
{
    /// <summary>
    /// Tweens run unscaled and waits count real seconds, so a changed game speed doesn't pull them
    /// apart.
    /// </summary>
    const float CheerSeconds = 1.9f, LeaveSeconds = 0.3f, StepSeconds = 0.35f, TurnSeconds = 0.35f;
    const float StepForward = 0.3f, TurnToHer = 34;
    const float GirlWidth = 250, GirlHeight = 500;
    const float Border = 24;
    const string HandsPlace = "Shoes";   // where a hand hides nothing of her
    const float WidthOfNames = 1000;   // on the screen, side by side

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Filling();
        var whole = Ui.Layer(root, "Whole");
        // seen while it comes and goes: a photograph
        whole.Child("Paper").Filling(-Border, -Border, -Border, -Border).Add<Picture>();
        var scenery = whole.Child("Scenery").Filling().Add<LivePicture>();
        var title = Ui.Ribbon(whole, "Title", "Who do you want to be?", Palette.Violet, 84).At(Corner.Top, 0, 66);
        var buttons = RoleChoice.All.Select(choice => NameButton(whole, choice)).ToArray();
        var close = Ui.CloseButton<LumoUINormalButton>(whole, set: button => button.ButtonID = LumoUIButtonID.Popup_Close)
            .At(Corner.TopRight, 62, 60);
        root.Add<PageVisit>(visit => visit.Page = "Character_Selection");
        // Hands the parts over to the popup, which reaches them later through these members and
        // doesn't search for them by name.
        root.AddPopup<RoleSelectedPopup>(whole, Key, popup =>
        {
            (popup.Scenery, popup.Title, popup.Buttons, popup.closeButton) = (scenery, title.Object, buttons, close.Object);
            popup.m_NeedAudio = false;
        });
    }

    /// <summary>The girl above her name answers, too.</summary>
    static SceneObject NameButton(SceneObject whole, RoleChoice choice)
    {
        var place = whole.Child(choice.Name).Sized(208, 70);
        // A picture without a sprite and with alpha 0: it can't be seen but takes touches over the
        // girl's figure. Half its height plus 40 gives 290, which sets it above the name. Its
        // button has the same key as the name below, so both lead to the same choice.
        var girl = Ui.Picture(place, "Girl", null, GirlWidth, GirlHeight, takesTouches: true).At(0, GirlHeight / 2 + 40);
        girl.Color = Color.White.WithAlpha(0);
        girl.Object.Add<LumoUINormalButton>(button => button.ButtonKey = choice.Key);
        Ui.Button<LumoUINormalButton>(place, "Name", choice.Name, Palette.Lilac, set: button => button.ButtonKey = choice.Key)
            .Sized(208, 70);
        place.Child(HandsPlace).Sized(GirlWidth, 40).At(24, 118);
        return place;
    }

    /// <summary>She steps forward; one by one the others turn to her, each glad in her own way.</summary>
    IEnumerator Celebrate()
    {
        var star = characters[selectIndex];
        var name = Buttons[selectIndex];
        name.Bump();
        Ui.Tick(name, radius: 26).At(Corner.TopRight, 10, 6).Object.Appear(0.1f);
        Leave(Title, 170, 0);
        // The chosen name stays longer: it starts to leave after 0.45 s and is gone at 0.75 s, the
        // others at 0.35 s.
        for (var i = 0; i < Buttons.Length; i++)
            Leave(Buttons[i], -150, i == selectIndex ? 0.45f : 0.05f);
        star.Animation.Play("du_jacket");
        Tween.Move(star.Object, star.Transform.LocalPosition + new Vector3(0, 0, StepForward), StepSeconds).With(Ease.OutCubic)
            .Unscaled();
        _stage.GlideTo(star.Transform);
        for (var i = 0; i < characters.Count; i++)
        {
            // She is skipped before the wait, so she leaves no gap in the rhythm. With index 1
            // chosen, girl 0 turns by -34 after about 0.1 s, girl 2 by 34 after 0.2 s and girl 3
            // by 34 after 0.3 s.
            if (i == selectIndex)
                continue;
            yield return Wait.RealSeconds(0.1f);
            Tween.Turn(characters[i].Object, new(0, i < selectIndex ? -TurnToHer : TurnToHer, 0), TurnSeconds).With(Ease.OutCubic)
                .Unscaled();
            characters[i].Animation.Play(RoleChoice.All[i].Cheer);
        }
    }

    /// <summary>
    /// The goal is worked out from the position at the time of the call, not from where the part is
    /// once the delay has passed.
    /// </summary>
    static void Leave(SceneObject part, float by, float after) =>
        Tween.MoveArea(part, part.Area.Position + new Vector3(0, by, 0), LeaveSeconds).After(after).With(Ease.InBack).Unscaled()
            .Then(() => part.ActiveSelf = false);   // or it would be seen beside the shrinking picture

    /// <summary>All is saved together: who leaves before keeps the girl that she was.</summary>
    IEnumerator Become(RoleChoice choice)
    {
        yield return Wait.RealSeconds(CheerSeconds);
        // Without a girl so far the change is made even if the id equals PickedRole. Who picks the
        // girl she already is changes nothing, and the popup just closes.
        if (!HasGirl || choice.Id != gameGlobalData.PickedRole)
            gameDB.Together(() => ChangeInto(choice));
        CloseBtnClick();
    }

    void ChangeInto(RoleChoice choice)
    {
        var girl = roleControl.CurRole!;
        // The present girl is remembered first, because Return and BeginAs below change the same
        // entity. On the very first choice there is nobody to remember.
        if (HasGirl)
            shapingRoleData.Remember(girl);
        var known = shapingRoleData.LeftAs(choice.Id);
        // A girl who was played before gets the face she was left with, a new one the face from
        // her basic data.
        NoteFace(known?.Face ?? gameGlobalData.roleBasicInfos(choice.Id));
        if (known != null)
            shapingRoleData.Return(girl, choice.Id, known);
        else
            BeginAs(choice, girl);
        // Comes last, so that listeners find the new girl's data in place.
        roleChosenSignal.Dispatch();
    }

    void BeginAs(RoleChoice choice, LumoRoleEntity girl)
    {
        shapingRoleData.ForDress(girl, choice.Id);
        // The ski and pole choices go back to the values of a fresh record, so a new girl doesn't
        // take over those of the one before.
        var (record, begun) = (gameGlobalData.recordStateModel, new GameRecordData());
        (record.SkiDressIndex, record.SkiPolesDressIndex) = (begun.skiIndex, begun.skipolesIndex);
        roleStateModel.curGameRoleId = choice.Id;
        shapingRoleData.SetRoleData(girl, choice.Id, isBasicInfo: true);
        // The name is set after SetRoleData and before SaveRoleInfos, so that it is part of what
        // is saved.
        gameGlobalData.curRoleInfos.name = choice.Name;
        gameGlobalData.SaveRoleInfos();
    }

    void NoteFace(GameRoleDB face)
    {
        // Copies the values into the existing object and doesn't replace it, so whoever holds
        // selectRoleDB sees the new face, and its other members stay as they are.
        var chosen = roleStateModel.selectRoleDB;
        (chosen.eyeball, chosen.eyebrow, chosen.skincolor) = (face.eyeball, face.eyebrow, face.skincolor);
        (chosen.facesize, chosen.eyesize, chosen.nosesie, chosen.mouthsize) =
            (face.facesize, face.eyesize, face.nosesie, face.mouthsize);
    }
}

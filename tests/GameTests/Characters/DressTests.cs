/*
 * Checks what the main character wears and how she looks: which clothes push out others, which
 * skin is drawn, which colours stay, and what a restart keeps. The constructor waits for the
 * workbench scene, fetches the main role with dress recording switched on and makes her visible.
 * Tests then change her through Dress, Faces or Appearance and read the result from renderers,
 * meshes or a small picture. _girl belongs to the run in which it was fetched, so after a restart
 * she must be fetched again through Girl. Tests that depend on drawing have to call Render
 * themselves, because the small camera is disabled.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Styling;

namespace GameTests.Characters;

public sealed class DressTests : IDisposable
{
    const string Tops = "top", Bottoms = "bottom";

    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    readonly LumoRoleEntity _girl;

    public DressTests()
    {
        _game.Until("scene Workbench");
        _girl = Girl;
        _girl.Object.ActiveSelf = true;
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// recordDress is what the restart test builds on, where the same call brings her back in the
    /// clothes she had on.
    /// </summary>
    static LumoRoleEntity Girl =>
        LumoRoot.GetInstance<LumoRoleControl>()!.GetOrCreateMainRole("lumo", "Lumo", recordDress: true)!;
    static ShapingRoleData Faces => LumoRoot.GetInstance<ShapingRoleData>()!;

    /// <summary>
    /// Disabled, so it draws only when a test calls Render, and into a texture of 64 by 64 that can
    /// be read back.
    /// </summary>
    static Camera SmallCamera() =>
        new SceneObject("Camera").Add<Camera>(camera => (camera.Enabled, camera.Target) = (false, new RenderTexture(64, 64, 1)));

    /// <summary>
    /// Nothing worn gives an empty text and two items give both ids with a space between, so
    /// comparing with one id also proves that it is the only one in its category.
    /// </summary>
    string Worn(string category) => string.Join(" ", _girl.Dress.GetDressIdsByCategory(category));

    /// <summary>At the table, and at the hairdresser's.</summary>
    [Fact]
    public void WhoHidesHerGlovesHasHands()
    {
        SkinnedRenderer? Part(LumoRoleRendererID part) => _girl.Body.GetRenderer(part);

        _girl.Dress.AddDressItem("gloves_002_001");
        _girl.Dress.SetDressItemsActiveByCategory("gloves", false);
        // Hiding the gloves has to bring the hand back in the colour of the arm. The second half
        // shows them again while she is inactive, and the hand must still go.
        Assert.Equal(Part(LumoRoleRendererID.Arm)!.Looks[0].Color, Part(LumoRoleRendererID.Hand)?.Looks[0].Color);
        _girl.Object.ActiveSelf = false;   // she has left
        _girl.Dress.SetDressItemsActiveByCategory("gloves", true);
        Assert.Null(Part(LumoRoleRendererID.Hand));
    }

    /// <summary>She hits something big, and falls on her belly.</summary>
    [Fact]
    public void WhoLiesHasHerCoatOverHerLegs()
    {
        const float thigh = 0.045f;   // metres from its middle to the skin

        _girl.Dress.AddDressItem(["bottom_002_001", "top_012_001"]);
        // A graph made of this one clip, so nothing else moves her while the fall is measured.
        _girl.Animation.animator.Graph = AnimatorControllers.Make("", ["clip/freeski_fail02"]);
        _game.Wait(0.55f);
        var cloth = _girl.Dress.GetDressItemsByCategory("top")[0].ItemRenderers[0];
        // The collider gets a mesh of its own, into which the cloth is baked after each step;
        // otherwise the rays would meet the coat in an old pose.
        var coat = cloth.Object.Child("Coat").Add<MeshCollider>(collider => collider.Mesh = new());
        var hits = new List<RayHit>();
        for (var step = 0; step < 15; step++)
        {
            _game.Step();
            cloth.Bake(coat.Mesh!);
            foreach (var side in (string[])["L", "R"])
            {
                // Halfway between the two bones, so the middle of the thigh in its present pose.
                var leg = Vector3.Lerp(_girl.Dress.GetBone($"Bip001 {side} Thigh")!.Position,
                    _girl.Dress.GetBone($"Bip001 {side} Calf")!.Position, 0.5f);
                hits.Clear();
                // Starts 1 metre above the middle of the leg and goes down 0.955 metres, which
                // ends at the skin. A hit on the coat therefore lies above the skin, while a coat
                // that has sunk into the leg is missed.
                Physics.RayAll(new(leg + Vector3.UnitY, -Vector3.UnitY), hits, 1 - thigh);
                Assert.Contains(hits, hit => hit.Collider == coat);
            }
        }
    }

    /// <summary>A step is something put on, or taken off with a minus.</summary>
    [Theory]
    // a dress takes the trousers away
    [InlineData("bottom_003_001 top_009_001", "top_009_001", "")]
    [InlineData("bottom_003_001 top_009_001 top_005_001", "top_005_001", "bottom_003_001")]       // a top brings them back
    [InlineData("bottom_003_001 top_009_001 bottom_001_001", "", "bottom_001_001")]               // she can't be bare above
    // what she wore before comes back
    [InlineData("top_005_001 -top_005_001", "top_002_001", "bottom_004_001")]
    // also where bare skin had come in
    [InlineData("top_001_001 -top_001_001", "top_002_001", "bottom_004_001")]
    // and not the bare arms of the dress
    [InlineData("top_005_001 top_009_001 top_006_001 -top_006_001", "top_005_001", "bottom_004_001")]
    // and not what she takes off, though she wore it before, too
    [InlineData("top_005_001 top_012_001 top_005_001 -top_005_001", "top_002_001", "bottom_004_001")]
    [InlineData("top_005_001+top_009_001", "top_009_001", "")]                                    // of two at once the later one
    [InlineData("top_009_001+top_005_001", "top_005_001", "bottom_004_001")]
    [InlineData("hat_001_001 helmet_001_001 no_such_thing", "top_002_001", "bottom_004_001")]
    public void ClothesMakeRoomForEachOther(string steps, string top, string bottom)
    {
        // Steps are separated by spaces, and + joins ids that are put on in one call. "a+b" is
        // thus one change with two items, while "a b" is two changes, the second of which meets
        // the result of the first.
        foreach (var step in steps.Split(' '))
            if (step[0] == '-')
                _girl.Dress.RemoveDressItem(step[1..]);
            else
                _girl.Dress.AddDressItem(step.Split('+'));
        // An empty top in the data means that any top will do, as long as there is one. An empty
        // bottom is meant literally: nothing may be worn there.
        if (top != "")
            Assert.Equal(top, Worn(Tops));
        Assert.NotEqual("", Worn(Tops));
        Assert.Equal(bottom, Worn(Bottoms));
    }

    [Fact]
    public void AGirlDressedWhileHiddenWearsItWhenSheIsSeen()
    {
        _girl.Object.ActiveSelf = false;
        _girl.Dress.AddDressItem("top_005_001");
        _girl.Object.ActiveSelf = true;
        // Clothes put on while she is inactive must have their renderers by the time she is active
        // again.
        Assert.NotEmpty(_girl.Dress.GetDressItem("top_005_001")!.ItemRenderers);
    }

    [Fact]
    public void TwoHundredOutfitsLeaveNothingBehind()
    {
        var bones = _girl.Animation.animator.Transform;
        string[] categories = ["hair", Tops, Bottoms, "shoes", "hat", "accessories", "goggles", "gloves", "helmet"];
        var camera = SmallCamera();
        long before = 0;
        for (var i = 0; i <= 200; i++)
        {
            // The camera draws only here, so what drawing builds up takes part in the memory check
            // as well.
            if (i % 4 == 0)
                camera.Render();
            _girl.Dress.AddDressItem(_girl.Dress.DressHolder!.GetRandomSuitItemIds("common", categories));
            var worn = _girl.Dress.GetAllDressItems();
            // Compares every worn item with every other one, since a random outfit may bring
            // together pieces that no written case covers.
            Assert.All(worn, one => Assert.DoesNotContain(worn, other =>
                other != one && other.ItemHolder.IsCoverLayerConflicted(one.ItemHolder)));
            Assert.All([Tops, "shoes", "hair", "head"], category => Assert.NotEqual("", Worn(category)));
            // The bottom may be missing only when something worn covers that layer as a dress.
            Assert.True(Worn(Bottoms) != ""
                || worn.Exists(one => one.ItemHolder.CoverLayer.HasFlag(SnowTown.Kit.Holders.LumoDressCoverLayer.Dress)));
            // Parts of the body count as worn items too, so the sum must match exactly; a renderer
            // left over from an earlier outfit would make the second number larger.
            Assert.Equal(worn.Sum(one => one.ItemRenderers.Count), bones.Object.GetAll<SkinnedRenderer>(Search.Below).Count);
            _game.Step();
            // Counted after a step, so that objects taken off in this round have had time to go.
            Assert.Equal(worn.Sum(one => one.ItemRenderers.Count) + 1, bones.Children.Count);   // and the hips
            if (i == 100)
                before = GC.GetTotalMemory(forceFullCollection: true);
        }
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, long.MinValue, 8_000_000);
    }

    [Fact]
    public void WhatSheWoreAndHowSheLookedComesBackAfterARestart()
    {
        _girl.Dress.AddDressItem(["top_006_001", "hat_002_001", "hair_005_001"]);
        Faces.SetRoleData(_girl, GameRoleID.Bella, isBasicInfo: true);
        Faces.SetSkinColor(_girl, 6, isCurrentRole: true);
        // Taken before the restart and compared in sorted order, because only the set of items
        // matters and not the order they come back in.
        var worn = _girl.Dress.GetAllDressIds();
        _game.Restart();
        _game.Until("scene Workbench");
        var again = Girl;
        // Makes sure that the checks below look at a newly made girl and not at the old object,
        // which would still have its values.
        Assert.NotSame(_girl, again);
        Assert.Equal(worn.Order(), again.Dress.GetAllDressIds().Order());
        Faces.SetRoleData(again, GameRoleID.Lumo, isBasicInfo: false);
        // The skin is still the 6 chosen before the restart, although Lumo's data were asked for
        // just now.
        Assert.Equal((6, 5, 7), (again.Appearance[ShapingCategory.Skin], again.Appearance[ShapingCategory.Eye],
            again.Appearance[ShapingCategory.Eyecolor]));
    }

    [Theory]
    [InlineData(GameRoleID.Ava)]
    [InlineData(GameRoleID.Bella)]
    [InlineData(GameRoleID.Rose)]
    public void AChosenGirlKeepsHerHairColourInEveryStyle(GameRoleID chosen)
    {
        Faces.ForDress(_girl, chosen);
        // Read from the chosen girl as she is prepared for dressing; this colour must then survive
        // her role data, a change back to Lumo and another hairstyle.
        var own = Hair();
        LumoRoot.GetInstance<GameRoleStateModel>()!.curGameRoleId = chosen;
        Faces.SetRoleData(_girl, chosen, isBasicInfo: true);
        Assert.Equal(own, Hair());
        Faces.SetRoleData(_girl, GameRoleID.Lumo, isBasicInfo: false);
        _girl.Dress.AddDressItem("hair_002_001");
        Assert.Equal(own, Hair());
        // Colour 10 shows that her hair can change at all, and colour 1 leads back to the chosen
        // girl's own.
        Faces.SetHairColor(_girl, 10, isCurrentRole: true);
        Assert.NotEqual(own, Hair());
        Faces.SetHairColor(_girl, 1, isCurrentRole: true);
        Assert.Equal(own, Hair());

        // Hair items can have several looks, so the one whose surface is hair is picked, from the
        // item she wears at the time of the call.
        Color Hair() =>
            _girl.Dress.GetDressItemsByCategory("hair")[0].ItemRenderers[0].Looks.First(look =>
                look.Surface == Surface.Hair).Color;
    }

    [Fact]
    public void OnePartMayTryAnotherSkinAndEyesMayChangeUnsaved()
    {
        var (head, saved) = (_girl.Body.GetRenderer(LumoRoleRendererID.Head)!, Faces.gameGlobalData.curRoleInfos.eyeball);
        var own = head.Looks[0].Color;
        // Only this renderer is tinted and her appearance isn't told, which is why the next change
        // of her looks brings the old colour back.
        Faces.SetPartSkinColor(head, 7);
        Assert.Equal(RoleAppearance.GetSkinColor(7), head.Looks[0].Color);
        // Adding 3 makes sure that the new value differs from the saved one: with 2 saved, she
        // shows 5 and the record still says 2.
        MakeupNewControl.ChangeMakeupTexture(_girl, LumoMakeupCategory.Eyecolor, saved + 3);
        Assert.Equal((saved + 3, saved), (_girl.Appearance[ShapingCategory.Eyecolor], Faces.gameGlobalData.curRoleInfos.eyeball));
        Assert.Equal(own, head.Looks[0].Color);   // her own looks are back
    }

    [Fact]
    public void HerColoursStayWhateverSheWears()
    {
        _girl.Appearance[ShapingCategory.Skin] = 7;
        HairColorData.Instance.SetHairMaterial(_girl, 10);
        // Long sleeves take the arm away altogether. With the bare top it comes back and has to be
        // given her skin colour again, and the new hair its blue.
        _girl.Dress.AddDressItem("top_005_001");   // long sleeves
        Assert.Null(_girl.Body.GetRenderer(LumoRoleRendererID.Arm));
        _girl.Dress.AddDressItem(["top_001_001", "hair_004_001"]);
        Assert.Equal(Color.Hex(0x6F3D24), _girl.Body.GetRenderer(LumoRoleRendererID.Arm)!.Looks[0].Color);
        var hair = _girl.Dress.GetDressItem("hair_004_001")!.ItemRenderers[0];
        var blue = hair.Looks.First(look => look.Surface == Surface.Hair).Color;
        // Colour 10 is recognised by its blue part being more than 1.3 times the red one.
        Assert.True(blue.B > blue.R * 1.3f);

        // Names ending in _t belong to the mesh used below a hat. Asking for the full hair again
        // has no effect while a hat or helmet is on; only when both categories are empty does
        // hair_004 return. The swap of meshes must also keep the colour.
        _girl.Dress.AddDressItem("hat_001_001");
        Faces.SetHatRemoveHair(_girl);
        Assert.EndsWith("_t", hair.Mesh!.Name);
        Assert.Equal(blue, hair.Looks.First(look => look.Surface == Surface.Hair).Color);
        Faces.SetHairRemoveHat(_girl);
        Assert.EndsWith("_t", hair.Mesh.Name);
        _girl.Dress.AddDressItem("helmet_001_001");
        Faces.SetHairRemoveHat(_girl);
        Assert.EndsWith("_t", hair.Mesh.Name);
        _girl.Dress.RemoveDressItemByCategory("helmet");
        _girl.Dress.RemoveDressItemByCategory("hat");
        Faces.SetHairRemoveHat(_girl);
        Assert.EndsWith("hair_004", hair.Mesh.Name);
    }

    [Fact]
    public void SkinIsLeftOutBelowClothesButNotBelowHiddenOnes()
    {
        var camera = SmallCamera();
        _girl.Dress.AddDressItem(["top_001_001", "bottom_001_001"]);
        var arm = _girl.Body.GetRenderer(LumoRoleRendererID.Arm)!;
        // The lower bound proves that something is left out at all, the upper one that short
        // sleeves leave at least half of the arm in place.
        Assert.InRange(Covered(), 40, arm.Covered.Length / 2);   // short sleeves
        _girl.Dress.SetDressItemsActiveByCategory(Tops, false);
        Assert.InRange(Covered(), 0, 20);   // the shoulder's edge goes on below the body

        // Draws first, because the covered marks have to match what she wears now.
        int Covered()
        {
            camera.Render();
            return arm.Covered.Count(isCovered => isCovered);
        }
    }

    [Theory]
    [InlineData("top_002_001")]
    [InlineData("top_003_001")]
    [InlineData("top_012_001")]
    public void NoSkinIsDrawnInTheArmpitBelowASleeve(string top)
    {
        _girl.Dress.AddDressItem(top);
        SmallCamera().Render();
        var neck = _girl.Body.GetRenderer(LumoRoleRendererID.body_neck)!;
        // Three indices make one triangle. Its first corner decides whether it lies in the narrow
        // strip at the armpit, less than 0.01 high, and there it must be marked as covered.
        for (var i = 0; i < neck.Mesh!.Indices.Length; i += 3)
            if (neck.Mesh.Figure[neck.Mesh.Indices[i]].Place is { X: > 0.076f, Y: > 0.785f and < 0.795f })
                Assert.True(neck.IsTriangleCovered(i));
    }

    [Fact]
    public void HerShadowStaysOnTheGroundWhileSheLeaps()
    {
        // Keeps the highest point of her foot, so the last check can prove that she really left
        // the ground; otherwise a shadow that stays put would show nothing.
        var highest = 0f;
        _girl.Animation.SetAnimatorController("cover_animator");
        _girl.Animation.Play("jump_for_joy");
        for (var i = 0; i < 90; i++)
        {
            _game.Step();
            highest = MathF.Max(highest, _girl.Dress.GetBone("Bip001 L Foot")!.Position.Y);
            Assert.Equal(0.01f, _girl.Shadow!.Transform.LocalPosition.Y, 0.0001f);
        }
        Assert.True(highest > 0.12f);
    }

    [Fact]
    public void TheSunThrowsHerShadowOnTheSnow()
    {
        // Grey and not white, with the normal pointing up, so the ground can be seen to grow
        // darker.
        static StillVertex Snow(float x, float z) =>
            new() { Place = new(x, 0, z), Normal = PackedNormal.Pack(Vector3.UnitY), Color = new(180, 180, 180, 255) };
        // One square of 18 by 18 at height 0, made of two triangles that share a diagonal.
        new SceneObject("Snow").Add<MeshRenderer>(snow =>
            snow.Mesh = new Mesh { Still = [Snow(-9, -9), Snow(-9, 9), Snow(9, 9), Snow(9, -9)], Indices = [0, 1, 2, 0, 2, 3] });
        // The light goes down and towards negative z at 45 degrees, so a point 0.7 above the
        // origin throws its shadow to z = -0.7, where the camera looks.
        new SceneObject("Light").Add<Lighting>(light => light.SunDirection = Vector3.Normalize(new(0, -1, -1)));
        var camera = SmallCamera();
        camera.Transform.Position = new(0, 3, -3);
        camera.Transform.LookAt(new(0, 0, -0.7f));
        var shaded = Middle();
        // The same pixel is read once with her and once without. The ratio must be below 0.9, so
        // darker, but above 0.1, so not black.
        _girl.Object.ActiveSelf = false;
        Assert.InRange(shaded / (float)Middle(), 0.1f, 0.9f);

        int Middle()
        {
            camera.Render();
            // Row 32, column 32 of the 64 by 64 picture, index 2080: the middle, where the camera
            // is aimed.
            var seen = camera.Target!.Copy().Pixels()[32 * 64 + 32];
            return seen.R + seen.G + seen.B;
        }
    }

    /// <summary>It would come through a cap, and sink into her hair inside a tiara.</summary>
    [Fact]
    public void TheBandOfEarmuffsLiesFlatBelowHatsThatCoverHerCrown()
    {
        var hits = new List<RayHit>();
        // Taken from the holder and not from a written list, so a new hat or helmet is tested as
        // soon as it exists.
        var hats = _girl.Dress.DressHolder!.CollectAllCategoryItemHolders([], ["hat", "helmet"]);
        foreach (var hat in hats.Values.SelectMany(kind => kind))
        {
            _girl.Dress.AddDressItem(["earmuffs_001_001", hat.id]);
            var cloth = _girl.Dress.GetDressItem(hat.id)!.ItemRenderers[0];
            var cover = cloth.Object.Child("Cover").Add<MeshCollider>(collider => collider.Mesh = new());
            // The hat is baked in its present pose, so the collider lies where the hat is seen.
            cloth.Bake(cover.Mesh!);
            hits.Clear();
            // Falls from 1 metre above the head bone down to it. A cap or helmet lies in its way,
            // while a tiara leaves the crown open and isn't hit.
            Physics.RayAll(new(_girl.Dress.GetBone("Bip001 Head")!.Position + Vector3.UnitY, -Vector3.UnitY), hits, 1);
            var band = _girl.Dress.GetDressItem("earmuffs_001_001")!.ItemRenderers[0];
            var isFlat = band.GetShape(Array.FindIndex(band.Mesh!.Shapes, shape => shape.Name == "with hat")) > 0;
            // Holds in both directions: the band is flat if, and only if, the hat was hit. The id
            // is passed along so that a failure names the hat.
            Assert.True(isFlat == hits.Exists(hit => hit.Collider == cover), hat.id);
        }
    }

    /// <summary>On a slow computer she skis in a plainer form.</summary>
    [Fact]
    public void HairStaysFlatBelowAHatInEitherForm()
    {
        _girl.Dress.AddDressItem(["hair_003_001", "hat_001_001"]);
        Faces.SetHatRemoveHair(_girl);
        foreach (var isInCrowd in (bool[])[true, false])
        {
            // The hair is looked up again after each change of form, and the flat mesh must be in
            // use in both.
            _girl.Dress.IsInCrowd = isInCrowd;
            Assert.EndsWith("hair_003_t", _girl.Dress.GetDressItemsByCategory("hair")[0].ItemRenderers[0].Mesh!.Name);
        }
    }

    [Fact]
    public void TwelveDancersAreCheap()
    {
        new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>().Transform.Position = new(0, 1, -8);
        for (var i = 0; i < 12; i++)
        {
            var dancer = LumoRoot.GetInstance<LumoRoleControl>()!.CreateTempRole("Ava", $"Dancer {i}", null)!;
            // Two rows of six: i % 6 gives the place from x = -1.75 to 1.75, and the whole-number
            // division i / 6 gives the row at z = 0 or 0.8.
            dancer.Transform.Position = new((i % 6 - 2.5f) * 0.7f, 0, i / 6 * 0.8f);
            // The first dancer keeps her full form and the other eleven take the plainer one.
            dancer.Dress.IsInCrowd = i > 0;
            dancer.Animation.SetAnimatorController("Girl_DanceAnimator");
            dancer.Animation.animator.Play($"dance{i + 1:D2}");
        }
        // The main girl is hidden so that only the twelve are measured, and two seconds let the
        // work of creating them pass.
        _girl.Object.ActiveSelf = false;
        _game.Wait(2);
        var costs = Measures.Take(_game);
        // The lower bounds matter as well: a picture in which the dancers are missing would be
        // cheap, too.
        Assert.InRange(costs.Triangles, 40_000, 100_000);
        Assert.InRange(costs.Calls, 12, 150);
        Assert.InRange(costs.BytesPerStep, 0, 1000);
    }

    /// <summary>As a game kept it in which the gown left her legs on.</summary>
    [Fact]
    public void ClothesWinOverBareSkinThatIsNamedLater()
    {
        _girl.Dress.AddDressItem("top_012_001");
        // Of two things put on together the later one usually wins, but here "leg" is bare skin
        // and must not push out the gown.
        _girl.Dress.AddDressItem(["top_010_001", "leg"]);
        Assert.Equal("top_010_001", Worn(Tops));
    }
}

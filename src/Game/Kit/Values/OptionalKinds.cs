/*
 * Each class fixes the type of LumoOptionalProperty and adds only constructors; reading, writing,
 * switching and comparing all happen in the base class. The constructor chosen decides the
 * starting state: without arguments the property is off, with a value it is on. The range kinds
 * take two bounds and wrap them in a new range object before handing it to the base.
 */
using SnowTown.Presentation.Texts;

namespace SnowTown.Kit.Values;

// The kinds that components carry. Without a value they are switched off.

public sealed class LumoOptionalIntProperty : LumoOptionalProperty<int>
{
    /// <summary>
    /// Used stays false, so Value reads 0 and assigning Value is ignored; set Used to true first,
    /// then the value.
    /// </summary>
    public LumoOptionalIntProperty() { }
    /// <summary>
    /// The base constructor sets Used together with the value, so a given 0 is a real setting,
    /// unlike the 0 read while switched off.
    /// </summary>
    public LumoOptionalIntProperty(int value) : base(value) { }
}

public sealed class LumoOptionalFloatProperty : LumoOptionalProperty<float>
{
    public LumoOptionalFloatProperty() { }
    public LumoOptionalFloatProperty(float value) : base(value) { }
}

public sealed class LumoOptionalStringProperty : LumoOptionalProperty<string>
{
    public LumoOptionalStringProperty() { }
    public LumoOptionalStringProperty(string value) : base(value) { }
}

public sealed class LumoOptionalVector2Property : LumoOptionalProperty<Vector2>
{
    public LumoOptionalVector2Property() { }
    public LumoOptionalVector2Property(Vector2 value) : base(value) { }
}

public sealed class LumoOptionalVector3Property : LumoOptionalProperty<Vector3>
{
    public LumoOptionalVector3Property() { }
    public LumoOptionalVector3Property(Vector3 value) : base(value) { }
}

public sealed class LumoOptionalRectProperty : LumoOptionalProperty<Rect>
{
    public LumoOptionalRectProperty() { }
    public LumoOptionalRectProperty(Rect value) : base(value) { }
}

/// <summary>A set of layers, one bit each.</summary>
public sealed class LumoOptionalLayerMaskProperty : LumoOptionalProperty<uint>
{
    /// <summary>
    /// Switched off, this reads as 0, the same as a mask with no layer in it; only Used tells the
    /// two apart.
    /// </summary>
    public LumoOptionalLayerMaskProperty() { }
    public LumoOptionalLayerMaskProperty(uint value) : base(value) { }
}

public sealed class LumoOptionalSpriteProperty : LumoOptionalProperty<Sprite>
{
    public LumoOptionalSpriteProperty() { }
    public LumoOptionalSpriteProperty(Sprite value) : base(value) { }
}

public sealed class LumoOptionalLanguage : LumoOptionalProperty<LumoLanguage>
{
    public LumoOptionalLanguage() { }
    public LumoOptionalLanguage(LumoLanguage value) : base(value) { }
}

public sealed class LumoOptionalIntRangeProperty : LumoOptionalProperty<LumoIntRange>
{
    public LumoOptionalIntRangeProperty() { }
    /// <summary>
    /// LumoRange defines no equality of its own, so ValueIsEquals compares range objects by
    /// reference: two switched-on properties both made from (1, 5) are not equal.
    /// </summary>
    public LumoOptionalIntRangeProperty(int from, int to) : base(new(from, to)) { }
}

public sealed class LumoOptionalFloatRangeProperty : LumoOptionalProperty<LumoFloatRange>
{
    public LumoOptionalFloatRangeProperty() { }
    public LumoOptionalFloatRangeProperty(float from, float to) : base(new(from, to)) { }
}

public sealed class LumoOptionalVector3RangeProperty : LumoOptionalProperty<LumoVector3Range>
{
    public LumoOptionalVector3RangeProperty() { }
    public LumoOptionalVector3RangeProperty(Vector3 from, Vector3 to) : base(new(from, to)) { }
}

public sealed class LumoOptionalColorRangeProperty : LumoOptionalProperty<LumoColorRange>
{
    public LumoOptionalColorRangeProperty() { }
    public LumoOptionalColorRangeProperty(Color from, Color to) : base(new(from, to)) { }
}

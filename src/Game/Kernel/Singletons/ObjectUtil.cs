/*
 * Puts copies of components and objects made from templates under a parent, placed as StayOption
 * says. The overload with a resource path loads the template and passes it on; each way ends with
 * the component T, or null when it can't be had. Reset is first attached like Local and then has
 * its local values overwritten.
 */
using System.Diagnostics.CodeAnalysis;
using SnowTown.Foundation.Trees;

namespace SnowTown.Kernel.Singletons;

public static class TransformUtil
{
    /// <summary>Where a new object ends up under its parent.</summary>
    public enum StayOption
    {
        Local = 0,
        World = 1,
        Reset = 2,
    }

    /// <summary>
    /// Relative to the parent: a child at local (3, 0, 0) with scale 2 ends up at the parent's
    /// origin with scale 1.
    /// </summary>
    public static void Reset(Transform trans) =>
        (trans.LocalPosition, trans.LocalRotation, trans.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
}

public static class ObjectUtil
{
    /// <summary>A copy.</summary>
    [return: NotNullIfNotNull(nameof(source))]
    public static T? Instantiate<T>(T? source, Transform? parent, TransformUtil.StayOption stay) where T : SceneComponent
    {
        if (source == null)
            return null;
        var made = TreeOperations.Clone(source.Transform, keepName: false);
        made.SetParent(parent, stay == TransformUtil.StayOption.World ? Keep.World : Keep.Local);
        if (stay == TransformUtil.StayOption.Reset)
            TransformUtil.Reset(made);
        // The copied object has a T because the source was one, hence no null check.
        return made.Object.Get<T>()!;
    }

    /// <summary>None when the resources lack the template, or the template the component.</summary>
    public static T? Instantiate<T>(string resourcePath, Transform? parent, TransformUtil.StayOption stay)
        where T : SceneComponent =>
        Instantiate<T>(Resources.Get<ObjectTemplate>(resourcePath), parent, stay);

    public static T? Instantiate<T>(ObjectTemplate? template, Transform? parent, TransformUtil.StayOption stay)
        where T : SceneComponent
    {
        var made = template?.Create(parent, stay == TransformUtil.StayOption.World ? Keep.World : Keep.Local);
        if (made == null)
            return null;
        if (stay == TransformUtil.StayOption.Reset)
            TransformUtil.Reset(made.Transform);
        if (made.Get<T>() is { } component)
            return component;
        // Without this, a template lacking T would leave a stray object under the parent.
        made.Destroy();
        return null;
    }
}

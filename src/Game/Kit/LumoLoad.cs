/*
 * Builds scene objects in layers. Overloads that take a path look up the template with TemplateAt
 * and call their twin that takes a template. Instantiate creates the object and has SetParent
 * settle its pose, InstantiateOrCreate puts an empty object in place of a missing template, and
 * the GetOrAdd methods then make sure of the component. Variants with a Type check the class at
 * run time in AddComponent and may return null, where the generic ones rely on their constraints.
 */
using SnowTown.Kit.Assets;

namespace SnowTown.Kit;

/// <summary>Objects from templates by path, new parents, and components that are there or are added.</summary>
public static class LumoLoad
{
    /// <summary>What becomes of an object's pose below a new parent.</summary>
    public enum TransStayOption
    {
        /// <summary>It sits exactly at its parent's origin, unturned and in its natural size.</summary>
        Non = 0,
        /// <summary>
        /// The local pose stays and the object moves along with its parent: at (1, 0, 0) below an
        /// unturned, unscaled parent at (10, 0, 0) it stands at (11, 0, 0) in the world.
        /// </summary>
        Local = 1,
        /// <summary>
        /// The world pose stays and the local one is adapted: in the same case the object remains
        /// at (1, 0, 0) and its local position becomes (-9, 0, 0).
        /// </summary>
        World = 2,
    }

    /// <summary>
    /// Looks on the object itself only, so a second call returns the component that the first one
    /// added.
    /// </summary>
    public static T GetOrAddComponent<T>(SceneObject target) where T : SceneComponent, new() =>
        target.Get<T>() ?? target.Add<T>();
    public static T GetOrAddComponent<T>(SceneComponent target) where T : SceneComponent, new() =>
        GetOrAddComponent<T>(target.Object);

    /// <summary>Null and an error line for a class that can't be made.</summary>
    public static SceneComponent? GetOrAddComponent(SceneObject target, Type type) =>
        (SceneComponent?)target.Get(type) ?? AddComponent(target, type);
    public static SceneComponent? GetOrAddComponent(SceneComponent target, Type type) => GetOrAddComponent(target.Object, type);

    /// <summary>
    /// When the search finds nothing, the component is added to the target itself, not to a child.
    /// </summary>
    public static T GetOrAddComponentInChildren<T>(SceneObject target, bool includeInactive = false)
        where T : SceneComponent, new() =>
        target.Get<T>(Below(includeInactive)) ?? target.Add<T>();

    public static SceneComponent? GetOrAddComponentInChildren(SceneObject target, Type type, bool includeInactive = false) =>
        (SceneComponent?)target.Get(type, Below(includeInactive)) ?? AddComponent(target, type);

    /// <summary>
    /// Destroys the one component that Get returns, and does nothing when there is none.
    /// </summary>
    public static void RemoveComponent<T>(SceneObject target) where T : SceneComponent => target.Get<T>()?.Destroy();
    public static void RemoveComponent<T>(SceneComponent target) where T : SceneComponent => RemoveComponent<T>(target.Object);

    public static void SetParent(SceneComponent? target, Transform? parent, TransStayOption stayOption = TransStayOption.Non) =>
        SetParent(target?.Object, parent, stayOption);

    public static void SetParent(SceneObject? target, Transform? parent, TransStayOption stayOption = TransStayOption.Non)
    {
        // A missing target is passed over quietly; Instantiate relies on this when there was no
        // template.
        if (!target.Exists())
            return;
        // Non is attached like Local, since its pose is overwritten right afterwards.
        target.Transform.SetParent(parent, stayOption == TransStayOption.World ? Keep.World : Keep.Local);
        if (stayOption == TransStayOption.Non)
            (target.Transform.LocalPosition, target.Transform.LocalRotation, target.Transform.LocalScale) =
                (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    /// <summary>Null when there is no such template.</summary>
    public static SceneObject? Instantiate(
        ObjectTemplate? template, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non)
    {
        // For World the object is made without a parent, so that the template's pose counts as a
        // world pose, which SetParent then keeps. Made below the parent at once, it would take
        // that pose as a local one and end up where Local puts it.
        var made = template?.Create(stayOption == TransStayOption.World ? null : parent);
        SetParent(made, parent, stayOption);
        return made;
    }

    public static SceneObject? Instantiate(string? path, Transform? parent = null,
        TransStayOption stayOption = TransStayOption.Non) =>
        Instantiate(TemplateAt(path), parent, stayOption);

    /// <summary>
    /// Null has two meanings: there was no template, or the new object has no T. In the second case
    /// the object has been made and stays under its parent.
    /// </summary>
    public static T? Instantiate<T>(ObjectTemplate? template, Transform? parent = null,
        TransStayOption stayOption = TransStayOption.Non)
        where T : class =>
        Instantiate(template, parent, stayOption)?.Get<T>();

    public static T? Instantiate<T>(string? path, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non)
        where T : class =>
        Instantiate<T>(TemplateAt(path), parent, stayOption);

    /// <summary>Without a template: an empty object.</summary>
    public static SceneObject InstantiateOrCreate(
        ObjectTemplate? template, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non) =>
        Instantiate(template, parent, stayOption) ?? new SceneObject("New Object", parent);

    public static SceneObject InstantiateOrCreate(
        string? path, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non) =>
        InstantiateOrCreate(TemplateAt(path), parent, stayOption);

    /// <summary>
    /// The component is looked for on the object's root and added there if the template doesn't
    /// bring it, so the result is never null.
    /// </summary>
    public static T InstantiateOrCreate<T>(
        ObjectTemplate? template, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non)
        where T : SceneComponent, new() =>
        GetOrAddComponent<T>(InstantiateOrCreate(template, parent, stayOption));

    public static T InstantiateOrCreate<T>(string? path, Transform? parent = null,
        TransStayOption stayOption = TransStayOption.Non)
        where T : SceneComponent, new() =>
        InstantiateOrCreate<T>(TemplateAt(path), parent, stayOption);

    /// <summary>
    /// For a class that can't be added the result is null, but the object has been made by then.
    /// </summary>
    public static SceneComponent? InstantiateOrCreate(
        Type type, ObjectTemplate? template, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non) =>
        GetOrAddComponent(InstantiateOrCreate(template, parent, stayOption), type);

    public static SceneComponent? InstantiateOrCreate(
        Type type, string? path, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non) =>
        InstantiateOrCreate(type, TemplateAt(path), parent, stayOption);

    /// <summary>
    /// With includeInactive left at false, a T on an inactive child isn't found and another one is
    /// added to the root. Pass true for templates that keep that part hidden.
    /// </summary>
    public static T InstantiateOrCreateInChildren<T>(
        ObjectTemplate? template, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non,
            bool includeInactive = false)
        where T : SceneComponent, new() =>
        GetOrAddComponentInChildren<T>(InstantiateOrCreate(template, parent, stayOption), includeInactive);

    public static T InstantiateOrCreateInChildren<T>(
        string? path, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non, bool includeInactive = false)
        where T : SceneComponent, new() =>
        InstantiateOrCreateInChildren<T>(TemplateAt(path), parent, stayOption, includeInactive);

    /// <summary>
    /// As in the generic variant, a missing component goes to the root; a class that can't be added
    /// gives null and leaves the new object in place.
    /// </summary>
    public static SceneComponent? InstantiateOrCreateInChildren(
        Type type, ObjectTemplate? template, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non,
            bool includeInactive = false) =>
        GetOrAddComponentInChildren(InstantiateOrCreate(template, parent, stayOption), type, includeInactive);

    public static SceneComponent? InstantiateOrCreateInChildren(
        Type type, string? path, Transform? parent = null, TransStayOption stayOption = TransStayOption.Non,
            bool includeInactive = false) =>
        InstantiateOrCreateInChildren(type, TemplateAt(path), parent, stayOption, includeInactive);

    /// <summary>Null and an error line when there is none. A material is a copy, which its owner may change.</summary>
    public static T? InstantiateOrCreateAssets<T>(string path) where T : EngineObject
    {
        var asset = ResourceManager.Load<T>(path);
        if (asset == null)
            Log.Error($"path is error or can not find \"{typeof(T)}\" target");
        // The cast goes through EngineObject because C# allows no direct cast from Material to T.
        // A null asset fails the type test and is returned as null.
        return asset is Material material ? (T)(EngineObject)material.Copy() : asset;
    }

    /// <summary>
    /// Turns a path into a template for the overloads above; a null result is left to them, to pass
    /// on or to replace with an empty object.
    /// </summary>
    static ObjectTemplate? TemplateAt(string? path) => ResourceManager.Load<ObjectTemplate>(path);

    static Search Below(bool includeInactive) => includeInactive ? Search.Below | Search.Inactive : Search.Below;

    static SceneComponent? AddComponent(SceneObject target, Type type)
    {
        // Abstract classes and types that aren't components are refused before Add sees them,
        // since a Type argument has no constraint to rule them out.
        if (!type.IsAbstract && type.IsAssignableTo(typeof(SceneComponent)))
            return target.Add(type);
        Log.Error($"LumoLoad->GetOrAddComponent: component [{type.Name}] can NOT be added.");
        return null;
    }
}

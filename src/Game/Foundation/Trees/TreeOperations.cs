/*
 * Copies a branch of the scene in two passes. Grow first builds the objects, their placing and
 * their empty parts, and notes the twin of each source object; CopySettings then carries over the
 * public fields and properties. References are looked up among the noted twins on the way, so
 * those that pointed inside the source branch point inside the copy. All this happens while an
 * ObjectTemplate is being built.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace SnowTown.Foundation.Trees;

/// <summary>
/// Only the topmost name depends on keepName: "Gate" becomes "Gate_clone", while the names below
/// stay the same.
/// </summary>
public static class TreeOperations
{
    /// <summary>
    /// A second one with everything below, without a parent. It has the same public settings; what its parts did so far it
    /// doesn't know.
    /// </summary>
    [return: NotNullIfNotNull(nameof(obj))]
    public static Transform? Clone(Transform? obj, bool keepName) =>
        obj == null ? null : new Twin().Make(obj, keepName ? obj.Object.Name : $"{obj.Object.Name}_clone");

    sealed class Twin
    {
        /// <summary>
        /// From each source object, transform, area and part to its counterpart. It belongs to a
        /// single copy, which is why Clone makes a new Twin each time.
        /// </summary>
        readonly Dictionary<object, object> _twins = [];

        // Built as a template is, so that it wakes as a whole, with its settings.
        public Transform Make(Transform source, string name) =>
            new ObjectTemplate(root =>
            {
                Grow(source.Object, root);
                // Must wait until the whole branch has grown: a setting may refer to a part
                // further down, which has no twin before that.
                foreach (var (part, twin) in _twins.Where(pair => pair.Key is SceneComponent))
                    CopySettings(part, twin);
            })
            { Name = name }.Create().Transform;

        void Grow(SceneObject source, SceneObject twin)
        {
            (_twins[source], _twins[source.Transform]) = (twin, twin.Transform);
            (twin.Tag, twin.Layer, twin.ActiveSelf) = (source.Tag, source.Layer, source.ActiveSelf);
            if (source.HasArea)
            {
                (twin.Area.AnchorMin, twin.Area.AnchorMax) = (source.Area.AnchorMin, source.Area.AnchorMax);
                (twin.Area.Pivot, twin.Area.SizeDelta) = (source.Area.Pivot, source.Area.SizeDelta);
                _twins[source.Area] = twin.Area;
            }
            (twin.Transform.LocalPosition, twin.Transform.LocalRotation) =
                (source.Transform.LocalPosition, source.Transform.LocalRotation);
            twin.Transform.LocalScale = source.Transform.LocalScale;
            foreach (var part in source.GetAll<SceneComponent>())
                _twins[part] = twin.Add(part.GetType());
            foreach (var child in source.Transform.Children)
                Grow(child.Object, twin.Child(child.Object.Name));
        }

        /// <summary>
        /// Both arguments must have the same type, since the members found on the one are set on
        /// the other.
        /// </summary>
        void CopySettings(object part, object twin)
        {
            foreach (var field in part.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
                .Where(field => !field.IsInitOnly))
                field.SetValue(twin, TwinOf(field.GetValue(part)));
            // Injected properties and those of IView are left out, as are indexers and static
            // ones.
            foreach (var property in part.GetType().GetProperties().Where(IsSetting))
            {
                // A property without a public setter can still hold settings if it gives out a
                // list that can grow; then the entries are copied instead of the list.
                if (property.SetMethod is { IsPublic: true })
                    property.SetValue(twin, TwinOf(property.GetValue(part)));
                else if (property.GetValue(part) is IList { IsReadOnly: false, IsFixedSize: false } things
                    && property.GetValue(twin) is IList list)
                    Fill(list, things);
            }
        }

        void Fill(IList list, IList things)
        {
            // The twin's list may already have entries of its own, which would otherwise stay in
            // front of the copied ones.
            list.Clear();
            foreach (var thing in things)
                list.Add(TwinOf(thing));
        }

        /// <summary>
        /// What lies outside the branch has no twin and is passed on as it is, so source and copy
        /// share it.
        /// </summary>
        object? TwinOf(object? value) => value != null && _twins.TryGetValue(value, out var twin) ? twin : value;

        // A view finds its context by itself.
        static bool IsSetting(PropertyInfo property) =>
            property.GetMethod is { IsPublic: true, IsStatic: false } && property.GetIndexParameters().Length == 0
            && !property.IsDefined(typeof(InjectAttribute)) && typeof(IView).GetProperty(property.Name) == null;
    }
}

/*
 * Keeps instances by template for repeated use. Allocate takes one from the template's free queue,
 * or creates one, and records it as handed out; Release drops that record, switches the instance
 * off and queues it under the pool. The path methods find their template through Find, which
 * remembers it. Once RemoveFromPool has forgotten a template, its instances still in use are
 * destroyed on release.
 */
using SnowTown.Kernel.Application;
using SnowTown.Presentation.Assets;

namespace SnowTown.Presentation.Pooling;

/// <summary>Keeps unused instances of templates and hands them out again, first released first.</summary>
public sealed class ObjectPool : SceneComponent
{
    readonly Dictionary<ObjectTemplate, Queue<SceneObject>> _poolDictionary = [];
    /// <summary>
    /// Tells Release which template's queue an instance belongs to.
    /// </summary>
    readonly Dictionary<SceneObject, ObjectTemplate> _allocatedDictionary = [];
    readonly Dictionary<string, ObjectTemplate> _prefabPathDictionary = [];

    /// <summary>
    /// Stays true while the queue is empty, as when every instance is in use.
    /// </summary>
    public bool IsInPool(ObjectTemplate prefab) => _poolDictionary.ContainsKey(prefab);
    public bool IsInPool(string path) => _prefabPathDictionary.TryGetValue(path, out var prefab) && IsInPool(prefab);
    public bool IsInstanceAllocated(SceneObject instance) => _allocatedDictionary.ContainsKey(instance);

    public void AddToPool(string path, int count) => AddToPool(Find(path), count);

    /// <summary>
    /// A count of 0 creates nothing and doesn't make the template count as pooled.
    /// </summary>
    public void AddToPool(ObjectTemplate prefab, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var instance = prefab.Create(Transform);
            // Recorded as handed out first, or Release would destroy the new instance instead of
            // queueing it.
            _allocatedDictionary[instance] = prefab;
            Release(instance);
        }
    }

    public SceneObject Allocate(string path) => Allocate(Find(path));

    public SceneObject Allocate(ObjectTemplate prefab)
    {
        var free = FreeOf(prefab);
        SceneObject? instance = null;
        // Waiting instances may have been destroyed from outside. With three waiting and the first
        // two gone, the third is handed out.
        while (!instance.Exists() && free.Count > 0)
            instance = free.Dequeue();
        instance = instance.OrNone() ?? prefab.Create(Transform);
        _allocatedDictionary[instance] = prefab;
        instance.ActiveSelf = true;
        return instance;
    }

    public SceneObject Allocate(ObjectTemplate prefab, Vector3 position, Quaternion rotation)
    {
        var instance = Allocate(prefab);
        instance.Transform.Position = position;
        instance.Transform.Rotation = rotation;
        return instance;
    }

    /// <summary>Takes an instance back. What was never handed out is destroyed; what is back already stays.</summary>
    public void Release(SceneObject instance)
    {
        // Removing the record is also the test. A second Release finds no record, then finds the
        // instance in a queue below and leaves it there.
        if (_allocatedDictionary.Remove(instance, out var prefab))
        {
            instance.ActiveSelf = false;
            instance.Transform.SetParent(Transform);
            FreeOf(prefab).Enqueue(instance);
        }
        else if (!_poolDictionary.Values.Any(free => free.Contains(instance)))
        {
            instance.Destroy();
        }
    }

    public void RemoveFromPool(string path)
    {
        if (_prefabPathDictionary.TryGetValue(path, out var prefab))
            RemoveFromPool(prefab);
    }

    /// <summary>What is handed out lives on, and is destroyed when it is released.</summary>
    public void RemoveFromPool(ObjectTemplate prefab)
    {
        // Copied to a list so that the dictionary isn't changed while it is being read. Without
        // their records, these instances are destroyed when released.
        foreach (var instance in _allocatedDictionary.Where(pair => pair.Value == prefab).Select(pair => pair.Key).ToList())
            _allocatedDictionary.Remove(instance);
        foreach (var path in _prefabPathDictionary.Where(pair => pair.Value == prefab).Select(pair => pair.Key).ToList())
            _prefabPathDictionary.Remove(path);
        if (_poolDictionary.Remove(prefab, out var free))
            DestroyAll(free);
    }

    public void RemoveFromPoolAll()
    {
        foreach (var free in _poolDictionary.Values)
            DestroyAll(free);
        // Unlike RemoveFromPool, this also destroys what is still handed out, so nobody may go on
        // using such an instance.
        DestroyAll(_allocatedDictionary.Keys);
        _poolDictionary.Clear();
        _allocatedDictionary.Clear();
        _prefabPathDictionary.Clear();
    }

    public void DebugPrint()
    {
        Log.Info("============DebugPrint");
        foreach (var (prefab, free) in _poolDictionary)
            Log.Info($"========={prefab.Name} {free.Count}");
    }

    Queue<SceneObject> FreeOf(ObjectTemplate prefab)
    {
        // Creating the queue is what makes IsInPool true, so a first Allocate is enough to make a
        // template pooled.
        if (!_poolDictionary.TryGetValue(prefab, out var free))
            _poolDictionary[prefab] = free = [];
        return free;
    }

    ObjectTemplate Find(string path)
    {
        if (!_prefabPathDictionary.TryGetValue(path, out var prefab))
        {
            // Needs a running application with an asset manager. A path without a template throws
            // and isn't remembered, so a later call looks it up again.
            prefab = IApplication.Instance!.GetService<IAssetManager>().GetResource<ObjectTemplate>(path)
                ?? throw new ArgumentException($"No template '{path}' for the pool");
            _prefabPathDictionary[path] = prefab;
        }
        return prefab;
    }

    static void DestroyAll(IEnumerable<SceneObject> instances)
    {
        foreach (var instance in instances)
            instance.Destroy();
    }
}

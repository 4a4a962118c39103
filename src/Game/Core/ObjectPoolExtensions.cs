/*
 * Passes calls made on a template or a node on to the ObjectPool singleton, and answers with null,
 * 0 or no action when there is no singleton.
 */
using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The pool's services on a template or an object. While the game is quitting they do nothing.</summary>
public static class ObjectPoolExtensions
{
    public static void CreatePool(this Template template)
    {
        if (ObjectPool.Inst != null) ObjectPool.Inst.CreatePool(template);
    }

    /// <summary>
    /// Null means there was no pool to ask, so callers must check. With recycle false the waiting
    /// objects stay in their queue and a new one is made.
    /// </summary>
    public static Node? Spawn(this Template template, Vector3 position, Quaternion rotation, bool recycle = true) =>
        ObjectPool.Inst != null ? ObjectPool.Inst.Spawn(template, position, rotation, recycle) : null;
    public static Node? Spawn(this Template template, Vector3 position, bool recycle = true) =>
        template.Spawn(position, Quaternion.Identity, recycle);
    public static Node? Spawn(this Template template, bool recycle = true) => template.Spawn(Vector3.Zero, recycle);

    public static void Recycle(this Node instance) { if (ObjectPool.Inst != null) ObjectPool.Inst.Recycle(instance); }

    public static int Count(this Template template) => ObjectPool.Inst != null ? ObjectPool.Inst.Count(template) : 0;
}

using System.Numerics;
using System.Runtime.InteropServices;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The shared helpers that work on objects of a scene, on the screen and on the device.</summary>
public static class NodeHelpers
{
    extension(Util)
    {
        /// <summary>The gap between two characters on the ground, from rim to rim; below zero when they overlap,
        /// 0 when one is missing.</summary>
        public static float GetDistance2D(Node? src, Node? dest) =>
            src == null || dest == null ? 0 : Util.GetDistance2D(src, dest.LocalPosition) - Reach(dest);
        public static float GetDistance2D(Node? src, Vector3 destPos) =>
            src == null ? 0 : Util.GetDistance2D(src.LocalPosition, destPos) - Reach(src);
        public static float GetRadius(Node obj) => obj.GetComponent<BoxCollider>() is { } body ? body.Size.X / 2 : 0;

        /// <summary>The first object of a name below another one: its own children first, then deeper.</summary>
        public static Node? FindChildByName(Node parent, string childName)
        {
            if (parent.Child(childName) is { } own) return own;
            foreach (var child in parent.Children)
                if (Util.FindChildByName(child, childName) is { } found) return found;
            return null;
        }

        public static bool IsIPAD() => Device.Current.Model.Contains("iPad");
        public static void ShowRuntimeVersion() => Log.Info(RuntimeInformation.FrameworkDescription);
        /// <summary>The id itself stays out of the log: it belongs to a person.</summary>
        public static void ShowDeviceUniqueIdentifier() => Log.Info("## Device UniqueID : -");
    }

    static float Reach(Node node) => Util.GetRadius(node) * node.LocalScale.X;

    extension(GlobalFunction)
    {
        public static void SetLayerInChildren(Node? obj, int layer) { if (obj != null) obj.SetLayer(layer); }

        /// <summary>The scale of the interface, for things that leave it for a while.</summary>
        public static Vector3 GetUIScaleByResolution() =>
            UIRoot.Current is { } root ? root.Node.LocalScale : new(Screen.Width / (640f * Screen.Height));
    }
}

/// <summary>Finds a component or adds it.</summary>
public static class UtilByStatic
{
    public static T AddMissingComp<T>(Node go) where T : Component, new() => go.GetOrAddComponent<T>();
}

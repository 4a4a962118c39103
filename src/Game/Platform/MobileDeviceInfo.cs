/*
 * Gathers the facts into one table when Show is called, then writes them to the log in the table's
 * order. Some values are read from Device.Current, Gpu and the runtime; the others are constants
 * written here, which stay the same on whatever machine this runs. A "-" keeps a fact's name in
 * the log without giving a value.
 */
using System.Runtime.InteropServices;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Begins the log with the machine that it comes from.</summary>
public static class MobileDeviceInfo
{
    /// <summary>One line a fact. What would name a person or a single machine is left out.</summary>
    public static void Show()
    {
        (string Name, object Value)[] facts =
        [
            ("deviceModel", Device.Current.Model), ("deviceName", "-"), ("deviceType", "Desktop"),
            ("deviceUniqueIdentifier", "-"), ("graphicsDeviceID", "-"), ("graphicsDeviceName", Gpu.Name),
            ("graphicsDeviceType", "OpenGL 3.3"), ("graphicsDeviceVendor", Gpu.Vendor), ("graphicsDeviceVendorID", "-"),
            ("graphicsDeviceVersion", Gpu.Version), ("graphicsMemorySize", "-"), ("graphicsMultiThreaded", false),
            ("graphicsShaderLevel", 330), ("maxTextureSize", Gpu.MaxTextureSize), ("npotSupport", true),
            ("operatingSystem", RuntimeInformation.OSDescription), ("processorCount", Environment.ProcessorCount),
            ("processorType", RuntimeInformation.ProcessArchitecture),
            ("supportedRenderTargetCount", 8), ("supports3DTextures", true), ("supportsAccelerometer", false),
            ("supportsComputeShaders", false), ("supportsGyroscope", false), ("supportsInstancing", true),
            ("supportsLocationService", false), ("supportsShadows", true), ("supportsSparseTextures", false),
            ("supportsVibration", false), ("systemMemorySize", GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20)
        ];
        // Values are formatted by their own types, so a false appears as False. The memory size
        // was shifted from bytes to mebibytes: 8589934592 >> 20 gives 8192.
        foreach (var (name, value) in facts) Log.Info($"##[info] {name} : {value}");
    }
}

using System.Diagnostics;
using System.Net.NetworkInformation;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>How the device reaches the network.</summary>
public enum NetworkReachability { NotReachable, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork }

/// <summary>What the game asks of the machine that it runs on.</summary>
public interface IDevice
{
    string Model { get; }
    /// <summary>The system's language and country, "ko_KR".</summary>
    string Locale { get; }
    NetworkReachability Network { get; }
    /// <summary>Keeps the screen on while the game runs, or leaves that to the system.</summary>
    void KeepAwake(bool on);
    bool CanVibrate { get; }
    void Vibrate();
    /// <summary>Opens a page or a mail program; false when nothing here can.</summary>
    bool OpenLink(string url);
    /// <summary>True for the kind of address that something here could open.</summary>
    bool CanOpen(string url);
}

/// <summary>The machine that the game runs on; tests put their own here.</summary>
public static class Device
{
    public static IDevice Current { get; set; } = new Desktop();
}

/// <summary>A desktop computer, which can't vibrate.</summary>
public sealed class Desktop : IDevice
{
    public string Model => "Desktop";
    public string Locale =>
        new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)
            .FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? "";
    public NetworkReachability Network =>
        NetworkInterface.GetIsNetworkAvailable() ? NetworkReachability.ReachableViaLocalAreaNetwork
            : NetworkReachability.NotReachable;
    public void KeepAwake(bool on) => GameWindow.StaysOn = on;
    public bool CanVibrate => false;
    public void Vibrate() { }

    public bool CanOpen(string url) => LinkOf(url) is not null;

    static Uri? LinkOf(string url) => Uri.TryCreate(url, UriKind.Absolute, out var link)
        && link.Scheme is "http" or "https" or "mailto" ? link : null;

    public bool OpenLink(string url)
    {
        if (LinkOf(url) is not { } link) { Log.Warning($"Not a link: {url}"); return false; }
        try
        {
            Process.Start(new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning($"{url} can't be opened: {e.Message}");
            return false;
        }
    }
}

using System.Collections.Concurrent;

namespace Brightmere.Engine;

public static partial class Resources
{
    /// <summary>Editors write a file in several steps.</summary>
    const int QuietMilliseconds = 120;

    static readonly List<FileSystemWatcher> watchers = [];
    static readonly ConcurrentQueue<string> touched = [];
    static long lastTouched;

    /// <summary>Raised after files have changed under a running game: who asks again gets what they hold now.</summary>
    public static event Action? Changed;

    /// <summary>From now on changes that authors make to files are taken in, between frames.</summary>
    public static void Watch()
    {
        if (watchers.Count > 0) return;
        foreach (string folder in folders)
        {
            var watcher = new FileSystemWatcher(folder)
            {
                IncludeSubdirectories = true, NotifyFilter = NotifyFilters.FileName | NotifyFilters.LastWrite
            };
            watcher.Changed += Note;
            watcher.Created += Note;
            watcher.Deleted += Note;
            watcher.Renamed += Note;
            watcher.EnableRaisingEvents = true;
            watchers.Add(watcher);
        }
        GameLoop.FrameStarted += TakeChanges;

        static void Note(object sender, FileSystemEventArgs change)
        {
            touched.Enqueue(Path.ChangeExtension(
                Path.GetRelativePath(((FileSystemWatcher)sender).Path, change.FullPath), null).Replace('\\', '/'));
            Interlocked.Exchange(ref lastTouched, Environment.TickCount64);
        }
    }

    static void TakeChanges()
    {
        if (touched.IsEmpty || Environment.TickCount64 - Interlocked.Read(ref lastTouched) < QuietMilliseconds) return;
        var paths = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        while (touched.TryDequeue(out string? path)) paths.Add(path);
        List();
        // a template may hold others and takes in the styles, so all of them are read anew
        foreach (var key in held.Keys.Concat(seen.Keys).ToArray())
            if (paths.Contains(key.Item2) || key.Item1 == typeof(Template))
            {
                held.TryRemove(key, out _);
                seen.TryRemove(key, out _);
            }
        Changed?.Invoke();
    }
}

using System.Runtime.InteropServices;
using Brightmere.Server.Storage;

namespace Brightmere.Server.Tests;

/// <summary>What happens to whoever changes files.</summary>
enum DiskFault
{
    /// <summary>The process ends, and nothing changes any more.</summary>
    Kill,
    /// <summary>Nothing can be written, but files can be deleted and cut.</summary>
    Full,
    /// <summary>One change fails.</summary>
    Error
}

/// <summary>
/// A disk that fails at one change of files, counted from its making, for the thread that has made it. It stands
/// between the database and the system, and hears of the store's own changes.
/// </summary>
sealed class FaultyDisk : IDisposable
{
    const int InputOutput = 5, NoSpace = 28, Create = 0x40;

    [ThreadStatic] static FaultyDisk? current;

    readonly DiskFault fault;
    readonly int step;
    /// <summary>The file whose beginning can't be read.</summary>
    readonly string sick = "";
    int steps;

    /// <summary>Whether so many changes were made at all.</summary>
    public bool HasFailed => steps >= step;

    public FaultyDisk(DiskFault fault, int step)
    {
        (this.fault, this.step) = (fault, step);
        current = this;
        StoreFile.Step = () => { if (Fails(needsRoom: true)) throw new IOException($"{fault}"); };
    }

    /// <summary>Changes succeed, but one file has a broken first page.</summary>
    public FaultyDisk(string sick) : this(DiskFault.Error, int.MaxValue) => this.sick = sick;

    public void Dispose() => (current, StoreFile.Step) = (null, null);

    bool Fails(bool needsRoom)
    {
        steps++;
        return fault switch
        {
            DiskFault.Kill => steps >= step,
            DiskFault.Full => steps >= step && needsRoom,
            _ => steps == step
        };
    }

    /// <summary>The system's answer to a call that fails.</summary>
    static bool Refuse(bool needsRoom)
    {
        if (current?.Fails(needsRoom) != true) return false;
        Marshal.SetLastSystemError(current.fault == DiskFault.Full ? NoSpace : InputOutput);
        return true;
    }

    static bool IsSick(int file, long at)
    {
        if (current is not { sick: not "" } disk || at > 0
            || new FileInfo($"/proc/self/fd/{file}").LinkTarget != disk.sick) return false;
        Marshal.SetLastSystemError(InputOutput);
        return true;
    }

    delegate nint Write(int file, nint data, nint length);
    delegate nint WriteAt(int file, nint data, nint length, long at);
    delegate int Truncate(int file, long length);
    delegate int Unlink(nint path);
    delegate int Open(nint path, int flags, int mode);
    delegate int SetCall(nint system, string name, nint call);
    delegate nint GetCall(nint system, string name);

    [DllImport("e_sqlite3")] static extern nint sqlite3_vfs_find(nint name);

    /// <summary>The calls that the database goes on making must not be collected.</summary>
    static readonly List<Delegate> calls = [];

    static FaultyDisk()
    {
        // it offers its calls to the system for such tests; where they stand is fixed by its interface
        const int setCall = 144, getCall = 152;
        nint system = sqlite3_vfs_find(0);
        T At<T>(int place) => Marshal.GetDelegateForFunctionPointer<T>(Marshal.ReadIntPtr(system, place));
        var (set, get) = (At<SetCall>(setCall), At<GetCall>(getCall));
        Replace<Write>("write", next => (file, data, length) => Refuse(true) ? -1 : next(file, data, length));
        foreach (string name in new[] { "pwrite", "pwrite64" })
            Replace<WriteAt>(name, next => (file, data, length, at) =>
                Refuse(true) ? -1 : next(file, data, length, at));
        foreach (string name in new[] { "pread", "pread64" })
            Replace<WriteAt>(name, next => (file, data, length, at) =>
                IsSick(file, at) ? -1 : next(file, data, length, at));
        Replace<Truncate>("ftruncate", next => (file, length) => Refuse(false) ? -1 : next(file, length));
        Replace<Unlink>("unlink", next => path => Refuse(false) ? -1 : next(path));
        Replace<Open>("open", next => (path, flags, mode) =>
            (flags & Create) != 0 && Refuse(true) ? -1 : next(path, flags, mode));

        void Replace<T>(string name, Func<T, T> wrap) where T : Delegate
        {
            nint old = get(system, name);
            if (old == 0) return;
            var call = wrap(Marshal.GetDelegateForFunctionPointer<T>(old));
            calls.Add(call);
            Assert.Equal(0, set(system, name, Marshal.GetFunctionPointerForDelegate(call)));
        }
    }
}

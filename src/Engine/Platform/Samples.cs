/*
 * Holds a framebuffer with a colour and a depth store of several samples a pixel, for drawing with
 * smooth edges. For picks the number of samples by size: 1920 x 1080 gets 4, 2560 x 1440 gets 2,
 * and 3840 x 2160 gets 1. Make builds the buffers or returns null, drawing goes to Buffer, and
 * CopyTo then brings the result into an ordinary picture.
 */
using System.Runtime.InteropServices;

namespace Brightmere.Engine;

/// <summary>A buffer that the graphics card keeps with several samples a pixel. It can't be read, only copied.
/// </summary>
sealed unsafe class Samples
{
    /// <summary>As many as a screen of 1920 by 1080 has with four a pixel: weak cards stay fast.</summary>
    const int Most = 1920 * 1080 * 4;

    /// <summary>
    /// Binding to Buffers sets the source and the target of copies at once, while From and To set
    /// one each.
    /// </summary>
    const uint Buffers = 0x8D40, From = 0x8CA8, To = 0x8CA9, Store = 0x8D41, Colour = 0x8CE0, Depth = 0x8D00;

    /// <summary>
    /// These calls act on the OpenGL context that is current on the calling thread, so one must
    /// exist before Make.
    /// </summary>
    [DllImport("libGL.so.1")] static extern void glGenFramebuffers(int count, uint* ids);
    [DllImport("libGL.so.1")] static extern void glDeleteFramebuffers(int count, uint* ids);
    [DllImport("libGL.so.1")] static extern void glBindFramebuffer(uint target, uint id);
    [DllImport("libGL.so.1")] static extern uint glCheckFramebufferStatus(uint target);
    [DllImport("libGL.so.1")] static extern void glGenRenderbuffers(int count, uint* ids);
    [DllImport("libGL.so.1")] static extern void glDeleteRenderbuffers(int count, uint* ids);
    [DllImport("libGL.so.1")] static extern void glBindRenderbuffer(uint target, uint id);
    [DllImport("libGL.so.1")]
    static extern void glRenderbufferStorageMultisample(uint target, int samples, uint format, int width, int height);
    [DllImport("libGL.so.1")]
    static extern void glFramebufferRenderbuffer(uint target, uint attachment, uint store, uint id);
    [DllImport("libGL.so.1")]
    static extern void glBlitFramebuffer(int x, int y, int right, int top, int toX, int toY, int toRight, int toTop,
        uint mask, uint filter);

    uint buffer, colour, depth;
    public uint Buffer => buffer;

    /// <summary>So many samples a pixel does a picture of this size get.</summary>
    public static int For(int width, int height) =>
        width * height * 4L <= Most ? 4 : width * height * 2L <= Most ? 2 : 1;

    /// <summary>Null where the card can't.</summary>
    public static Samples? Make(int width, int height, int samples)
    {
        var made = new Samples();
        fixed (uint* id = &made.buffer) glGenFramebuffers(1, id);
        glBindFramebuffer(Buffers, made.buffer);
        // Attach works on whichever framebuffer is bound, so both calls must stay between the bind
        // above and the unbind below.
        made.colour = Attach(Colour, 0x8058);
        made.depth = Attach(Depth, 0x81A6);
        // Only with both stores attached can the driver tell whether it supports the combination.
        bool whole = glCheckFramebufferStatus(Buffers) == 0x8CD5;
        glBindFramebuffer(Buffers, 0);
        if (whole) return made;
        Log.Info($"This graphics card draws no {samples} samples a pixel, so edges stay rough.");
        // The ids exist even when the driver refuses the combination, so they are given back
        // before null is returned.
        made.Unload();
        return null;

        uint Attach(uint place, uint format)
        {
            uint id;
            glGenRenderbuffers(1, &id);
            glBindRenderbuffer(Store, id);
            glRenderbufferStorageMultisample(Store, samples, format, width, height);
            glFramebufferRenderbuffer(Buffers, place, Store, id);
            return id;
        }
    }

    public void CopyTo(uint picture, int width, int height)
    {
        glBindFramebuffer(From, buffer);
        glBindFramebuffer(To, picture);
        // Both rectangles must be the same size, as OpenGL doesn't scale while it merges samples.
        glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, 0x4000, 0x2600);
        // Undoes both binds above, so that later drawing goes to the window again.
        glBindFramebuffer(Buffers, 0);
    }

    public void Unload()
    {
        fixed (uint* id = &buffer) glDeleteFramebuffers(1, id);
        fixed (uint* id = &colour) glDeleteRenderbuffers(1, id);
        fixed (uint* id = &depth) glDeleteRenderbuffers(1, id);
    }
}

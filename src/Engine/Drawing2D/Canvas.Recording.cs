namespace Brightmere.Engine;

/// <summary>Quads drawn once and kept, to be drawn again while nothing in them changes.</summary>
public sealed class Recording
{
    internal readonly List<(int Texture, int Count)> Runs = [];
    internal QuadCorner[] Corners = [];
    internal int Used, Generation, Released;
    internal (float, float, float) Screen;
}

public sealed partial class Canvas
{
    (int Run, int Corner) recordedFrom;

    /// <summary>What is drawn until EndRecording appears as ever and is also kept.</summary>
    public void StartRecording()
    {
        newRun = true;
        recordedFrom = (runs.Count, used);
    }

    public void EndRecording(Recording recording)
    {
        recording.Runs.Clear();
        for (int i = recordedFrom.Run; i < runs.Count; i++) recording.Runs.Add((runs[i].Texture, runs[i].Count));
        recording.Used = used - recordedFrom.Corner;
        if (recording.Corners.Length < recording.Used) recording.Corners = new QuadCorner[recording.Used * 5 / 4];
        Array.Copy(corners, recordedFrom.Corner, recording.Corners, 0, recording.Used);
        (recording.Generation, recording.Released) = (sheet.Generation, released);
        recording.Screen = (Width, Height, PixelsPerUnit);
    }

    /// <summary>Draws a recording again; false when the screen or the sheet of pictures has changed since,
    /// and it must be made anew.</summary>
    public bool Repeat(Recording recording, float opacity = 1)
    {
        if (recording.Generation != sheet.Generation || recording.Released != released
            || recording.Screen != (Width, Height, PixelsPerUnit))
            return false;
        while (used + recording.Used > corners.Length) Array.Resize(ref corners, corners.Length * 2);
        Array.Copy(recording.Corners, 0, corners, used, recording.Used);
        if (opacity < 1)
            for (int i = used; i < used + recording.Used; i++)
            {
                // two bytes of the colour at a time
                uint tint = corners[i].Tint, part = (uint)(opacity * 256);
                corners[i].Tint = (tint & 0xFF00FF) * part >> 8 & 0xFF00FF | (tint >> 8 & 0xFF00FF) * part & 0xFF00FF00;
            }
        foreach (var (texture, count) in recording.Runs)
        {
            runs.Add(new(Order, texture, used, count, runs.Count));
            used += count;
        }
        return true;
    }
}

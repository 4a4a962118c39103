namespace Brightmere.Engine;

/// <summary>A component's place in a frame list, counted from 1; 0 is none.</summary>
struct FrameSlot { public int At; }

/// <summary>Components called once a frame. Others may come and go while it runs:
/// new ones wait for the next frame.</summary>
sealed class FrameList(bool late)
{
    readonly List<Component?> all = [];
    bool gaps;

    public void Add(Component component, ref FrameSlot slot)
    {
        if (slot.At == 0) { all.Add(component); slot.At = all.Count; }
    }
    public void Remove(ref FrameSlot slot) { if (slot.At > 0) { all[slot.At - 1] = null; slot.At = 0; gaps = true; } }

    public void Run()
    {
        int count = all.Count;
        for (int i = 0; i < count && i < all.Count; i++)
            if (all[i] is { } component) { if (late) component.RunLateUpdate(); else component.RunUpdate(); }
        if (!gaps) return;
        gaps = false;
        int kept = 0;
        for (int i = 0; i < all.Count; i++)
            if (all[i] is { } component)
            {
                all[kept++] = component;
                if (late) component.LateSlot.At = kept; else component.UpdateSlot.At = kept;
            }
        all.RemoveRange(kept, all.Count - kept);
    }

    public void Clear() { all.Clear(); gaps = false; }
}

namespace Brightmere.Server.State;

/// <summary>The stacks that all characters of an account share: materials, spirits, tickets.
/// One stack an item.</summary>
public sealed class Bag
{
    /// <summary>A count travels with 16 bits and a sign.</summary>
    public const int MostOfOne = short.MaxValue;

    /// <summary>Rises with each change of stacks or equipment.</summary>
    public long Version;
    /// <summary>The last number given to a stack or a piece of equipment.</summary>
    public long LastIndex;
    public List<ItemInfo> Stacks = [];

    public ItemInfo? Find(long index) => Stacks.Find(stack => stack.mIdx == index);
    public ItemInfo? OfKind(int item) => Stacks.Find(stack => stack.mID == item);

    /// <summary>Puts items in; what a stack can't hold is lost.</summary>
    public ItemInfo Put(int item, int amount)
    {
        var stack = OfKind(item);
        if (stack is null) Stacks.Add(stack = new() { mIdx = ++LastIndex, mID = item, mCnt = 0 });
        stack.mCnt = (short)Math.Min(MostOfOne, stack.mCnt + amount);
        Version++;
        return stack;
    }

    /// <summary>Takes items out of a stack that holds enough; an empty one disappears.
    /// Answers how many are left.</summary>
    public short Take(ItemInfo stack, int amount)
    {
        stack.mCnt = checked((short)(stack.mCnt - amount));
        if (stack.mCnt <= 0) Stacks.Remove(stack);
        Version++;
        return stack.mCnt;
    }
}

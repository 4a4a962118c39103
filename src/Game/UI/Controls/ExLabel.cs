using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A label with a text of the string table. Without a number, or when the table has no such text,
/// it keeps its own.</summary>
public sealed class ExLabel : Label
{
    [Names("text")] public int StringID { get => TextId; set => TextId = value; }
    public void ChangeStringID(int id) => StringID = id;
}

namespace Brightmere.Game;

/// <summary>A skill in the list of the skill screen. It only knows its place yet.</summary>
public partial class UIGameSkillSimpleInfo : UIScrollListBase
{
    public int _index;
}

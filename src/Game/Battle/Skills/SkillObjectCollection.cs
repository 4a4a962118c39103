using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

public sealed class SkillObjectCollectionData
{
    public SKILLOBJECTTYPE Type;
    public Template? SkillObj;
}

/// <summary>The template of each kind of skill object.</summary>
public sealed class SkillObjectCollection
{
    public List<SkillObjectCollectionData> SkillObjectList = [];

    public Template? GetSkillObject(SKILLOBJECTTYPE type)
    {
        foreach (var entry in SkillObjectList) if (entry.Type == type) return entry.SkillObj;
        return null;
    }
}

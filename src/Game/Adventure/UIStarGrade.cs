using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>The small row of stars below a place: how well it was cleared.</summary>
public sealed class UIStarGrade : Component
{
    [Names("sprite")] string _nameImgStar = "icon_star", _nameImgBack = "icon_star_0";
    public Sprite[] StarList = [];

    /// <summary>Shows that many full stars, and a single empty one for none.</summary>
    public void SetCount(int count)
    {
        for (int i = 0; i < StarList.Length; i++)
        {
            StarList[i].Node.SetActive(i < count || i == 0);
            StarList[i].Art = i < count ? _nameImgStar : _nameImgBack;
        }
    }
}

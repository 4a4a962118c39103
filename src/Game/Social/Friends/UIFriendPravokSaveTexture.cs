using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>A picture of a player, and the address from which it came.</summary>
public sealed class ProfileImageDetailInfo
{
    public string URL = "";
    public Image? Texture;
}

/// <summary>Keeps the pictures of other players, so that each is fetched once a run.</summary>
public sealed class UIFriendPravokSaveTexture : Singleton<UIFriendPravokSaveTexture>
{
    readonly List<ProfileImageDetailInfo> _listProfileImage = [];

    public bool IsTryDownLoad(string url) => _listProfileImage.Exists(picture => picture.URL == url);
    public void Save(string url, Image? tex) => _listProfileImage.Add(new() { URL = url, Texture = tex });
    /// <summary>The first picture that was saved under the address.</summary>
    public Image? Load(string url) => _listProfileImage.Find(picture => picture.URL == url)?.Texture;
}

using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Tells that there isn't enough of something and leads to the shop.</summary>
public sealed class UIMsgBoxGoodsInSufficient : AskingBox
{
    const int Ruby = 1, Gold = 2, Stamina = 3;
    const string Package = nameof(UIPopupShopSpecialPackage);

    Label _msg = null!;
    [Names("text")] int _rubyMsgID, _goldMsgID, _staminaMsgID;
    int _msgType;

    public void ShowRubyMsg() => Show(Ruby, _rubyMsgID);
    public void ShowGoldMsg() => Show(Gold, _goldMsgID);
    public void ShowStaminaMsg() => Show(Stamina, _staminaMsgID);

    void Show(int type, int text)
    {
        (_msgType, _msg.Text) = (type, Words.Of(text));
        Ask(null, costs: false);
    }

    public void OnClick_Yes()
    {
        if (_msgType == Ruby) OpenShop(SHOPCATEGORY.RUBY);
        else if (_msgType == Stamina)
        {
            OpenShop(SHOPCATEGORY.FUNCTIONAL);
            LobbyMgr.Inst.OpenUIPopup(Package, [0]);
        }
        Node.SetActive(false);
    }

    public void OnClick_No()
    {
        Node.SetActive(false);
        if (_msgType == Stamina) LobbyMgr.Inst.OpenUIPopup(Package, [0]);
    }

    public override void GoBack() => OnClick_No();

    static void OpenShop(SHOPCATEGORY category) => LobbyMgr.Inst.EnterAnew(nameof(UIPopupShop), category);
}

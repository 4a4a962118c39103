/*
 * Shows the board's first prize with its icon and name, and lists the other prizes by name. Init
 * does the work in one pass and expects the server's reply as the first parameter. The first prize
 * comes from that reply, the others from the local tables for the player's active class.
 */
using Brightmere.GameData;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>What can be behind the doors of the wishing board.</summary>
public sealed class UIShopRandomBoardProductListInfo : BasePopup
{
    UIShopRandomBoardItemIconInfo _bestItem = null!;
    Label _lblBestName = null!, _lblProductList = null!;
    Res_Shop_GetPersonGachaInfo _res_Shop_GetPersonGachaInfo = null!;

    /// <summary>Takes the board as the server has described it.</summary>
    public override bool Init(object[] paramList)
    {
        _isFakePage = false;
        _res_Shop_GetPersonGachaInfo = (Res_Shop_GetPersonGachaInfo)paramList[0];
        var board = _res_Shop_GetPersonGachaInfo;
        _bestItem.InitData(board.mFirstItemType, board.mFirstItemID, board.mFirstItemCount);
        _lblBestName.Text = _bestItem.GetItemName();
        // Rows with the same type and index make one line: the same item listed in two counts
        // appears once.
        var others = DataMgr.Inst.GetRandomBoardOtherData(GameMgr.Inst.UserInfo.ActiveCharacterClass)
            .DistinctBy(row => (row.ProductType, row.ProductIndex))
            .Select(row => DataMgr.Inst.GetStringNameData(row.ProductIndex));
        _lblProductList.Text = string.Join('\n', others);
        return true;
    }
}

using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Server.Tests;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>
/// Other players are looked at from close by and compared with oneself, in a city with a real server.
/// </summary>
public sealed class ProfileTests : LobbyTest
{
    public ProfileTests()
    {
        foreach (var row in DataMgr.Inst._equipItemDataTable) row.ItemType = ITEMTYPE.EQUIPMENT;
        DataMgr.Inst.Add(new AbilityData { Index = (int)ABILITY.INC_ATTACK, numbertype = NUMBERTYPE.INT });
        Enter(SmallWorld.Swordhand);
    }

    static T Open<T>(params object?[] parameters) where T : BasePopup
    {
        Lobby.OpenUIPopup(typeof(T).Name, parameters!);
        return (T)Lobby.GetUIPopupBy(typeof(T).Name)!;
    }

    static bool IsOpen<T>() where T : BasePopup => Lobby.IsShowUIPopupBy(typeof(T).Name);

    static string Label(BasePopup popup, string name) =>
        NamedThings.Find($"{popup.GetType().Name}.{name}")[0].GetComponent<Label>()!.Text;

    /// <summary>
    /// A stronger one who wears only a sword, a helmet and a ring. The sword's index is that of the player's own.
    /// </summary>
    static OtherUserPresetInfo Somebody()
    {
        long own = Player.GetItemMgr().GetEquippedItemClientBy(MINORPARTS.WEAPON)!.ItemIdx;
        return new()
        {
            mUserIdx = 7, mUserName = "Farida", mCharID = SmallWorld.Swordhand, mLevel = 12,
            mListEquip = [Piece(own, MINORPARTS.WEAPON, 900), Piece(2, MINORPARTS.HEAD, 50),
                Piece(3, MINORPARTS.RING, 70), new() { mIdx = 4, mID = 12345 }]
        };

        static ItemInfo_Equip Piece(long index, MINORPARTS part, float value) =>
            new()
            {
                mIdx = index, mID = SmallWorld.Equipment(SmallWorld.Swordhand, part, 1),
                mMainAbilityValue = value
            };
    }

    [Fact]
    public void Each_piece_of_another_player_lies_in_its_own_slot_and_tells_of_itself()
    {
        var profile = Open<UIPopupUserDetailInfo>(Somebody());
        bool Wears(string slot) => profile.Node.FindDeep(slot)!.GetComponent<UIEquipmentSlot>()!.EquipItemID > 0;
        string[] slots = ["slotWeapon", "slotHead", "slotChest", "slotRing"];
        Assert.Equal([true, true, false, true], slots.Select(Wears));
        Assert.Equal("1,140", Label(profile, "_labelAP"));
        profile.Node.FindDeep("slotWeapon")!.Send("OnClick_Icon");
        var card = Scenes.FindFirst<UIPopupEquipItemSimpleInfo>()!;
        Assert.Contains("900",
            string.Join(" ", card.Node.GetComponentsInChildren<Label>().Select(label => label.Text)));
    }

    [Fact]
    public void One_compares_oneself_with_others_only()
    {
        var profile = Open<UIPopupUserDetailInfo>();
        var compare = profile.Node.FindDeep("btnCompare")!.GetComponent<Button>()!;
        Assert.Equal((false, $"{Player.ActiveCharacterSlot!.CharProp!.GetAttackPower(false, false, false):0}"),
            (compare.Interactive, Label(profile, "_labelAP")));
        Open<UIPopupUserCompare>([null]);
        Assert.False(IsOpen<UIPopupUserCompare>());

        Open<UIPopupUserDetailInfo>(Somebody());
        Assert.True(compare.Interactive);
        string Own() => string.Join("|",
            Open<UIPopupUserCompare>(Somebody()).Node.GetComponentsInChildren<Label>().Select(label => label.Text));
        Assert.Equal(Own(), Own());
        Assert.Contains("Farida", Own());
    }
}

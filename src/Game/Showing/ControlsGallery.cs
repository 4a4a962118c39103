/*
 * Puts sample data into the game's controls and lets clicks replay their animations. OnStart first
 * calls FillBag, which sets up a hero, a preset and a bag in the shared UserInfo; the controls are
 * then filled from these. The click methods switch pages, restart effects and open popups on the
 * same bag. The arrays must fit the samples: rewards can have at most four entries, and gear needs
 * at least 29 pieces.
 */
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;
using Brightmere.Widgets;
using quorvane_netmodule;

namespace Brightmere.Game;

/// <summary>Shows the game's own controls with a bag full of samples.</summary>
public sealed class ControlsGallery : Component
{
    const int Entries = 1000;

    Toggle[] tabs = [];
    Node[] pages = [];
    UIGameItemIconInfo[] items = [];
    UIGameItemSimpleIconInfo[] rewards = [];
    UIGameConsumableItemIconInfo[] stacks = [];
    UIGameMaskItemIconInfo[] masks = [];
    UIGameRewardItemSimpleInfo? rewardLine;
    UIGameFrameSimpleInfo[] frames = [];
    UIGameBeforeComposeIconInfo? compose;
    UIEquipmentSlotList? slots;
    UIGameAbilityContainer? abilities;
    UIGameSetItemAbilityInfo? setBonus;
    UIDraggableRecyclePanel? list;
    UIDraggableRecyclePanelExtensions? talk;
    ExItemSortType? sorting;
    Label? sorted;
    UIControlExpGrowth? growth;
    ExSlider? levels;
    ExUIEffect? effect;
    UIFlipAnimation? card;
    UIScaleAnim? combo;
    ExUISpreadTrigger? spread;
    ManneguinChar? mannequin;
    int dressed;
    Node? popup;
    bool turned;

    static ItemMgr Bag => GameMgr.Inst.UserInfo.GetItemMgr();

    protected override void OnStart()
    {
        var data = DataMgr.Inst;
        var gear = FillBag(data);
        for (int i = 0; i < items.Length; i++) items[i].InitByIID(gear[i * 3 % gear.Count].ItemIdx, true, true);
        foreach (var item in items) item.OnClickItemIcon = ShowTooltip;
        items[1].SetItemSelected(true);
        items[^1].SetActivateSubButton(true);
        (REWARDTYPE, int)[] money =
            [(REWARDTYPE.GOLD, 125000), (REWARDTYPE.RUBY, 50), (REWARDTYPE.ACTIONPOINT, 10), (REWARDTYPE.ITEM, 3)];
        // Each control gets the index of the first material, though only the last entry, the ITEM,
        // is a thing rather than money.
        for (int i = 0; i < rewards.Length; i++)
            rewards[i].InitByRewardType(money[i].Item1, money[i].Item2, 0,
                data._materialItemDataTable[0].Index, false, true, true);
        var held = Bag.GetConsumableItemList();
        for (int i = 0; i < stacks.Length; i++) stacks[i].InitByIID(held[i].ItemIdx, true, true);
        var all = Bag.GetMaskItemList();
        for (int i = 0; i < masks.Length; i++) masks[i].Init(null, all[i], all[1], i == 1, i == 2, true);
        rewardLine!.InitByDataID(Node, gear[0].ItemID, 12, true);
        for (int i = 0; i < frames.Length; i++)
            frames[i].Init(Node, i, $"frame_{i * 3}", $"VIP {i * 3}", i < 1, i == 0, $"VIP {i * 3}");
        compose!.Init(4, MINORPARTS.RING);
        slots!.InitByInven(CHARACTERCLASS.LAMBAST, null);
        // These positions count the pieces made, not the rounds of FillBag's loop: where a round
        // was skipped, they mean pieces of later rounds.
        EquipmentView.ShowAbilities(gear[12], abilities!);
        EquipmentView.ShowSet(gear[28], setBonus!);
        list!.Init(Entries, (cell, index) =>
        {
            var icon = cell.Target!.GetComponent<UIGameItemIconInfo>()!;
            // The entries share the gear and wrap round: with 64 pieces, entry 64 shows piece 0
            // again.
            icon.InitByIID(gear[index % gear.Count].ItemIdx, false, false);
            cell.Target.SetActive(true);
        }, null);
        talk!.Init(Entries, (cell, index) =>
        {
            cell.Target!.GetComponent<UIGameAbilitySimpleInfo>()!
                .InitMain(ABILITY.INC_ATTACK, index + 1, index % 5 == 0);
            cell.Target.SetActive(true);
        }, null);
        sorting!.Init(0, type => sorted!.Text = $"{type}");
        mannequin!.Show(true);
        OnClick_Dress();
    }

    /// <summary>A hero of level 24 who has a bit of everything.</summary>
    static List<EquipItem_Client> FillBag(DataMgr data)
    {
        var player = GameMgr.Inst.UserInfo;
        int hero = data.GetPCData(CHARACTERCLASS.LAMBAST)!.Index,
            mask = data._maskDataTable.Find(row => row.Limit_CharacterClass == CHARACTERCLASS.LAMBAST)!.Index;
        player.BaseInfo = new() { mName = "Rosa", mActivePCID = hero };
        player.SetCharacterList([new() { mCharID = hero, mLevel = 24, mUseMaskID = mask }]);
        var preset = new PresetInfo { mMaskID = mask };
        player.PresetInfo = new() { mPresetList = [preset] };
        ResourceMgr.Inst.LoadCameraRenderTexture();
        var rows = data._equipItemDataTable.FindAll(
            row => row.CharacterClass is CHARACTERCLASS.LAMBAST or CHARACTERCLASS.COMMON);
        var gear = new List<EquipItem_Client>();
        for (int i = 0; i < 64; i++)
        {
            // Eight parts and seven star levels have no common factor, so the first 56 rounds ask
            // for each pair once. Round 10 asks for part 2 with 1 + 10 % 7 = 4 stars.
            var parts = (MINORPARTS)(i % 8);
            var fitting = rows.FindAll(row => row.MinorParts == parts && row.StarLevel == 1 + i % 7);
            // The empty check must come first, as i % 0 would throw. A round without a fitting row
            // or a finished piece is skipped, so gear may hold fewer than 64.
            if (fitting.Count == 0
                || ItemMgr.MakeEquipItemInRandomValue(fitting[i % fitting.Count].Index) is not { } piece)
                continue;
            (piece.mIdx, piece.mID, piece.mExp) = (i + 1, fitting[i % fitting.Count].Index, i * 137);
            piece.mReforgeID = i % 3 == 0 ? fitting[i % fitting.Count].ReforgeIndex + 2
                : fitting[i % fitting.Count].ReforgeIndex;
            Bag.AddItem_Equip(piece);
            // Rounds 24 to 30 stand for parts 0 to 6, so the preset wears up to seven pieces and
            // part 7 is left out.
            if (i is >= 24 and < 31) preset.mEquipItem[(int)parts] = piece.mIdx;
            gear.Add(Bag.GetEquipItemByItemIdx(piece.mIdx)!);
        }
        var materials = data._materialItemDataTable.FindAll(row => row.ItemType != ITEMTYPE.MASKPIECE);
        // Numbers from 1000 keep clear of the gear's 1 to 64. Out of 40 materials this picks 0,
        // 10, 20 and 30, in stacks of 1, 41, 161 and 361.
        for (int i = 0; i < 4; i++)
            Bag.AddItem_Etc(new()
            {
                mIdx = 1000 + i, mID = materials[i * materials.Count / 4].Index, mCnt = (short)(i * i * 40 + 1)
            });
        Bag.AddListItem_Mask([.. data._maskDataTable.FindAll(
            row => row.Limit_CharacterClass == CHARACTERCLASS.LAMBAST && Ids.Level(row.Index) == 3)
            .Take(4).Select(row => row.Index)]);
        // Needs four masks in the bag, or the index throws.
        Bag.GetMaskItemList()[3].MaskID = 0;
        UIBadgeMgr.Inst.AddNewItemIdx(1);
        return gear;
    }

    protected override void OnUpdate() => levels!.UpdateBar();

    void OnChange_Page(bool on)
    {
        // Only a tab that goes on does anything. Each page follows the tab with the same index, so
        // both arrays must be in the same order.
        if (!on) return;
        for (int i = 0; i < pages.Length; i++) pages[i].SetActive(tabs[i].Value);
        OnClick_Play();
    }

    void OnClick_Play()
    {
        int start = DataMgr.Inst.GetExpData(24)!.Accumulate_EXP, next = DataMgr.Inst.GetExpData(25)!.Accumulate_EXP;
        // Stands a third of the way through level 24: with levels starting at 1000 and 1300, it
        // passes 1100 and a span of 300.
        growth!.ShowExp(24, 24, start + (next - start) / 3, next - start, 2, null, null, null);
        levels!.OnRun(2.3f, 4.6f, 3, null);
        effect!.Play(null);
        combo!.Play(null);
    }

    /// <summary>
    /// The single = flips the flag and tests its new value, so the first click shows the second
    /// page.
    /// </summary>
    void OnClick_Flip() { if (turned = !turned) card!.SecondPage(false); else card!.FirstPage(false); }
    void OnClick_Spread() => spread!.Go(!spread.IsSpread());

    void OnClick_Sheet() => Open(nameof(UIPopupCharDetailInfo), GameMgr.Inst.UserInfo.ActiveCharacterSlot!, "Rosa");
    void OnClick_Card() => Open(nameof(UIPopupItemDetailInfo), Bag.GetConsumableItemList()[1]);
    void OnClick_Tooltip() => ShowTooltip(0, Bag.GetConsumableItemList()[2].ItemID);

    static void ShowTooltip(long itemIdx, int itemID)
    {
        GameUIMgr.Inst.UpdateRootParent();
        GameUIMgr.Inst.OpenSimpleEquipItemTooltip(itemIdx, itemID);
    }

    void Open(string name, params object[] paramList)
    {
        // The earlier popup goes first, so Open keeps one at a time. The template must carry a
        // Panel and a BasePopup.
        if (popup != null) DestroyNow(popup);
        popup = Resources.Load<Template>("UI/Lobby/Popup/" + name)!.Instantiate(Node);
        popup.GetComponent<Panel>()!.Depth = 100;
        popup.GetComponent<BasePopup>()!.Init(paramList);
    }

    void OnClick_Dress()
    {
        var all = DataMgr.Inst.GetCostumeDataListSelectClass(CHARACTERCLASS.LAMBAST);
        // Goes round the costumes: with three of them the picks are 0, 1, 2, 0. OnStart has
        // already used the first.
        mannequin!.InitDataByCostum(CHARACTERCLASS.LAMBAST, all[dressed++ % all.Count], "Classic", false);
        mannequin.PlayAnimBySelect();
    }

    void OnClick_Mask()
    {
        if (ResourceMgr.Inst.LoadMask("mask_fox") is { } mask) mannequin!.PlayMaskChange(CHARACTERCLASS.LAMBAST, mask);
    }
}

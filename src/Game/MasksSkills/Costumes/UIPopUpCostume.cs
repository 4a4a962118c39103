/*
 * Lists the costumes of the active hero's class by type and shows them page by page on a fixed set
 * of cards. FindCostumes joins the game's rows with what the server says is owned, Show sorts the
 * chosen list and sets tab, count and arrows, and RefreshCostumItem gives each card its costume
 * and camera. Buying, equipping and changing tabs load the lists again, while turning a page only
 * fills the cards anew.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The costumes of the hero's class in three lists, some at a time, each on a live figure.</summary>
public sealed class UIPopUpCostume : BasePopup
{
    /// <summary>How far the figures stand apart, so that no camera sees two.</summary>
    const float Apart = 10, First = 30;

    /// <summary>The lists, in the order of their tabs.</summary>
    static readonly COSTUMETYPE[] types = [COSTUMETYPE.EVENT, COSTUMETYPE.NORMAL, COSTUMETYPE.MASK];

    /// <summary>
    /// Holds a list for each of the types once FindCostumes has succeeded; Chosen and Pages must
    /// not be read before that.
    /// </summary>
    Dictionary<COSTUMETYPE, List<Costume_Client>> _dicCostumeClient = [];
    COSTUMETYPE _selectType = COSTUMETYPE.EVENT;
    int _selectPage;
    Costum_Item[] _arrCostumItem = [];
    Node?[] _goCameraRenderTexture = [];
    Toggle[] _toggleButtons = [];
    Button btnNext = null!, btnPrev = null!;
    Label ownedCount = null!;

    static UserInfo Player => GameMgr.Inst.UserInfo;
    List<Costume_Client> Chosen => _dicCostumeClient[_selectType];
    /// <summary>
    /// Rounds up: 9 costumes on 4 cards give (9 + 3) / 4 = 3 pages. An empty list still counts as
    /// one page, so Turn never divides by zero.
    /// </summary>
    int Pages => Math.Max(1, (Chosen.Count + _arrCostumItem.Length - 1) / _arrCostumItem.Length);

    public override bool Init(object[] paramList)
    {
        // A failed request stops the popup only if there are no earlier lists to show.
        if (!FindCostumes() && _dicCostumeClient.Count == 0) return false;
        Show(_selectType, 0);
        return true;
    }

    protected override bool Refresh()
    {
        onRefreshUI(_selectType);
        return true;
    }

    /// <summary>Asks what the hero owns. Without an answer the lists stay as they were.</summary>
    bool FindCostumes()
    {
        if (NetModule.General_Costume_GetList() is not { mResult: 0 } owned) return false;
        var rows = DataMgr.Inst.GetCostumeDataListSelectClass(Player.ActiveCharacterClass);
        // Find gives null for a costume that is not owned, and the cards take that as on offer.
        _dicCostumeClient = types.ToDictionary(type => type, type => rows.FindAll(row => row.Type == type)
            .ConvertAll(row => new Costume_Client
            {
                data = row, info = owned.mCostumeList.Find(one => one.mCostumeID == row.Index)
            }));
        return true;
    }

    void Show(COSTUMETYPE type, int page)
    {
        (_selectType, _selectPage) = (type, page);
        _toggleButtons[Array.IndexOf(types, type)].Value = true;
        // False sorts before true, so the worn costume comes first, then rank, then index. The
        // index settles equal ranks, because this sort does not keep their order.
        Chosen.Sort((a, b) => Place(a).CompareTo(Place(b)));
        ownedCount.Text = $"{Chosen.Count(costume => costume.info is not null)}/{Chosen.Count}";
        btnNext.Show(Pages > 1);
        btnPrev.Show(Pages > 1);
        RefreshCostumItem();

        static (bool, int, int) Place(Costume_Client costume) =>
            (costume.info?.mUse != 1, costume.data.ProductRank, costume.data.Index);
    }

    /// <summary>Shows the page: a figure and a camera for each card.</summary>
    void RefreshCostumItem()
    {
        // Made at first use, when the number of cards is known; later calls keep the cameras.
        if (_goCameraRenderTexture.Length == 0) _goCameraRenderTexture = new Node?[_arrCostumItem.Length];
        for (int card = 0; card < _arrCostumItem.Length; card++)
        {
            // On page 2 with 4 cards, card 1 shows place 2 * 4 + 1 = 9.
            int place = _selectPage * _arrCostumItem.Length + card;
            bool used = place < Chosen.Count;
            _arrCostumItem[card].Show(used);
            if (used) _arrCostumItem[card].Setup(CameraOf(card, place), Chosen[place], this);
            else _goCameraRenderTexture[card].Show(false);
        }
    }

    Node? CameraOf(int card, int place)
    {
        // By reference, so a newly loaded camera lands in the array and is used again for the next
        // page.
        ref var camera = ref _goCameraRenderTexture[card];
        if (camera == null) camera = ResourceMgr.Inst.LoadCameraRenderTextureForCostume();
        if (camera == null) return null;
        camera.SetActive(true);
        // Place 9 stands at 9 * 10 + 30 = 120. The place in the whole list counts, not the card.
        camera.Position = new Vector3(place * Apart + First, 0, 0);
        return camera;
    }

    /// <summary>
    /// Only stores the page; a refresh must follow to show it.
    /// </summary>
    public void SetSelectPage(int page) => _selectPage = page;

    /// <summary>Something was bought or put on.</summary>
    public void onRefreshUI(COSTUMETYPE type)
    {
        // The result may be ignored, since after a failure the old lists are still there to show.
        FindCostumes();
        Show(type, _selectPage);
    }

    public void OnClickEvent() => ChangeTab(COSTUMETYPE.EVENT);
    public void OnClickNormal() => ChangeTab(COSTUMETYPE.NORMAL);
    public void OnClickMask() => ChangeTab(COSTUMETYPE.MASK);

    void ChangeTab(COSTUMETYPE type)
    {
        // The page of the old tab may not exist in the new one.
        SetSelectPage(0);
        onRefreshUI(type);
    }

    public void OnClick_Next() => Turn(1);
    public void OnClick_Prev() => Turn(-1);

    void Turn(int by)
    {
        // Adding Pages keeps the number from going negative: from page 0 of 3 one step back gives
        // (0 - 1 + 3) % 3 = 2.
        SetSelectPage((_selectPage + by + Pages) % Pages);
        RefreshCostumItem();
    }

    public override void OnClosePopup()
    {
        // The cameras are only hidden and stay in the array, ready for the next opening.
        foreach (var camera in _goCameraRenderTexture) camera.Show(false);
        base.OnClosePopup();
    }

    public override void OnClick_Exit()
    {
        // Tells the other pages to draw the hero again before this popup leaves. The receivers are
        // named by text, so renaming them means changing these lines too.
        LobbyMgr.Inst.SendMessageToPage(nameof(UICity), "showMyCharacters");
        LobbyMgr.Inst.SendMessageToAll("refreshMaskMannequin");
        LobbyMgr.Inst.SendMessageToAll("SetCostumeVisableButton");
        base.OnClick_Exit();
    }
}

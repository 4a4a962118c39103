using Brightmere.Engine;
using Brightmere.GameData;
using quorvane_netmodule;

namespace Brightmere.Game;

// The languages whose lines the player wants to read.
public sealed partial class UIChat
{
    public const string KEY_MULTI_LANGUAGE = "Key_Multi_Language";

    readonly Req_Chat_GetMessage _reqChatGetMessage = new();
    readonly List<MultiLanguage> _listMultiLanguage =
        [.. GameLanguage.All.Select(known => new MultiLanguage { Language = known.Language })];
    Node _goMultiLanguage = null!;
    UIDraggableRecyclePanel _draggableMultiLanguage = null!;

    /// <summary>What the chat asks the server for.</summary>
    public Req_Chat_GetMessage GetReq_Chat_GetMessage() => _reqChatGetMessage;

    /// <summary>Reads the game's own language alone.</summary>
    public void SetMainChatLanguage()
    {
        var own = DataMgr.Inst.LanguageCode;
        _reqChatGetMessage.mLanguage = [$"{own}"];
        foreach (var entry in _listMultiLanguage) entry.IsOn = entry.Language == own;
    }

    /// <summary>Reads what the player chose the last time.</summary>
    public void deviceLoadMultiLanguage()
    {
        string[] chosen = Preferences.GetString(KEY_MULTI_LANGUAGE).Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (chosen.Length == 0) return;
        foreach (var entry in _listMultiLanguage) entry.IsOn = chosen.Contains($"{entry.Language}");
        _reqChatGetMessage.mLanguage = Chosen();
    }

    List<string> Chosen() => [.. _listMultiLanguage.Where(entry => entry.IsOn).Select(entry => $"{entry.Language}")];

    void OnClick_MultiLanguage()
    {
        _goMultiLanguage.SetActive(true);
        _draggableMultiLanguage.Init(_listMultiLanguage.Count, (cell, index) =>
        {
            if (cell.Target == null) return;
            cell.Target.SetActive(index < _listMultiLanguage.Count);
            if (index < _listMultiLanguage.Count)
                cell.Target.GetComponent<UIScrollChatToggleLanguage>()!
                    .Init(this, _listMultiLanguage[index].Language, _listMultiLanguage[index].IsOn);
        }, null);
    }

    public void OnClickMultiLanguageInfo(int index, bool isOn) => _listMultiLanguage[index].IsOn = isOn;

    void OnClick_ExitMultiLanguage()
    {
        _reqChatGetMessage.mLanguage = Chosen();
        Preferences.SetString(KEY_MULTI_LANGUAGE, string.Concat(Chosen().Select(name => name + ",")));
        _goMultiLanguage.SetActive(false);
    }
}

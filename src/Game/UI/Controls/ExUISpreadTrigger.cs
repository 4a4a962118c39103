using System.Numerics;
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>A button from which a row of further buttons folds out, and back in.</summary>
public sealed class ExUISpreadTrigger : Component
{
    const float Pitch = 150, Around = 108;

    /// <summary>The buttons; those without a position tween stay hidden.</summary>
    Node[] _goSubObjects = [];
    /// <summary>What they lie on while they are out.</summary>
    Sprite? _plate;
    readonly List<TweenPosition> _listTweener = [], _listTweenerAction = [];
    readonly List<string> _listHidButtons = [];
    bool _isSpread, prepared;

    public bool IsSpread() => _isSpread;

    protected override void OnStart() => Prepare();

    void Prepare()
    {
        if (prepared) return;
        prepared = true;
        foreach (var button in _goSubObjects)
        {
            button.SetParent(Node);
            button.SetActive(false);
            if (button.Name == "btn_sub_randombox" && LobbyInfo.General_CityInfo is { mExistEventGacha: 0 }) continue;
            if (button.GetComponent<TweenPosition>() is not { } tween) continue;
            tween.Enabled = false;
            tween.Finished.Add(OnFinished);
            _listTweener.Add(tween);
            button.LocalPosition = Vector3.Zero;
            tween.ResetToBeginning();
        }
    }

    /// <summary>Keeps a button out of the row, or with remove lets it in again; clear first lets all in.</summary>
    public void HideButton(string buttonName, bool clear, bool remove)
    {
        if (clear) _listHidButtons.Clear();
        if (remove) _listHidButtons.Remove(buttonName);
        else if (!_listHidButtons.Contains(buttonName)) _listHidButtons.Add(buttonName);
    }

    /// <summary>Folds out into a row around the trigger, or back in.</summary>
    public void Go(bool spread) => Go(spread, inRow: true);
    /// <summary>Folds out to the places that the template gives.</summary>
    public void GoWithoutOffset(bool spread) => Go(spread, inRow: false);

    void Go(bool spread, bool inRow)
    {
        Prepare();
        _isSpread = spread;
        _plate.Show(spread);
        if (!spread)
        {
            foreach (var tween in _listTweenerAction) tween.PlayReverse();
            return;
        }
        _listTweenerAction.Clear();
        foreach (var tween in _listTweener)
            if (!_listHidButtons.Contains(tween.Node.Name)) _listTweenerAction.Add(tween);
            else { tween.Node.SetActive(false); tween.Enabled = false; }
        if (_plate != null) _plate.Width = Pitch * (_listTweenerAction.Count - 1) + Around;
        for (int i = 0; i < _listTweenerAction.Count; i++)
        {
            var tween = _listTweenerAction[i];
            if (inRow) tween.To = tween.To with { X = Pitch * (i - (_listTweenerAction.Count - 1) / 2f) };
            tween.Node.SetActive(true);
            tween.PlayForward();
        }
    }

    void OnFinished() { if (!_isSpread) foreach (var button in _goSubObjects) button.SetActive(false); }
}

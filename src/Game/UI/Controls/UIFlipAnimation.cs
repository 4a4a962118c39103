using System.Numerics;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Turns a card over: one face is squeezed flat, then the other unfolds.</summary>
public sealed class UIFlipAnimation : Component
{
    const int Flipping = 0, First = 1, Second = 2;

    Node _firstObj = null!, _secondObj = null!;
    /// <summary>The face that is seen.</summary>
    int _curPageIndex = First;
    int _nextTargetPageIndex;
    /// <summary>Widths a second.</summary>
    float _flipSpeed = 10;

    protected override void OnStart()
    {
        if (_curPageIndex == First) _secondObj.SetActive(false);
        _secondObj.Position = _firstObj.Position;
    }

    /// <summary>Hidden in the middle of a flip, it has turned when it is seen again.</summary>
    protected override void OnDisable() { if (_curPageIndex == Flipping) Turn(_nextTargetPageIndex, force: true); }

    /// <summary>Turns to a face, or shows it at once.</summary>
    public void FirstPage(bool force) => Turn(First, force);
    public void SecondPage(bool force) => Turn(Second, force);

    void Turn(int page, bool force)
    {
        if (!force && (_curPageIndex == page || _curPageIndex == Flipping && _nextTargetPageIndex == page)) return;
        if (force || _curPageIndex == Flipping || !Node.ActiveInHierarchy)
        {
            _curPageIndex = page;
            Face(page).SetActive(true);
            Face(Other(page)).SetActive(false);
            Flatten();
            return;
        }
        (_curPageIndex, _nextTargetPageIndex) = (Flipping, page);
        StartRoutine(Flip(Face(Other(page)), Face(page)));
    }

    Node Face(int page) => page == First ? _firstObj : _secondObj;
    static int Other(int page) => First + Second - page;
    void Flatten() => _firstObj.LocalScale = _secondObj.LocalScale = Vector3.One;

    IEnumerator<Wait> Flip(Node from, Node to)
    {
        float wide = 1;
        for (; wide > 0; wide -= Clock.Delta * _flipSpeed)
        {
            from.LocalScale = new(wide, 1, 1);
            yield return Wait.Frame;
            if (_curPageIndex != Flipping) yield break;
        }
        from.SetActive(false);
        to.SetActive(true);
        for (wide = MathF.Max(wide, 0); wide < 1; wide += Clock.Delta * _flipSpeed)
        {
            to.LocalScale = new(wide, 1, 1);
            yield return Wait.Frame;
            if (_curPageIndex != Flipping) yield break;
        }
        Flatten();
        _curPageIndex = _nextTargetPageIndex;
    }
}

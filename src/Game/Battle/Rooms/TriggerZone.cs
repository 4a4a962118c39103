/*
 * Hands its two names to the stage manager when touched. A refusal leaves _isLoading false, so the
 * next touch asks again; after the first true answer further touches do nothing.
 */
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>Leads to the stage's next scene once this one is cleared.</summary>
public sealed class TriggerZone : Component
{
    string _nextSceneName = "", _stageTemplateName = "";
    bool _isLoading;

    public string NextSceneName { get => _nextSceneName; set => _nextSceneName = value; }
    public string StageTemplateName { get => _stageTemplateName; set => _stageTemplateName = value; }

    protected override void OnCreate() => Node.Tag = TriggerBox.Tag;

    void OnTrigger(Node toucher)
    {
        if (!_isLoading) _isLoading = StageMgr.Inst.OnEnterZoneTrigger(_nextSceneName, _stageTemplateName);
    }
}

using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using static Brightmere.GameData.SKILLOBJECTTYPE;

namespace Brightmere.Game;

/// <summary>
/// Makes the objects that skills send into the battle, knows which are at work, and takes them back.
/// Before the battle it makes some of each.
/// </summary>
public sealed class SkillObjectMgr : ComponentSingleton<SkillObjectMgr>
{
    SkillObjectCollection? _skillObjectCollection;
    readonly Dictionary<CommonChar, Dictionary<int, List<BaseSkillObject>>> _runningSkillObjectDic = [];
    readonly Dictionary<int, SkillObjectFXComp> _fxDataDic = [];

    public SkillObjectCollection? SkillObjectCollection => _skillObjectCollection;

    public void Init()
    {
        if (_initialized) return;
        const string path = "SkillObject/SkillObjectCollection/SkillObjectCollection";
        _skillObjectCollection = ContentPackMgr.LoadAssetInStage<SkillObjectCollection>(
            "content/resources/" + path.ToLowerInvariant(), path, ".asset");
        if (_skillObjectCollection is null) Log.Warning("##[Warning]Skill Object Collection is null !!!");
        _initialized = true;
    }

    /// <summary>Prepares an object and those that follow it, so that the first of them costs no
    /// time in battle.</summary>
    public void InitForRecycle(SkillObjectData? data)
    {
        for (; data is not null; data = DataMgr.Inst.GetSkillObjectData(data.Next_SkillObject_Index))
        {
            var spare = ResourceMgr.LoadTemplateObject(_skillObjectCollection?.GetSkillObject(data.SkillObjectType),
                false);
            if (spare != null) spare.Recycle();
            string path = "SkillObject/SkillObjectFXComp/" + data.CodeName;
            if (ContentPackMgr.LoadAssetInStage<SkillObjectFXComp>("content/resources/" + path, path,
                ".asset") is not { } looks)
                continue;
            GlobalFunction.AwakeFXStuff(looks.FirstFX);
            GlobalFunction.AwakeFXStuff(looks.SecondFX);
            GlobalFunction.AwakeFXStuffs(looks.ExtraFXs);
            GlobalFunction.AwakeFXStuff(looks.EventTargetFx);
            GlobalFunction.AwakeFXStuff(looks.EventTargetStatusFx);
            bool isNew = _fxDataDic.TryAdd(Ids.Family(data.Index), looks);
            if (isNew && data.SkillObjectType == SUMMON) Summon.Prepare(looks);
        }
    }

    /// <summary>Sends an object out. False when there is none to send: no target where one is needed,
    /// or no template.</summary>
    public bool Create(int index, CommonChar owner, CommonChar? target, int targetLayer, ActiveSkillData? skillData,
        SkillObjectData skillObjectData,
        Vector3 startPos, SkillFXComp? skillFxComp, DefaultDelegate? delegateFinish)
    {
        BaseSkillObject? made = null;
        try
        {
            Text.DebugStr("##[Info] SkillObjectMgr - Create : ", skillObjectData.Index,
                " unscaled time : ", Clock.RealTime);
            if (skillData is null || target == null && !IsNoneTarget((int)skillObjectData.SkillObjectType))
                return false;
            var node = ResourceMgr.LoadTemplateObject(
                _skillObjectCollection?.GetSkillObject(skillObjectData.SkillObjectType), true);
            if (node == null || !node.TryGetComponent(out made)) return false;

            bool ours = owner.Node.Layer == InGameMain.Inst.PCLayerNumber;
            made.OnHitForEnergy = ours ? owner.GetSkillMgr().OnHitBySkillObject : null;
            made.OnHitForCombo = ours ? InGameUIHandler.Inst.OnComboHit : null;
            Text.DebugStr("##[Info] SkillObjectMgr - Init : ", skillObjectData.Index,
                " unscaled time : ", Clock.RealTime);
            var looks = _fxDataDic[Ids.Family(skillObjectData.Index)];
            // it may be done, and taken back, before Init returns
            ListOf(owner, skillData.Index).Add(made);
            made.Init(index, owner, target, targetLayer, skillData, skillFxComp,
                skillObjectData, startPos, looks, delegateFinish);
            return true;
        }
        catch (Exception e)
        {
            if (made != null && made.Node.ActiveSelf) Recycle(owner, made);
            CrashReportToolWrapper.LogHandledException(e);
            return false;
        }
    }

    List<BaseSkillObject> ListOf(CommonChar owner, int skillID)
    {
        if (!_runningSkillObjectDic.TryGetValue(owner, out var families)) _runningSkillObjectDic[owner] = families = [];
        if (!families.TryGetValue(Ids.Family(skillID), out var running)) families[Ids.Family(skillID)] = running = [];
        return running;
    }

    public void Recycle(CommonChar owner, BaseSkillObject skillObject)
    {
        if (_runningSkillObjectDic.TryGetValue(owner, out var families))
            foreach (var running in families.Values) running.Remove(skillObject);
        skillObject.Node.Recycle();
    }

    public bool IsRunningSkillObjectBySkillID(CommonChar owner, int skillID) =>
        _runningSkillObjectDic.TryGetValue(owner, out var families)
            && families.TryGetValue(Ids.Family(skillID), out var running) && running.Count > 0;

    /// <summary>It can do without a target.</summary>
    public bool IsNoneTarget(int type) =>
        (SKILLOBJECTTYPE)type is BULLETPROJECTILE or DEFAULTPROJECTILE or GUIDEDPROJECTILE or DAMAGEZONE or SHIELDRUSH
            or CANNONADE or RUSH or MOONSLASH or DARKQUELM or CHAINLIGHTNING or FREEZINGAREA or SUMMON
            or DROPDELAYEDBOMB or DELAYEDRANGE or LEAP;

    /// <summary>The cast goes on until it is done.</summary>
    public bool IsWaitFinishSkillObject(int type) =>
        (SKILLOBJECTTYPE)type is SHIELDRUSH or CANNONADE or RUSH or MOONSLASH or SHIELD or LEAP;

    /// <summary>One for each cast, not one for each target.</summary>
    public bool IsIgnoreTargetCount(int type) =>
        (SKILLOBJECTTYPE)type is BULLETPROJECTILE or DEFAULTPROJECTILE or DAMAGEZONE or ICESHIELD or SHIELDRUSH
            or CANNONADE or RUSH or FURY or MOONSLASH or CHAINLIGHTNING or SHIELD or FREEZINGAREA
            or DROPDELAYEDBOMB or DELAYEDRANGE or LEAP;
}

/*
 * Turns template names and paths into instances that battles and screens can use at once. A public
 * method picks a kept slot and a path; Spawn fills the slot through Load at its first use,
 * LoadTemplateObject takes a node from the template's pool, and the wanted component is read off
 * that node. A slot is filled only by a load that succeeds, so a failed one is tried again at the
 * next call. AI settings and character bodies have no slot here and are asked of ContentPackMgr at
 * each call. The two effect collections are kept as assets and are not spawned.
 */
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// Hands out instances of the templates that battles and screens use again and again. It loads each template once a
/// scene and takes the instances from the pool; who is done with one recycles it.
/// What is missing gives null and a line in the log.
/// </summary>
public sealed class ResourceMgr : ComponentSingleton<ResourceMgr>
{
    /// <summary>
    /// Load puts the path in small letters for the pack but leaves the asset name as written:
    /// "Skill/SkillComp" is looked up in "content/resources/skill/skillcomp" as "Skill/SkillComp".
    /// </summary>
    const string Packs = "content/resources/", Asset = ".asset";

    /// <summary>
    /// Each is null until its first successful load. They are handed on by ref, so every loader
    /// needs a field of its own; two paths sharing one would both give whichever template came
    /// first.
    /// </summary>
    Template? _popupBackground, _skillObj, _passiveSkillObj, _goHpBar, _goPCPosMark, _goBuffText,
        _goQuestIndicator, _goQuestIndicatorInFieldMap, _goUIGameItemSimpleIconInfo, _goCorpsBattle,
        _goCameraRenderTexture, _goCameraRenderTextureForCostume, _goDarkQuelmStorage;
    /// <summary>
    /// The key is the name as the caller gives it, with case counting, and not the full path. A
    /// monster and a mask of the same name don't collide because each has its own table.
    /// </summary>
    readonly Dictionary<string, Template> _tablePC = [], _tableNPC = [], _tableMask = [];
    CharFXCollection? _charFXCollection;
    AirborneCollection? _airborneCollection;

    protected override void DestroyInSingleton() => Log.Info("##[info] ResourceMgr - OnDestroy() !!!!");

    /// <summary>The asset packs that a template belongs to.</summary>
    enum Kind { UI, Stage, Common }

    /// <summary>
    /// Interface templates are asked for by path alone; the other two kinds also name the pack,
    /// which is derived from the path.
    /// </summary>
    static Template? Load(Kind kind, string path) => kind switch
    {
        Kind.UI => ContentPackMgr.LoadAssetUI<Template>(path, Template.Extension),
        Kind.Stage => ContentPackMgr.LoadAssetInStage<Template>(Packs + path.ToLowerInvariant(), path,
            Template.Extension),
        _ => ContentPackMgr.LoadAsset<Template>(Packs + path.ToLowerInvariant(), path, Template.Extension,
            false, ContentPackGroup.Normal)
    };

    /// <summary>An instance of a template that is kept in a field from its first use on.</summary>
    static Node? Spawn(ref Template? kept, Kind kind, string path, string missing)
    {
        if (kept == null) kept = Load(kind, path);
        // These instances are always recycled ones when the pool has any free, so what the last
        // user changed on a node can still be there.
        if (kept != null) return LoadTemplateObject(kept, true);
        // The text itself decides how loud the failure is: "[Error]" anywhere in it makes an
        // error, other text a warning, and an empty text keeps silent. The choice matters to
        // ScriptedPlay, which ends at a logged error but not at a warning.
        if (missing.Contains("[Error]")) Log.Error(missing);
        else if (missing != "") Log.Warning(missing);
        return null;
    }

    /// <summary>
    /// Null can also mean that the node came but carries no T; the text in missing is logged only
    /// when the template itself is absent.
    /// </summary>
    static T? Spawn<T>(ref Template? kept, Kind kind, string path, string missing) where T : Component =>
        Spawn(ref kept, kind, path, missing)?.GetComponent<T>();

    /// <summary>The same as a part of the interface, at the middle of its parent.</summary>
    static T? Spawn<T>(ref Template? kept, string path, string missing, Node parent) where T : Component
    {
        if (Spawn(ref kept, Kind.UI, path, missing) is not { } node) return null;
        // The parent comes first because scale and position are relative to it. Both are set each
        // time, since a recycled node may bring others along from its last place.
        node.SetParent(parent);
        (node.LocalScale, node.LocalPosition) = (Vector3.One, Vector3.Zero);
        return node.GetComponent<T>();
    }

    /// <summary>
    /// The template lies in the common packs although its path begins with "UI/", so Kind can't be
    /// guessed from the path. The empty text makes a failure silent.
    /// </summary>
    public Panel? LoadPopupBackground() =>
        Spawn<Panel>(ref _popupBackground, Kind.Common, "UI/Lobby/UIPopupBackground", "");

    public SkillComp? LoadSkillComp() =>
        Spawn<SkillComp>(ref _skillObj, Kind.Stage, "Skill/SkillComp",
            "##[Warning]## Not Exist Templates : Skill/SkillComp");
    public PassiveSkillComp? LoadPassiveSkillComp() =>
        Spawn<PassiveSkillComp>(ref _passiveSkillObj, Kind.Stage, "PassiveSKill/PassiveSkillComp",
            "##[Warning]## Not Exist Templates : PassiveSKill/PassiveSkillComp");
    public ProgressBar? LoadHPBar() => Spawn<ProgressBar>(ref _goHpBar, Kind.UI, "UI/Ingame/HPBar",
        "##[Warning][ResourceMgr.Inst.LoadHPBar] Not Exist HPBar Templates : UI/HPBar");
    public UIFollowTarget? LoadPCPosMark() => Spawn<UIFollowTarget>(ref _goPCPosMark, Kind.UI, "UI/Ingame/PCPosMark",
        "##[Warning][ResourceMgr.Inst.LoadHPBar] Not Exist HPBar Templates : UI/PCPosMark");
    public UIBuffText? LoadBuffText() => Spawn<UIBuffText>(ref _goBuffText, Kind.UI, "UI/Controls/UIBuffText",
        "##[Warning][ResourceMgr.Inst.LoadBuffText] Not Exist BuffText Templates : UI/UIBuffText");
    public DarkQuelmStorage? LoadDarkQuelmStorage() => Spawn<DarkQuelmStorage>(ref _goDarkQuelmStorage, Kind.Common,
        "SkillObject/SkillObjectCollection/DarkQuelmStorage",
        "##[Warning][ResourceMgr.LoadDarkQuelmStorage] Not Exist Object");

    public UIQuestIndicator? LoadQuestIndicator(Node parent) =>
        Spawn<UIQuestIndicator>(ref _goQuestIndicator, "UI/Controls/UIQuestIndicator_Lobby",
            "##[Error] QuestIndcator is null !!", parent);
    /// <summary>
    /// The same component as in the lobby but from another template, hence the separate field.
    /// </summary>
    public UIQuestIndicator? LoadQuestIndicatorInFieldMap(Node parent) =>
        Spawn<UIQuestIndicator>(ref _goQuestIndicatorInFieldMap, "UI/Controls/UIQuestIndicator",
            "##[Error] QuestIndcator is null !!", parent);
    public UIGameItemSimpleIconInfo? LoadUIGameItemSimpleIconInfo(Node parent) =>
        Spawn<UIGameItemSimpleIconInfo>(ref _goUIGameItemSimpleIconInfo, "UI/Controls/Item/itm_item_simple",
            "##[Error] itm_item_simple is null !!", parent);
    public UICorpsBattleUserMark? LoadCorpsBattleUserMark(Node parent) =>
        Spawn<UICorpsBattleUserMark>(ref _goCorpsBattle, "UI/Ingame/UICorpsBattleUserMark",
            "##[Error] UICorpsBattleUserIcon is null !!", parent);

    /// <summary>The camera that films a character for a screen; it stands where its template says.</summary>
    public Node? LoadCameraRenderTexture() =>
        SpawnPosed(ref _goCameraRenderTexture, "ui/controls/character/camerarendertexture");
    public Node? LoadCameraRenderTextureForCostume() =>
        SpawnPosed(ref _goCameraRenderTextureForCostume, "ui/controls/character/camerarendertextureforcostume");

    /// <summary>
    /// Spawn places a node at zero without rotation, so the pose that is stored in the template has
    /// to be copied onto it afterwards.
    /// </summary>
    static Node? SpawnPosed(ref Template? kept, string path)
    {
        var node = Spawn(ref kept, Kind.UI, path, "");
        // Spawn has filled kept through the ref by now, even at the first call, so the pose can be
        // read from it.
        if (node != null && kept != null)
            (node.LocalPosition, node.LocalRotation) = (kept.LocalPosition, kept.LocalRotation);
        return node;
    }

    /// <summary>
    /// The variant for templates whose names are known only at run time. The name is the key and
    /// ends the log line, while the path is what gets loaded: the NPC "Wolf" is kept as "Wolf" and
    /// loaded from "Monster/Wolf".
    /// </summary>
    static Node? Spawn(Dictionary<string, Template> kept, string name, string path, string missing, Vector3 position,
        Quaternion rotation, bool recycle)
    {
        if (!kept.TryGetValue(name, out var template))
        {
            if (Load(Kind.Stage, path) is not { } loaded)
            {
                Log.Warning(missing + name);
                return null;
            }
            // Only reached after a successful load, so the table holds no null and a missing name
            // is looked for, and logged, at each call.
            kept[name] = template = loaded;
        }
        return LoadTemplateObject(template, position, rotation, recycle);
    }

    /// <summary>
    /// A PC's name is its whole path, without a folder before it. It always recycles, whereas
    /// LoadNPC leaves that to its caller.
    /// </summary>
    public PC? LoadPC(string templateName, Vector3 spawnPosition) =>
        Find<PC>(Spawn(_tablePC, templateName, templateName, "##[Warning] Not Exist PC Template : ",
            spawnPosition, Quaternion.Identity, true));
    public NPC? LoadNPC(string pack, string templateName, Vector3 pos, Quaternion rot, bool recycle) =>
        Find<NPC>(Spawn(_tableNPC, templateName, "Monster/" + templateName,
            "##[Warning] Not Exist NPC Templates : ", pos, rot, recycle));
    /// <summary>
    /// Gives the bare node at zero; attaching it to a face or body is up to the caller.
    /// </summary>
    public Node? LoadMask(string templateName) =>
        Spawn(_tableMask, templateName, "Player/mask/" + templateName, "##[Warning] Not Exist Mask Templates : ",
            Vector3.Zero, Quaternion.Identity, true);

    static T? Find<T>(Node? node) where T : Component
    {
        // Spawn has already logged why there is no node, so a second message is spared. A node
        // without the component is logged below, as an error.
        if (node == null) return null;
        if (node.GetComponent<T>() is { } found) return found;
        Log.Error($"##[Error] Not Find {typeof(T).Name} Component");
        return null;
    }

    /// <summary>How a character decides: the settings at a path such as "AIData/aidata_" and its name.</summary>
    public AIData? LoadAiData(string pack, string resourceName, string extension)
    {
        // All settings lie in the one pack "aidata" and the name picks the asset within it, unlike
        // templates, which have a pack for each path.
        var settings = ContentPackMgr.LoadAssetInStage<AIData>(Packs + "aidata", resourceName, Asset);
        if (settings is null) Log.Warning($"##[Warning] Fail LoadAIData : {resourceName}");
        return settings;
    }

    /// <summary>The body of a character.</summary>
    public Node? LoadCommonChar(string pack, string resourceName, string extension)
    {
        // The template isn't remembered here, but its instances still come from the template's own
        // pool and are recycled.
        if (ContentPackMgr.LoadAssetInStage<Template>(Packs + resourceName, resourceName, extension) is { } template)
            return LoadTemplateObject(template, true);
        Log.Error($"##[Error] AssetLoad Fail : {pack}{resourceName}");
        return null;
    }

    public static Node? LoadTemplateObject(Template? template, bool recycle) =>
        LoadTemplateObject(template, Vector3.Zero, Quaternion.Identity, recycle);

    /// <summary>An instance from the template's pool, which begins with it; with recycle a free one when
    /// there is any.</summary>
    public static Node? LoadTemplateObject(Template? template, Vector3 position, Quaternion rotation, bool recycle)
    {
        // A null template passes through without a log line, so callers may hand on an optional
        // one unchecked.
        if (template == null) return null;
        // Called before each Spawn, because any template may arrive here for the first time.
        template.CreatePool();
        return template.Spawn(position, rotation, recycle);
    }

    public EffectObject? LoadParticle(Template? template, CommonChar? owner, SkillComp? skillComp, bool recycle) =>
        LoadParticle(template, Vector3.Zero, Quaternion.Identity, owner, skillComp, recycle);

    public EffectObject? LoadParticle(Template? template, Vector3 position, Quaternion rotation, CommonChar? owner,
        SkillComp? skillComp, bool recycle)
    {
        // Null when there is no template or instance, and also when the node has no EffectObject;
        // neither is logged here.
        if (LoadTemplateObject(template, position, rotation, recycle) is not { } node
            || node.GetComponent<EffectObject>() is not { } effect)
            return null;
        // Runs for recycled effects too, so that owner and skill are those of this call and not of
        // the last one.
        effect.Init(owner, skillComp);
        return effect;
    }

    /// <summary>A row for a recycling list, switched off until the list has placed it.</summary>
    public UIListItem? LoadUIListItem(Template rowTemplate)
    {
        if (rowTemplate.Spawn() is not { } node) return null;
        // Done before the component is looked for, so even a node that turns out to be no list
        // cell stays hidden.
        node.SetActive(false);
        // The list item is made once for each row and then stays with it, so a row that comes back
        // from the pool keeps the same item, pointing at the same node.
        if (node.GetComponent<UIScrollListBase>() is { } row) return row.ListItem ??= new() { Target = node };
        Log.Error($"##[Error] {rowTemplate.Name} is no list cell.");
        return null;
    }

    /// <summary>What all fighters show and let hear. At its first use all of it is played once unheard,
    /// so that no blow waits for a file.</summary>
    public CharFXCollection? LoadCharFXCollection()
    {
        // The field is set only by a successful load, so the warming up below runs once and a
        // failed load is tried again.
        if (_charFXCollection is not null) return _charFXCollection;
        const string path = "Skill/CharFXCollection";
        _charFXCollection = ContentPackMgr.LoadAsset<CharFXCollection>(Packs + path.ToLowerInvariant(), path, Asset,
            false, ContentPackGroup.Normal);
        if (_charFXCollection is not { } all) return null;
        // Single entries may be absent and are reached with "?."; the lists Move, DmgEffectStuff
        // and DmgSoundStuff must exist. A sound or effect added to the collection needs its own
        // call here, or its first use in battle has to load it.
        GlobalFunction.AwakeSoundStuff(all.Win?.Snd);
        foreach (var move in all.Move) GlobalFunction.AwakeSoundStuff(move.Snd);
        GlobalFunction.AwakeParticleStuffs(all.FallTouch?.Fx);
        GlobalFunction.AwakeSoundStuffs(all.FallTouch?.Snd);
        WarmUp(all.LastDamage);
        GlobalFunction.AwakeSoundStuff(all.Rush?.AnimSnd?.Snd);
        foreach (var hit in all.DmgEffectStuff) GlobalFunction.AwakeParticleStuff(hit.Fx);
        foreach (var hit in all.DmgSoundStuff) GlobalFunction.AwakeSoundStuffs(hit.Snd);
        WarmUp(all.Critical);
        WarmUp(all.Block);
        WarmUp(all.Resist);
        return all;

        // For entries that hold one effect and one sound; those with several, such as FallTouch,
        // use the plural calls instead.
        static void WarmUp(FXStuffSingle? stuff)
        {
            GlobalFunction.AwakeParticleStuff(stuff?.Fx);
            GlobalFunction.AwakeSoundStuff(stuff?.Snd);
        }
    }

    /// <summary>
    /// Kept like the collection above but not warmed up. A load that gives null leaves the field
    /// null, so the next call tries again.
    /// </summary>
    public AirborneCollection? LoadAirborneCollection() => _airborneCollection ??=
        ContentPackMgr.LoadAsset<AirborneCollection>(Packs + "skill/airbornecollection", "Skill/AirborneCollection",
            Asset, false, ContentPackGroup.Normal);
}

namespace Brightmere.Server.Rules;

/// <summary>Carries a request out and fills the reply; returns 0 or the code of the refusal,
/// after which nothing has changed.</summary>
public delegate int Rule<TRequest, TReply>(Visit visit, TRequest request, TReply reply);

/// <summary>What answers a message. A question changes nothing, which saves looking for changes.</summary>
public readonly record struct RuleEntry(Func<Visit, IWire, ResBase, int> Carry, bool IsQuestion);

/// <summary>The rules by message. Each family adds its own.</summary>
public sealed class RuleBook
{
    readonly Dictionary<int, RuleEntry> rules = [];

    public RuleBook()
    {
        AccountRules.Add(this);
        HeroRules.Add(this);
        CityRules.Add(this);
        ItemRules.Add(this);
        EquipmentRules.Add(this);
        MaskRules.Add(this);
        SkillRules.Add(this);
        PresetRules.Add(this);
        CostumeRules.Add(this);
        StageRules.Add(this);
        HammerRules.Add(this);
        QuestRules.Add(this);
        TutorialRules.Add(this);
        FriendRules.Add(this);
        MailRules.Add(this);
        ChatRules.Add(this);
        MissionRules.Add(this);
        AttendanceRules.Add(this);
        ShopRules.Add(this);
        BoardRules.Add(this);
        ChestRules.Add(this);
        MerchantRules.Add(this);
        ScoutRules.Add(this);
        MineRules.Add(this);
        WarbandRules.Add(this);
        ArenaRules.Add(this);
        TowerRules.Add(this);
        CaveRules.Add(this);
        WorldBossRules.Add(this);
        InvitationRules.Add(this);
    }

    /// <summary>A deed: it may change whatever it likes, all or nothing.</summary>
    public void On<TRequest, TReply>(short message, Rule<TRequest, TReply> rule) where TRequest : IWire
        where TReply : ResBase => Add(message, rule, false);
    /// <summary>A deed without fields in its request.</summary>
    public void On<TReply>(short message, Func<Visit, TReply, int> rule) where TReply : ResBase =>
        Add<IWire, TReply>(message, (visit, _, reply) => rule(visit, reply), false);

    /// <summary>A question: it only fills the reply.</summary>
    public void Ask<TRequest, TReply>(short message, Rule<TRequest, TReply> rule) where TRequest : IWire
        where TReply : ResBase => Add(message, rule, true);
    public void Ask<TReply>(short message, Action<Visit, TReply> answer) where TReply : ResBase =>
        Add<IWire, TReply>(message, (visit, _, reply) => { answer(visit, reply); return ERR_OK; }, true);

    void Add<TRequest, TReply>(short message, Rule<TRequest, TReply> rule, bool isQuestion)
        where TRequest : IWire where TReply : ResBase =>
        rules.Add(message, new((visit, request, reply) => rule(visit, (TRequest)request, (TReply)reply), isQuestion));

    public RuleEntry? Find(int message) => rules.TryGetValue(message, out var rule) ? rule : null;
}

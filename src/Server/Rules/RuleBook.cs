using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Server.Rules;

/// <summary>Carries a request out and fills the reply; returns 0 or the code of the refusal, after which nothing has changed.</summary>
public delegate int Rule<TRequest, TReply>(Visit visit, TRequest request, TReply reply);

/// <summary>Ends a request from deep inside a rule with the code of its refusal.</summary>
public sealed class Refusal(int code) : Exception
{
    public int Code => code;
}

/// <summary>The rules by message. Each family adds its own.</summary>
public sealed class RuleBook
{
    readonly Dictionary<int, Func<Visit, IWire, ResBase, int>> rules = [];

    public RuleBook()
    {
        AccountRules.Add(this);
    }

    public void On<TRequest, TReply>(short message, Rule<TRequest, TReply> rule) where TRequest : IWire where TReply : ResBase =>
        rules.Add(message, (visit, request, reply) => rule(visit, (TRequest)request, (TReply)reply));

    /// <summary>A rule for a message without fields of its own.</summary>
    public void On<TReply>(short message, Func<Visit, TReply, int> rule) where TReply : ResBase => rules.Add(message, (visit, _, reply) => rule(visit, (TReply)reply));

    public Func<Visit, IWire, ResBase, int>? Find(int message) => rules.GetValueOrDefault(message);
}

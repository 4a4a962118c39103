using Brightmere.Server.Rules;

namespace Brightmere.Server.Tests;

public sealed class RuleBookTests : ServerTest
{
    [Fact]
    public void Every_message_has_a_rule()
    {
        var rules = new RuleBook();
        Assert.Empty(Messages.All.Where(message => rules.Find(message.Id) is null).Select(message => message.Id));
    }

    /// <summary>Empty requests are the commonest mistake; none may cause a fault or a code without a text.</summary>
    [Fact]
    public void Every_message_answers_an_empty_request()
    {
        var codes = typeof(ERR_ID).GetFields().Select(field => (int)field.GetValue(null)!).ToHashSet();
        using var player = Begin();
        foreach (int character in new[] { SmallWorld.Swordhand, 0, 77 })
            foreach (var message in Messages.All.Where(message => !KeyText.IsEmptyFor(message.Id)))
            {
                player.Character = character;
                var reply = player.Ask<ResBase>(message.Id, message.NewRequest());
                Assert.True(codes.Contains(reply.mResult), $"message {message.Id} answers {reply.mResult}");
            }
    }
}

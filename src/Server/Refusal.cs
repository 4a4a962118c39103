namespace Brightmere.Server;

/// <summary>Ends a request from deep inside a rule with the code of its refusal.</summary>
public sealed class Refusal(int code) : Exception
{
    /// <summary>Refusals that every message has under a code of its own.</summary>
    public const int NoCharacter = 3, BadRequest = 1;

    /// <summary>The code for an answer to this message.</summary>
    public int CodeFor(Message message) =>
        code switch { BadRequest => message.Exception, NoCharacter => message.Id * 10 + NoCharacter, _ => code };
}

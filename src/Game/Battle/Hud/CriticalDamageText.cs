namespace Brightmere.Game;

/// <summary>The numbers of critical hits: few at a time, since they are large.</summary>
public sealed class CriticalDamageText : NormalDamageText
{
    protected override int Limit => 4;
}

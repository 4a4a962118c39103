/*
 * Lowers _DissolvePower from 0.65 to 0.2 with the inherited routine.
 */
namespace Brightmere.Game;

public sealed class MaskDissolveAni() : MaskAnimation("_DissolvePower", 0.65f, 0.2f);

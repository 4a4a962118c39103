namespace Brightmere.GameData;

/// <summary>
/// A character's state in one word: one crowd control, one action, and any number of flags.
/// It is changed and tested only through <see cref="GlobalFunction"/>. Every action from PUSHED on has the bit 0x80.
/// </summary>
public enum STATUS
{
    NONE = 0,
    STUN = 1, FROZEN = 2, Max = 3,
    IDLE = 16, MOVE = 32, JUMPDOWN = 48, SPAWN = 64, ATTACK = 80, GROGGY = 96, DAMAGED = 112,
    PUSHED = 128, PULLED = 144, AIRBORNE = 160, DOWNED = 176, FALLED = 192, ROLLED = 208, THROWN = 224, RUSH = 240,
    INVINCIBLE = 0x10000, SUPERARMOR = 0x20000, HIDE = 0x40000, RESTRICTION = 0x80000,
    CONFUSION = 0x100000, INVISABLE = 0x200000, PENETRATION = 0x400000, FURY = 0x800000
}

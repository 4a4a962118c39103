/*
 * Carries the list of a character's skills and the exchange that upgrades one of them. Each record
 * names its fields once, in Wire, and the same call writes or reads them, so the order there is
 * the byte format.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>A skill that the character owns; its level is part of its id.</summary>
public sealed class SkillInfo : IWire
{
    public int mSkillID;
    /// <summary>Not sent.</summary>
    public short mSkillLevel;

    /// <summary>
    /// Only the 4-byte id travels. Reading a list makes new records, so mSkillLevel stays 0 there.
    /// </summary>
    public void Wire(PacketStream s) => s.Field(ref mSkillID);
}

public sealed class Res_Skill_GetList : ResBase
{
    public List<SkillInfo> mListSkill = [];

    public override void Wire(PacketStream s) => s.List(mListSkill);
}

public sealed class Req_Skill_Upgrade : IWire
{
    public int mSkillID;
    public long mMaterialIdx;

    public void Wire(PacketStream s) => s.Field(ref mSkillID).Field(ref mMaterialIdx);
}

public sealed class Res_Skill_Upgrade : ResBase
{
    public int mGameMoney;
    public long mItemVersion;
    public int mSkillID;
    public long mMaterialIdx;
    public int mMaterialID;
    public short mMaterialCnt;

    public override void Wire(PacketStream s) =>
        s.Field(ref mGameMoney).Field(ref mItemVersion).Field(ref mSkillID).Field(ref mMaterialIdx)
            .Field(ref mMaterialID).Field(ref mMaterialCnt);
}

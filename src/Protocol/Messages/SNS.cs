/*
 * Carries the messages for inviting people through social networks: who was invited, sending
 * invitations, and linking a social account to its inviter. Requests and replies with nothing to
 * say have no body of their own.
 */
using Brightmere.Protocol;

namespace quorvane_netmodule;

/// <summary>
/// Having no Wire method, this relies on the default one in IWire.
/// </summary>
public sealed class Req_SNS_Pravok_GetInvitedUserList : IWire;

public sealed class Res_SNS_Pravok_GetInvitedUserList : ResBase
{
    /// <summary>
    /// Sent apart from the list; nothing here ties it to the list's length.
    /// </summary>
    public int mInviteUserCount;
    public List<string> mListInvitedUser = [];

    public override void Wire(PacketStream s) => s.Field(ref mInviteUserCount).List(mListInvitedUser);
}

public sealed class Req_SNS_InviteUser : IWire
{
    /// <summary>An SNSTYPE.</summary>
    public byte mType;
    public List<InvitorInfo> mListInvitor = [];

    public void Wire(PacketStream s) => s.Field(ref mType).List(mListInvitor);
}

public sealed class InvitorInfo : IWire
{
    public string mVID = "";
    public string mUID = "";

    public void Wire(PacketStream s) => s.Field(ref mVID).Field(ref mUID);
}

public sealed class Res_SNS_InviteUser : ResBase
{
    public int mInviteUserCount;

    public override void Wire(PacketStream s) => s.Field(ref mInviteUserCount);
}

public sealed class Req_SNS_Social_Login : IWire
{
    public string mSocialID = "";

    public void Wire(PacketStream s) => s.Field(ref mSocialID);
}

/// <summary>
/// Inherits the empty Wire of ResBase, so a reply is the result code alone, whether it accepts or
/// refuses.
/// </summary>
public sealed class Res_SNS_Social_Login : ResBase;

public sealed class Req_SNS_Social_GetInviteInfo : IWire;

public sealed class Res_SNS_Social_GetInviteInfo : ResBase
{
    public int mInviteCount;
    public string mSocialID = "";

    public override void Wire(PacketStream s) => s.Field(ref mInviteCount).Field(ref mSocialID);
}

public sealed class Req_SNS_Social_NotifyInviter : IWire
{
    public string mInviterSocialID = "";

    public void Wire(PacketStream s) => s.Field(ref mInviterSocialID);
}

public sealed class Res_SNS_Social_NotifyInviter : ResBase;

using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The rewards for invitations, the first of them taken.</summary>
sealed class InvitesGallery : Component
{
    UIScrollFriendSNSReward[] rows = [];

    public void Show()
    {
        for (int i = 0; i < rows.Length; i++) rows[i].Init(null, DataMgr.Inst._inviteRewardDataTable[i], i == 0);
    }
}

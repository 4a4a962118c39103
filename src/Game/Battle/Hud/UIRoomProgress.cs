using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A mark for each room of a stage, lit up to the one where the player is.</summary>
public sealed class UIRoomProgress : Component
{
    /// <summary>Units between two rooms.</summary>
    public float Distance = 100;

    Template _sprRoomBG = null!, _sprRoom = null!;
    Sprite _sprLine = null!;
    readonly List<Node> roomImageLIst = [];

    public void Init(int roomTotalCount, int currRoomIndex)
    {
        Node.SetActive(roomTotalCount > 1);
        if (roomTotalCount <= 1) return;
        for (int i = 0; i < roomTotalCount; i++)
        {
            float x = (i - (roomTotalCount - 1) / 2f) * Distance;
            _sprRoomBG.Instantiate(Node).LocalPosition = new(x, 0, 0);
            var lit = _sprRoom.Instantiate(Node);
            lit.LocalPosition = new(x, 0, 0);
            roomImageLIst.Add(lit);
        }
        _sprLine.Width = (roomTotalCount - 1) * Distance;
        _sprLine.Node.SetActive(true);
        SetRoom(currRoomIndex);
    }

    public void SetRoom(int roomIndex)
    {
        if (roomImageLIst.Count < 2) return;
        for (int i = 0; i < roomImageLIst.Count; i++) roomImageLIst[i].SetActive(i <= roomIndex);
    }
}

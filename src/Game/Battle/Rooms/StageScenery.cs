/*
 * Keeps a single Place in step with the scene whose room lies nearest to the camera along X. When
 * the stage's room manager changes, Enter makes a Scene for each room, starts reading its data on
 * another thread and listens to its gates. Show then refills the Place and finds its doors, and
 * Move turns later gate changes into door movement. The two door fields belong to the shown scene
 * only.
 */
using Brightmere.Engine;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>
/// Shows the place of the room that the camera is in, with its doors as the room's gates stand and its breakable
/// things. Places of later rooms are read while the first ones are played.
/// </summary>
public sealed class StageScenery : Component
{
    sealed record Scene(StageRoom Room, float X, EnvObjectWall? Near, EnvObjectWall? Far, Task<PlaceData?> Reading);

    readonly List<Scene> scenes = [];
    StageRoomMgr? rooms;
    Place? place;
    Camera? camera;
    Scene? shown;
    /// <summary>Comes after it, and isn't on its way to video memory yet.</summary>
    Scene? following;
    Prop? nearDoor, farDoor;

    protected override void OnUpdate()
    {
        if (StageMgr.Current is not { } stage) return; // the battle is over
        if (stage.StageRoomMgr is var current && current != rooms) Enter(current);
        if (camera == null) camera = Camera.Main;
        if (camera == null) return;
        float x = camera.Node.Position.X;
        Scene? nearest = null;
        // On equal distance the earlier scene stays: with rooms at 0 and 40 the change comes just
        // past 20.
        foreach (var scene in scenes)
            if (nearest is null || MathF.Abs(scene.X - x) < MathF.Abs(nearest.X - x)) nearest = scene;
        if (nearest is not null && nearest != shown) Show(nearest);
        else if (following is { Reading.IsCompleted: true }) (World.Next, following) = (following.Reading.Result, null);
    }

    void Enter(StageRoomMgr? next)
    {
        (rooms, shown, following) = (next, null, null);
        scenes.Clear();
        if (next == null) return;
        foreach (var room in next.StageRoomList)
        {
            if (room == null) continue;
            // Read here, so that the task on the other thread works from a string and does not
            // touch the room.
            string path = room.Scenery;
            var scene = new Scene(room, room.Node.Position.X, room.StartGate, room.EndGate,
                Background.Follow(Task.Run(() => Resources.Load<PlaceData>(path))));
            // The handler looks up nearDoor when the gate moves, not now, as the door is only
            // found in Show.
            if (scene.Near != null) scene.Near.Changed += open => Move(scene, nearDoor, open);
            if (scene.Far != null) scene.Far.Changed += open => Move(scene, farDoor, open);
            scenes.Add(scene);
        }
    }

    void Show(Scene scene)
    {
        if (place == null) place = Node.Parent?.GetComponentInChildren<Place>(includeInactive: true);
        if (place == null) place = new Node("Place", Node).AddComponent<Place>();
        bool later = shown is not null;
        shown = scene;
        // Null after the last scene. OnUpdate hands its data to World.Next on a later frame, once
        // the reading is complete.
        following = scenes.ElementAtOrDefault(scenes.IndexOf(scene) + 1);
        World.Next = null;
        place.Node.SetActive(false);
        place.Node.Position = new(scene.X, 0, 0);
        place.Hour = scene.Room.Hour;
        BattleSounds.Enter(scene.Room.Scenery);
        // Waits here if the reading is still running.
        place.Data = scene.Reading.Result;
        place.Node.SetActive(true);
        (nearDoor, farDoor) = (null, null);
        // Props that don't break count as doors: with scene.X at 40, one at 31 is the near door,
        // one at 40 or 49 the far one.
        foreach (var child in place.Node.Children)
        {
            if (child.GetComponent<Prop>() is not { } prop) continue;
            if (prop.Breaks)
            {
                // they stand behind the path, and blows on it reach them
                child.GetComponent<BoxCollider>()!.Size = new(1, 1, 2.6f);
                child.AddComponent<EnvObjectBreakable>().MaxHp = 1;
            }
            else if (child.Position.X < scene.X) nearDoor = prop;
            else farDoor = prop;
        }
        // a gate that is gone was passed
        if (nearDoor != null) nearDoor.Set(scene.Near == null || scene.Near.Open);
        if (farDoor != null) farDoor.Set(scene.Far == null || scene.Far.Open);
        if (later && UIRoot.Current is { } screen && Resources.Load<Template>("Stage/Threshold") is { } dark)
            dark.Instantiate(screen.Node);
    }

    void Move(Scene scene, Prop? door, bool open)
    {
        // The next room's start gate opens while this room is still shown; Show later sets that
        // door from the gate's state.
        if (scene != shown || door == null) return;
        if (open) door.Open(); else door.Close();
        if (InGameMain.Inst.IsGameStart) BattleSounds.Play(open ? "slam" : "land", door.Node.Position);
    }
}

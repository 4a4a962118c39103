using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A component of which the current scene has one. Inst finds it or creates it on an object of its own;
/// it dies with its scene.</summary>
public abstract class ComponentSingleton<T> : Component where T : ComponentSingleton<T>, new()
{
    static T? _instance;
    static bool _isShuttingDown;
    protected bool _initialized;

    static ComponentSingleton() => GameLoop.Resetting += () => (_instance, _isShuttingDown) = (null, false);

    /// <summary>The one instance; null once the game is quitting.</summary>
    public static T Inst
    {
        get
        {
            if (_isShuttingDown) return null!;
            if (_instance == null) _instance = Scenes.FindFirst<T>() ?? new Node(typeof(T).Name).AddComponent<T>();
            return _instance;
        }
    }

    /// <summary>The one that is there; null when the scene has none.</summary>
    public static T? Current => _instance != null ? _instance : null;

    /// <summary>Set by the subclass when its own set-up is done.</summary>
    public bool Initialized => _initialized;

    protected sealed override void OnCreate()
    {
        if (_instance != null && _instance != this) { DestroyNow(Node); return; }
        _instance = (T)this;
        BeforeInit();
        InitOnCreate();
    }

    private protected virtual void BeforeInit() { }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(_instance, this)) _instance = null;
        DestroyInSingleton();
    }

    protected override void OnQuit() => (_instance, _isShuttingDown) = (null, true);

    /// <summary>Sets the singleton up, before anybody gets it.</summary>
    protected virtual void InitOnCreate() { }
    /// <summary>Releases what it holds.</summary>
    protected virtual void DestroyInSingleton() { }
}

namespace Brightmere.Engine;

/// <summary>The shadow of the figure beside it, as an object of its own: switched off there is none,
/// and the alpha of "_TintColor" is its strength.</summary>
public sealed class FigureShadow : Visual
{
    Figure? figure;
    protected override Material MakeMaterial() => new(("_TintColor", new(0, 0, 0, 1)));

    protected override void OnEnable() => Cast(Material.GetVector("_TintColor").W);
    protected override void OnLateUpdate() => Cast(Material.GetVector("_TintColor").W);
    protected override void OnDisable() => Cast(0);

    void Cast(float strength)
    {
        if (!Exists(figure)) figure = Node.Parent?.GetComponentInChildren<Figure>(includeInactive: true);
        if (Exists(figure)) figure.Shadow = strength;
    }
}

/// <summary>What the game knows about a scene, and the pages that belong to it.</summary>
public sealed record SceneKind(SceneList scene)
{
    internal PageKind[] pages
    {
        get;
        init
        {
            field = value;
            foreach (var page in value) page.scene = this;
        }
    } = [];

    /// <summary>Whoever goes there gets units, so there must be room for them.</summary>
    public bool bringsUnits { get; init; }
}

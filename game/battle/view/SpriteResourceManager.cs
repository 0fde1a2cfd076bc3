using System.Collections;

/// <summary>Fetches figures, motions and effects, all that were asked for at once. Has none until it is built.</summary>
public partial class SpriteResourceManager : SingleObject<SpriteResourceManager>
{
    /// <summary>Forgets what was asked for: everything, or only what belongs to a map.</summary>
    public void ListClear() { }

    public void MapListClear() { }

    public IEnumerator LoadAll() => null;

    public IEnumerator Load_Effect() => null;

    /// <summary>Lets the effects of a technique go.</summary>
    public void UnLoadEffect() { }
}

using System.Collections;

/// <summary>Loads and creates the animated objects of a map.</summary>
public static class MapObjSpriteCreate
{
    private static SpriteResourceManager srm => SpriteResourceManager.instance;

    public static string GetMapObjName(int mapObjId) => $"{mapObjId:D6}";

    /// <summary>Adds an object for the next <see cref="LoadMapObj"/>.</summary>
    public static void AddLoadList(int mapObjId) => srm.Add_Bg(GetMapObjName(mapObjId));

    public static IEnumerator LoadMapObj() => srm.Load_Bg();

    /// <summary>Returns null if the object isn't loaded.</summary>
    public static MapObjSpriteController CreateMapObj(int mapObjId)
    {
        string name = GetMapObjName(mapObjId);
        if (!srm.IsBg(name)) return null;
        var made = SpriteResourceManager.CreateControllerObject<MapObjSpriteController>(EffectSpriteCreate.CloneController(srm.GetBg(name)));
        if (made != null) made.SyncLoadEnd(null, EffectSpriteCreate.LoadType.Bg);
        return made;
    }
}

/// <summary>The animation of an object on a map. It is removed together with the map instead of being reused.</summary>
public sealed class MapObjSpriteController : SpriteEffectController
{
    protected override void OnDestroyed()
    {
        SetNoCache();
        base.OnDestroyed();
    }
}

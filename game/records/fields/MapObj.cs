/// <summary>A picture or animation on a map. A cell of the map is 32 units wide.</summary>
public class MapObj
{
    public enum Layer { Back, Floor, BackSort, Sort, Front, FriendBoss, FoeBoss }

    public enum Format { Texture, Animation }

    private static readonly string[] layerNames = ["最背面", "床面", "背面", "ソート", "前面", "味方ﾎﾞｽ", "敵ボス"];

    public int x, y;
    public int baseLine;
    public bool isEffect, isSpriteAnim, isFlip, isBackMapObj;
    public int mapObjId;
    public int mapGimmickId;
    /// <summary>A <see cref="Layer"/>.</summary>
    public int layer;
    public string action = "";

    /// <summary>The names of the layers, for developers.</summary>
    public static string[] GetLayerNames() => layerNames;

    public MapObj Clone() => (MapObj)MemberwiseClone();
}

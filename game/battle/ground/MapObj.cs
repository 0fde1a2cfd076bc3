/// <summary>A picture or animation placed on a map, in units of 32 a cell.</summary>
public class MapObj
{
    public enum Layer { Back, Floor, BackSort, Sort, Front, FriendBoss, FoeBoss }

    public int x, y;
    public int baseLine;
    public bool isEffect, isSpriteAnim, isFlip, isBackMapObj;
    public int mapObjId;
    public int mapGimmickId;
    /// <summary>A <see cref="Layer"/>.</summary>
    public int layer;
    public string action = "";

    public MapObj Clone() => (MapObj)MemberwiseClone();
}

/// <summary>A picture or animation that stands on the map. Nobody sees it until it is built.</summary>
public partial class MapObjSort : Component, GameManager.ILostData
{
    [NotKept] public int mapGimmickId;
    [NotKept] public MapObj.Layer layer;
    [NotKept] public Vector2 mapPosition;
    [NotKept] public SpriteEffectController effect;

    public bool show { get; set; } = true;
    public Color? mulColor { set { } }
    public Color? addColor { set { } }

    public void Pause(bool pause) { }

    public void UpdateReset() { }

    public bool LostUpdate() => true;

    public void Trash() => Destroy(sceneObject);
}

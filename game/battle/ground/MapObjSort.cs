/// <summary>The base line of an object on a map.</summary>
[Offered]
public sealed record MapObjInfo(int baseLine);

/// <summary>A picture or an animation on the map. It fades out when the battle no longer needs it.</summary>
public partial class MapObjSort : Component, GameManager.ILostData
{
    [NotKept] public int mapGimmickId;
    [NotKept] public MapObj.Layer layer;
    [NotKept] public MapObj.Format format;
    /// <summary>Either an animation or a texture.</summary>
    [NotKept] public MapObjSpriteController spriteController;
    [Optional] public UITexture objTexture;
    [NotKept] public Vector2 mapPosition;
    /// <summary>Its cell on the map.</summary>
    [NotKept, Offered] public (int x, int y) map;
    /// <summary>The line on which it stands.</summary>
    [NotKept] public float baseLine;
    [NotKept] public bool isBackObj;
    [NotKept] public Gimmick.IGimmick gimmickLink;
    /// <summary>An additional animation.</summary>
    [NotKept] public SpriteEffectController effect;

    private float lostTime = 1;

    public bool show
    {
        get => spriteController != null ? spriteController.show : effect != null && effect.show;
        set => Each(shown => shown.show = value);
    }

    public Color? mulColor { set => Each(shown => shown.mulColor = value); }
    public Color? addColor { set => Each(shown => shown.addColor = value); }
    public Vector3 localPosition { set => Each(shown => shown.transform.localPosition = value); }

    public void Pause(bool pause) => Each(shown => shown.Pause(pause));

    private void Each(Action<SpriteEffectController> change)
    {
        if (spriteController != null) change(spriteController);
        if (effect != null) change(effect);
    }

    // ---- removal ------------------------------------------------------------------------------------------------

    public void UpdateReset() { }

    public bool LostUpdate()
    {
        if (lostTime <= 0) return true;
        lostTime = Math.Max(0, lostTime - Time.delta);
        var color = new Color(1, 1, 1, lostTime);
        mulColor = color;
        if (objTexture != null) objTexture.color = color;
        return false;
    }

    public void Trash() => Destroy(sceneObject);
}

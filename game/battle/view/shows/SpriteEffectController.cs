/// <summary>
/// An effect. While its animation is loading, it counts as playing and stores what to play.
/// If there is no animation, it counts as ended.
/// </summary>
public partial class SpriteEffectController : SpriteController
{
    private bool isSyncWait, isCache = true;
    private EffectSpriteCreate.LoadType loadType;
    private Action playData;
    private Action<SSController> sendCallback;
    private SSController unloadResource;

    public override bool isPlay => isSyncWait || base.isPlay;
    public override bool isPlayLoop => player == null || player.playCountOrder < 1;
    [Offered]
    public bool IsLoadFailed => !isSyncWait && player == null;

    public override void SetReverse(bool reverse) { }

    public override bool GetReverse() => false;

    protected override void OnFrame() => DefaultUpdate();

    // ---- animation ----------------------------------------------------------------------------------------------

    public void SyncLoadStart() => isSyncWait = true;

    /// <param name="unloadResource">Freed together with the effect. If null, the animation is kept for the next effect of the same name.</param>
    public void SyncLoadEnd(SSController unloadResource, EffectSpriteCreate.LoadType loadType)
    {
        (this.unloadResource, this.loadType, isSyncWait) = (unloadResource, loadType, false);
        var (send, play) = (sendCallback, playData);
        sendCallback = null;
        playData = null;
        send?.Invoke(root);
        play?.Invoke();
    }

    /// <summary>Calls back with the animation when it is loaded, or with null if there is none.</summary>
    public void SendConstroller(Action<SSController> callback)
    {
        if (isSyncWait && root == null) sendCallback = callback ?? sendCallback;
        else callback?.Invoke(root);
    }

    /// <summary>Called on a copy, to use the animation that was copied with it.</summary>
    public void CloneSet() => SetRoot(GetBelow<SSController>(alsoInactive: true));

    public void SetNoCache() => isCache = false;

    protected override void OnDestroyed()
    {
        if (isCache && unloadResource == null && EffectSpriteCreate.isInstance) EffectSpriteCreate.instance.PoolCache(root, loadType);
        base.OnDestroyed();
        if (unloadResource != null) unloadResource.Free();
        unloadResource = null;
    }

    // ---- colours and textures -----------------------------------------------------------------------------------

    /// <summary>Null removes the colour.</summary>
    public Color? mulColor { set => SetColor(value ?? Color.white, Color.clear); }
    public Color? addColor { set => SetColor(Color.white, value ?? Color.clear); }
    /// <summary>Fills the shape of the animation with this colour.</summary>
    public Color? mixColor { set => SetColor(value == null ? Color.white : Color.black, value ?? Color.clear); }

    private void SetColor(Color color, Color addition)
    {
        if (root != null) root.SetColorAndAddition(color, addition);
    }

    public void TextureChange(int index, Texture texture)
    {
        if (root != null) root.SetTexture(index, texture);
    }
}

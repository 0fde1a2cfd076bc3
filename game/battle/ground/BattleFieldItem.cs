/// <summary>Something that lies on the field. Nobody sees it until it is built.</summary>
public abstract partial class BattleFieldItem : MarkerManager.IMarkerPoint
{
    public Vector2 mapPosition;

    public Vector2 getMarkerTransPosition => mapPosition.FlipY();

    public abstract void UseItem();

    public abstract bool isUseItem();

    public abstract void TurnUpdate();

    public abstract bool IsHit(Vector2 point);

    public virtual void Destroy() { }

    /// <summary>A step of a frame.</summary>
    public virtual void Update() { }

    /// <summary>A unit comes near and leaves again.</summary>
    public virtual void ProcessAfterApproachItem() { }

    public virtual void ProcessAfterLeaveItem() { }

    public void SetRiseUp(bool isLifted) { }

    /// <summary>Fades in or out; the other does it at once.</summary>
    public void SetView(bool isSeen) { }

    public void SetViewFix(bool isSeen) { }
}

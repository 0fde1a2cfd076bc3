/// <summary>Where a unit is drawn. After a push, the figure slides to the unit's new place.</summary>
public partial class CharacterUnit
{
    public virtual Vector2 dir
    {
        get => _dir;
        set
        {
            isReverse = !isBossParts && (value.x > 0 || (value.x == 0 && mapPosition.x < 0));
            _dir = value;
        }
    }

    /// <summary>Turns the unit to the opposite of this direction.</summary>
    public Vector2 dirInverse
    {
        set
        {
            isReverse = !isBossParts && (value.x < 0 || (value.x == 0 && _viewPosition.x > 0));
            _dir = -value;
        }
    }

    public bool isReverse
    {
        get => controller != null && controller.GetReverse();
        set
        {
            if (controller != null) controller.SetReverse(value);
        }
    }

    public Vector2 viewPosition { get => _viewPosition; set => _viewPosition = value; }
    /// <summary>The centre of the unit for the camera.</summary>
    public Vector2 viewCenterPosition => (isShadowUnit ? _shadowPosition : _viewPosition) + GameUtility.cCenterOffset;
    public Vector2 mapTutorialCenterPosition => mapPosition + cCenterTutorialPositionOffset;
    public Vector2 collisionPosition => isShadowUnit ? _shadowPosition : mapPosition;
    public Vector2 platePosition => ToCanvas(transform.position);
    public Vector2 WaistTopPosition => ToCanvas(WaistPosition) + GameUtility.cTopPositionOffset;
    public Vector3 HeadPosition => controller == null ? Vector3.zero : controller.headPosition;
    public Vector3 WaistPosition => controller == null ? Vector3.zero : controller.waistPosition;
    public Transform ControllerTrans => controller == null ? transform : controller.transform;
    public Vector2 getMarkerTransPosition => HeadPosition;

    private static Vector2 ToCanvas(Vector2 point) => point * (SystemConfig.virtualScreenHeight * 0.5f);

    private Vector2 RestOfPush => pushDispT > 0 ? pushDispVector * GameUtility.EaseInQuint(pushDispT * cPushDispTInv) : Vector2.zero;

    /// <summary>Returns the place on the map for a point where the figure is drawn.</summary>
    public Vector2 InvertMapPosition(Vector3 local) => (controller == null ? Vector2.zero : ((Vector2)local).FlipY()) + RestOfPush;

    /// <summary>Lets the figure slide from where it is drawn to the unit's place.</summary>
    public void UpdatePushPoint()
    {
        isBlowTag = false;
        if (_viewPosition == mapPosition) return;
        (pushDispVector, pushDispT) = (mapPosition - _viewPosition, cPushDispT);
        _viewPosition = mapPosition;
    }

    public void UpdateCtrlPos()
    {
        ctrlPos = _mount ? (_viewPosition - RestOfPush).FlipY() : cNoMountOffset;
        ctrlPos.z = (gm == null ? 0 : gm.invHeight) * ctrlPos.y * 100 - (isSkillMotion ? 1 : 0);
        if (GameUtility.mirrorWorld) ctrlPos.x = -ctrlPos.x;
    }
}

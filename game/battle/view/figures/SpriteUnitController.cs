/// <summary>A unit's figure with its motions. Parts and motions may be missing; nothing moves then.</summary>
public partial class SpriteUnitController : SpriteController
{
    public CharacterUnit owner { get; private set; }

    private bool reverse, lastReverse;

    /// <summary>Whether the textures have a second half for the other direction.</summary>
    private bool uvReverse;

    public void SetOwner(CharacterUnit unit) => owner = unit;

    public override void SetReverse(bool reverse) => this.reverse = reverse;

    /// <summary>Whether the figure looks to the right, on a field that isn't mirrored.</summary>
    public override bool GetReverse() => reverse;

    private bool isTurned => reverse != GameUtility.mirrorWorld;

    /// <summary>Sets the figure's textures and motions.</summary>
    public void Making(UnitSpriteCreate.MadeInfo made)
    {
        (tex0, tex1) = (made.tex0, made.tex1);
        (cutInIcon, rareCutInIcon, limitedCutInIcon, chainIcon) = (made.cutinIcon, made.rareCutinIcon, made.limitedCutinIcon, made.chainIcon);
        rare = made.isRare;
        SetTextures();
        SetMotions(made);
        uvReverse = !attack.isChangeAnimation;
        foreach (var part in root.partList.Where(IsChangePart)) part.sceneObject.SetActive(false);
        SetNode();
    }

    protected override void OnFrame()
    {
        if (isTurned != lastReverse) TurnAround();
        DefaultUpdate();
    }

    private void TurnAround()
    {
        lastReverse = isTurned;
        transform.localScale = new(lastReverse ? -1 : 1, 1, 1);
        if (uvReverse && root != null) root.SetTextureUV(1, -1, lastReverse ? new(0, -0.5f) : Vector2.zero);
        if (lastAnimation is { isChangeAnimation: true } && player != null) player.ChangeSSYWData(lastAnimation.animation);
    }

    // ---- updates, called by the unit ----------------------------------------------------------------------------

    public void BattleUpdate()
    {
        if (root == null) return;
        if (lastStand && !isPlay)
        {
            lastStand = false;
            PlayStand();
        }
        if (IsStateMask(GameBattle.StateColor.PauseLock)) Pause(false);
        UpdateColors();
    }

    /// <summary>Puts a figure that rides on another one on its shoulders.</summary>
    public void BattleLateUpdate()
    {
        if (root == null || !isAttachCtrl || attachCtrl.attach == null) return;
        var seat = attachCtrl.attach.transform;
        var rotation = seat.rotation;
        if (lastReverse != attachCtrl.lastReverse) rotation.z = -rotation.z;
        root.transform.rotation = rotation;
        var way = seat.position - waistPosition;
        root.transform.position += new Vector3(way.x, way.y);
    }

    // ---- the shadow, a copy of the figure -----------------------------------------------------------------------

    public void CopyShadow(SpriteUnitController sample)
    {
        (stand, moveE) = (sample.stand.Copy(), sample.moveE.Copy());
        (tex0, tex1) = (sample.tex0, sample.tex1);
        SetRoot(GetBelow<SSController>(alsoInactive: true));
        transform.SetParent(sample.transform.parent);
        transform.localScale = sample.transform.localScale;
        SetRenderQueue(sample.GetRenderQueue());
        (uvReverse, lastReverse, reverse) = (sample.uvReverse, sample.lastReverse, sample.reverse);
        UpdateStateBit = true;
        if (root == null) return;
        SetTextures();
        foreach (var part in root.partList) part.transform.localRotation = Quaternion.identity;
    }

    /// <summary>Takes over the current shape of the other figure.</summary>
    public void CopyInit(SpriteUnitController sample)
    {
        ChangeNode(sample.nodeChange);
        SetNode();
    }

    private Texture tex0, tex1;

    /// <summary>The first texture is the same for all figures. A figure may have a second one of its own.</summary>
    private void SetTextures()
    {
        root.SetTexture(0, tex0);
        if (!root.IsTexture(1)) root.SetTexture(1, tex1);
    }
}

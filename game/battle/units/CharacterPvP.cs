using static BattleSpeedManager;

/// <summary>A unit in a league battle, in which players control both sides. It has its own HP, and a position on the track of turns.</summary>
public abstract partial class CharacterPvP : CharacterUnit
{
    private static readonly string[] cPlayerRankingList = ["06_1st_s", "06_2nd_s", "06_3rd_s"];

    private bool isControl, exAI;
    private ProcessModule process;
    /// <summary>How far it is to be pushed back on the track.</summary>
    private int back;
    private float? downEffectTime;
    /// <summary>The effect around a unit whose next attack is much stronger.</summary>
    private SpriteEffectController exAtkUpEf;

    public override bool isPlayerControl => isControl;
    public override bool isExAI => exAI;
    public override int lineBack { get => back; set => back = Math.Max(0, value); }

    public override void SetControlPlayer(bool isControlled) => isControl = isControlled;

    public override void SetExAI(bool isStrong) => exAI = isStrong;

    public override void SetSpeedProcess(ProcessModule process) => this.process = process;

    public override void ReplaceSpeedIcon(SpriteEffectController effect)
    {
        if (back == 0 || process == null) return;
        downEffectTime ??= effect == null ? 0 : effect.GetCurrentLabelTime();
        gm.AddTask(new LineBack(process, back, downEffectTime.Value));
    }

    // ---- updates ------------------------------------------------------------------------------------------------

    public override void BattleUpdate()
    {
        base.BattleUpdate();
        if (!IsExAtkUp()) Extinguish();
        else if (controller != null && exAtkUpEf == null) Kindle();
        if (exAtkUpEf != null && exAtkUpEf.isActive) SetFakeWaistUnder(controller, exAtkUpEf.transform, Behind);
    }

    private const float Behind = 50;

    private void Kindle()
    {
        exAtkUpEf = gm.CreateExAttackUpEffect();
        if (exAtkUpEf == null) return;
        ParentLinkController(exAtkUpEf);
        exAtkUpEf.PlayEffect(true);
        exAtkUpEf.SetActive(controller.isActive && !blindEnabled);
    }

    private void Extinguish()
    {
        Remove(exAtkUpEf);
        exAtkUpEf = null;
    }

    public override void DeadUpdate()
    {
        Extinguish();
        base.DeadUpdate();
        if (hpBar != null && !hpBar.isUpdateProgress) hpBar.sceneObject.SetActive(false);
    }

    // ---- HP bar and signs ---------------------------------------------------------------------------------------

    public override void SetHpBar(Func<HpBar> create, int alertHp)
    {
        var bar = create();
        if (bar != null)
        {
            bar.ChangeLayout_League(isControl);
            bar.SetAlertHP(alertHp);
        }
        AttachBar(bar);
    }

    public override void SetPlateSprite(Func<TextureString> create) => ShowOverHead(create, cPlayerRankingList.ElementAtOrDefault(playerNumber));

    private void ShowWithUnit(bool isShown)
    {
        if (hpBar != null) hpBar.sceneObject.SetActive(isShown);
        if (exAtkUpEf != null) exAtkUpEf.SetActive(isShown);
    }

    public override void MountController()
    {
        base.MountController();
        ShowWithUnit(alive);
    }

    public override void UnMountController()
    {
        base.UnMountController();
        ShowWithUnit(false);
    }

    public override void BlindBegin()
    {
        base.BlindBegin();
        ShowWithUnit(false);
    }

    public override void BlindEnd()
    {
        base.BlindEnd();
        ShowWithUnit(alive);
    }

    public override void RemoveSpriteController()
    {
        base.RemoveSpriteController();
        Extinguish();
    }
}

/// <summary>A unit of the host, whose side defends.</summary>
public sealed class CharacterHost : CharacterPvP;

/// <summary>A unit of the guest, whose side attacks and sees the field from the other side.</summary>
public sealed class CharacterGuest : CharacterPvP
{
    public override bool isAttacker => true;
    public override bool isDefender => false;
}

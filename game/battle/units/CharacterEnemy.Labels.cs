using AIPattern;

/// <summary>The countdown beside an enemy, and its sign.</summary>
public partial class CharacterEnemy
{
    private const int Caption = 20;
    private static readonly Rect WithBarBox = new(-68, -29, 130, 38), AloneBox = new(14, -36, 52, 52), ArenaBox = new(-18, -29, 82, 38);

    /// <summary>The displayed countdown, which includes the turns of a bind.</summary>
    private int attackViewTurn;
    private BattleCountdown countdown;
    /// <summary>The current text, and the new one that replaces it.</summary>
    private UILabel turnLabel, turnAddLabel;
    private float turnAddT;
    private bool turnAddStart, forceView;

    public override bool IsActionWait() => turnAddT > 0;

    public override void StartAddAction() => turnAddStart = true;

    public void SetLabelCreateCall(Func<BattleCountdown> create)
    {
        countdown = create();
        if (countdown != null) (turnLabel, turnAddLabel) = (countdown.turnLabel, countdown.turnAddLabel);
    }

    private void UpdateTurnLabel()
    {
        attackViewTurn = attackTurn + (isArena ? 0 : buff.GetBuff(BattleCompute.BuffType.Bind).getTurn);
        if (countdown == null) return;
        if (isArena)
        {
            CheckLabel($"{attackViewTurn}");
            return;
        }
        turnLabel.enabled = turnAddLabel.enabled = aiActionType != AIAction.Type.Stop;
        forceView = currentTurn == 0 && attackTurn == 0;
        CheckLabel(forceView ? "!" : $"{attackViewTurn}", aiTurnType);
    }

    private void CheckLabel(string text, AITurnType.Type type = AITurnType.Type.Normal)
    {
        turnAddLabel.text = text;
        if (!countdown.SetTurnType(type) && turnLabel.text == text) return;
        countdown.TellType();
        turnLabel.color = Color.white;
        turnAddLabel.color = GameUtility.cClearWhite;
        if (turnAddT > 0) return;
        turnAddStart = false;
        turnAddT = 1;
    }

    public override void BattleUpdate()
    {
        base.BattleUpdate();
        if (shadow != null) PlaceBelow(shadow.transform.position);
        if (countdown == null)
        {
            turnAddT = 0; // nothing may wait for a countdown that isn't shown
            return;
        }
        UpdateLabels();
        if (isInspected) countdown.TellType();
        countdown.whole.alpha = signAlpha;
        countdown.UpdateSeal(turnLabel.enabled && (turnLabel.text != "" || turnAddLabel.text != ""), attackViewTurn <= 1);
    }

    private void PlaceBelow(Vector3 point) => Place(countdown, point, GameUtility.cTurnLabelViewOffset + (Vector3)sign.offset);

    private void UpdateLabels()
    {
        var isNext = attackViewTurn <= 1;
        if (turnAddT <= 0 || !turnAddStart)
        {
            if (turnAddT <= 0 && isNext) turnLabel.color = Blink(turnLabel.alpha);
            return;
        }
        if (isNext) turnLabel.color = turnAddLabel.color = Blink(1);
        turnAddT = Math.Max(turnAddT - 2 * Time.delta, 0);
        var done = 1 - turnAddT;
        var appears = GameUtility.EaseInCubic(Math.Clamp(1.5f * done - 0.15f, 0, 1));
        var stays = 1 - GameUtility.EaseOutCubic(Math.Clamp(1.25f * done, 0, 1));
        var isShown = attackViewTurn != 0 || forceView;
        turnLabel.alpha = stays;
        turnAddLabel.alpha = isShown ? appears : 1 - stays;
        turnAddLabel.transform.localScale = Vector3.one * (3 - (isShown ? 2 : 3) * appears);
        turnLabel.transform.localScale = Vector3.one * (turnAddT > 0 ? 4 - 3 * stays : 1);
        if (turnAddT > 0) return;
        if (isShown)
        {
            turnLabel.text = turnAddLabel.text;
            turnLabel.alpha = 1;
            turnAddLabel.alpha = 0;
        }
        else turnLabel.text = turnAddLabel.text = "";
    }

    /// <summary>Red means that it acts next.</summary>
    private static Color Blink(float alpha)
    {
        var others = 1 - GameUtility.EaseCircle(2 * oneLoop);
        return new(1, others, others, alpha);
    }

    // ---- HP bar and signs ---------------------------------------------------------------------------------------

    /// <summary>In the arena, a team shares its HP. So each unit only has the icon of its attribute.</summary>
    public override void SetHpBar(Func<HpBar> create, int alertHp)
    {
        AttachBar(create());
        if (isArena && hpBar != null) hpBar.SetActiveGauge(false);
    }

    public override void SetPlateSprite(Func<TextureString> create)
    {
        if (isBoss) ShowOverHead(create, "06_Icon_Boss");
    }

    private bool hasCountdown => countdown != null && countdown.sceneObject.isActive && turnLabel.enabled;

    protected override Rect signBox => !hasCountdown ? base.signBox : hpBar == null ? AloneBox : isArena ? ArenaBox : WithBarBox;

    protected override Vector2 signFeet => hasCountdown ? countdown.transform.localPosition - GameUtility.cTurnLabelViewOffset : base.signFeet;

    protected override int captionHeight => hasCountdown && countdown.hasCaption ? Caption : 0;

    private void ShowSigns(bool isBar, bool isCountdown)
    {
        if (hpBar != null) hpBar.sceneObject.SetActive(isBar);
        if (countdown != null) countdown.sceneObject.SetActive(isCountdown);
    }

    public override void MountController()
    {
        base.MountController();
        ShowSigns(true, true);
    }

    public override void UnMountController()
    {
        base.UnMountController();
        ShowSigns(false, false);
    }

    public override void BlindBegin()
    {
        base.BlindBegin();
        ShowSigns(false, false);
    }

    public override void BlindEnd()
    {
        base.BlindEnd();
        ShowSigns(true, alive);
    }

    public override void DeadUpdate()
    {
        base.DeadUpdate();
        ShowSigns(hpBar != null && hpBar.isUpdateProgress, false);
    }

    public override void RemoveSpriteController()
    {
        base.RemoveSpriteController();
        Remove(countdown);
    }
}

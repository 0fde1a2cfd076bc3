/// <summary>The countdown beside an enemy, and its sign.</summary>
public partial class CharacterEnemy
{
    /// <summary>The number stands right behind the bar, and words over it.</summary>
    private static readonly Vector3 BehindBar = new(-8, -15);

    /// <summary>What the countdown shows: the turns of a bind come on top.</summary>
    private int attackViewTurn;
    /// <summary>The new text lands on the old one.</summary>
    private UILabel turnLabel, turnAddLabel;
    private float turnAddT;
    private bool turnAddStart, forceView;

    public override bool IsActionWait() => turnAddT > 0;

    public override void StartAddAction() => turnAddStart = true;

    public void SetLabelCreateCall(Func<UILabel> create)
    {
        (turnLabel, turnAddLabel) = (Make(), Make());

        UILabel Make()
        {
            var label = create();
            if (label == null) return null;
            label.text = "";
            label.overflow = LabelOverflow.ResizeFreely;
            label.pivot = Pivot.BottomLeft;
            return label;
        }
    }

    private void UpdateTurnLabel()
    {
        attackViewTurn = attackTurn + (isArena ? 0 : buff.GetBuff(BattleCompute.BuffType.Bind).getTurn);
        if (turnLabel == null || turnAddLabel == null) return;
        if (isArena)
        {
            ChangeLabel($"{attackViewTurn}");
            return;
        }
        turnLabel.enabled = turnAddLabel.enabled = aiActionType != AIPattern.AIAction.Type.Stop;
        forceView = currentTurn == 0 && attackTurn == 0;
        var heading = aiTurnType == AIPattern.AITurnType.Type.Normal ? "" : GameUtility.GetAIName(aiTurnType) + "\n";
        ChangeLabel(forceView ? heading : $"{heading}{attackViewTurn}");
    }

    private void ChangeLabel(string text)
    {
        turnAddLabel.text = text;
        if (turnLabel.text == text) return;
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
        if (turnLabel != null && turnAddLabel != null) UpdateLabels();
        else turnAddT = 0; // nobody waits for what isn't shown
    }

    private void PlaceBelow(Vector3 point)
    {
        Place(turnLabel, point, GameUtility.cTurnLabelViewOffset + BehindBar);
        if (turnAddLabel != null && turnLabel != null) turnAddLabel.transform.localPosition = turnLabel.transform.localPosition;
    }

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

    /// <summary>Red tells that it acts next.</summary>
    private static Color Blink(float alpha)
    {
        var others = 1 - GameUtility.EaseCircle(2 * oneLoop);
        return new(1, others, others, alpha);
    }

    // ---- its bar and its sign -----------------------------------------------------------------------------------

    public override void SetHpBar(Func<HpBar> create, int alertHp) => AttachBar(create());

    public override void SetPlateSprite(Func<TextureString> create)
    {
        if (isBoss) ShowOverHead(create, "06_Icon_Boss");
    }

    private void ShowSigns(bool isBar, bool isCountdown)
    {
        if (hpBar != null) hpBar.sceneObject.SetActive(isBar);
        if (turnLabel != null) turnLabel.sceneObject.SetActive(isCountdown);
        if (turnAddLabel != null) turnAddLabel.sceneObject.SetActive(isCountdown);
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
        ShowSigns(hpBar != null && hpBar.isAnimating, false);
    }

    public override void RemoveSpriteController()
    {
        base.RemoveSpriteController();
        Remove(turnLabel);
        Remove(turnAddLabel);
    }
}

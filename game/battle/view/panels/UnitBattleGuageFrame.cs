using static GameUtility;

/// <summary>The frame around a place of the team: attributes, the selected attack, and a cloud that rotates during the place's turn.</summary>
public partial class UnitBattleGuageFrame : Component
{
    private const float PushTime = 0.5f, CloudTime = 0.5f, PulseTime = 0.3f, TurnTime = 3;

    private static readonly string[] cNumberSprites = ["06_1p", "06_2p", "06_3p"], cRankingSprites = ["06_1st", "06_2nd", "06_3rd"];
    private static readonly Vector3 OFFSET_HPBAR_IPAD_PRO3 = new(14, 17);

    /// <summary>The place of the partner.</summary>
    public Transform underFrame;
    public BattleAttributeIcon mainAttr1, subAttr1;
    [Optional] public BattleAttributeIcon mainAttr2, subAttr2;
    public BattleChakuraGageText chakuraGuageText;
    public Transform hpBarRootMain, hpBarRootSub, hpBarRootEnemySub, atkUpBuffIconRoot, spdUpBuffIconRoot;
    public UISprite ground, chakuraEffect, cloudFrame;
    /// <summary>Shows that the two units can be dragged to swap places.</summary>
    public UISprite swap;
    public UISprite shade;
    [Optional] public TextureString playerNumber;

    private bool cloudRotate;
    /// <summary>How far the cloud has appeared, and how far it has rotated.</summary>
    private float cloudT, oneLoop;
    /// <summary>The rest of the animations for a press and for a pulse, from 1 to 0.</summary>
    private float pushT, multiT;
    private float multiFrom = 1, multiScale = 1;

    public Vector2 attrPosition => mainAttr1.transform.position;
    /// <summary>Relative to the centre of the canvas.</summary>
    public Vector2 swapPosition => (Vector2)swap.transform.position * (SystemConfig.virtualScreenHeight * 0.5f);
    public Transform GetAtkIconTransform => atkUpBuffIconRoot;
    public Transform GetSpdIconTransform => spdUpBuffIconRoot;
    public Transform GetHpBarTransform() => hpBarRootMain;

    /// <summary>The parent of the partner's bar. On tall tablets, the player's bar keeps away from the lower edge of the screen.</summary>
    public Transform GetHpBarTransform(bool isPlayer)
    {
        if (!isPlayer) return hpBarRootEnemySub;
        if (SetCanvasBounds.instance.IsIpadPro3rd()) hpBarRootSub.localPosition += OFFSET_HPBAR_IPAD_PRO3;
        return hpBarRootSub;
    }

    /// <summary>Called if there can't be a partner. The card ends below the face then.</summary>
    public void HideUnderFrame()
    {
        const int Height = 118;
        foreach (var card in new[] { ground, chakuraEffect })
        {
            card.transform.localPosition += new Vector3(0, (card.height - Height) / 2f);
            card.height = Height;
        }
    }

    public void SetChakura(bool on) => chakuraEffect.sceneObject.SetActive(on);

    public void SetChakuraGateText(CharacterBase.UseAttackType type) => chakuraGuageText.IconChange(type);

    /// <summary>Darkens the place while the guide points at another one.</summary>
    public void Shade(bool isShaded) => shade.sceneObject.SetActive(isShaded);

    /// <summary>Shows a player's number over the place. 0 for none.</summary>
    public void SetPlayerNumber(int number) => SetUpperLabel(cNumberSprites, number);

    public void SetPlayerRanking(int rank) => SetUpperLabel(cRankingSprites, rank);

    private void SetUpperLabel(string[] labels, int number)
    {
        if (playerNumber == null) return;
        bool isSeen = number >= 1 && number <= labels.Length;
        playerNumber.sceneObject.SetActive(isSeen);
        if (isSeen) playerNumber.SetTexture(labels[number - 1]);
    }

    // ---- animations ---------------------------------------------------------------------------------------------

    public void SetCloudParent(Transform parent) => cloudFrame.transform.SetParent(parent);

    /// <summary>Sets whether it is the place's turn.</summary>
    public void CloudRotate(bool rotate)
    {
        if (rotate == cloudRotate) return;
        cloudRotate = rotate;
        SetChakura(rotate);
        swap.sceneObject.SetActive(rotate && buddy is { isBack: true } && buddy.front.isPlayerControl);
        cloudFrame.sceneObject.SetActive(true);
    }

    /// <summary>Plays the reaction to a touch. A second touch continues from the current size.</summary>
    public void PushFrame()
    {
        if (pushT <= 0) pushT = 1;
        else if (pushT <= 0.5f) pushT = 1 - pushT;
    }

    public void MultiScaleFrame(float scale) => (multiT, multiFrom) = (1, multiScale * scale);

    protected override void OnFrame()
    {
        bool isStill = multiT <= 0 && pushT <= 0;
        multiT = Math.Max(0, multiT - Time.delta / PulseTime);
        multiScale = 1 + multiT * (multiFrom - 1);
        pushT = Math.Max(0, pushT - Time.delta / PushTime);
        float pressed = EaseQuadRoundTrip(pushT);
        float scale = (1 - 0.2f * pressed) * multiScale;
        if (!isStill) transform.localScale = new(scale, scale, 1);
        if (cloudRotate || cloudT > 0) TurnCloud(pressed);
    }

    private void TurnCloud(float pressed)
    {
        cloudT = Math.Clamp(cloudT + (cloudRotate ? 1 : -1) * Time.delta / CloudTime, 0, 1);
        cloudFrame.sceneObject.SetActive(cloudT > 0);
        if (cloudRotate && cloudT == 1) oneLoop = (oneLoop + Time.delta * (pressed + 1 / TurnTime)) % 1;
        float scale = EaseOutBack(cloudT) * 0.5f + 0.5f + 0.2f * pressed;
        cloudFrame.transform.localScale = new(scale, scale, 1);
        cloudFrame.transform.localRotation = Quaternion.AboutZ(oneLoop * 360);
        cloudFrame.alpha = cloudT;
    }
}

/// <summary>The HP of a boss, or of an opponent in the arena, who has no attribute.</summary>
public partial class BattleVSGaugeModule : Component
{
    public LifeGaugeAnimator lifeAnimator;
    public UISprite attribute;
    public UILabel userName;
    public SceneObject bossSign, vsSign;

    private UITexture attributeEffect;
    private bool isPvP;

    /// <summary>How much a boss can still bear is only guessed.</summary>
    /// <param name="name">The opponent's.</param>
    public void SetPvPMode(bool isPvP, string name = "")
    {
        this.isPvP = isPvP;
        foreach (var part in (SceneObject[])[lifeAnimator.nowLabel.sceneObject, lifeAnimator.maxLabel.sceneObject, userName.sceneObject, vsSign])
            part.SetActive(isPvP);
        bossSign.SetActive(!isPvP);
        userName.text = name;
        if (isPvP) SetAttribute(0);
    }

    /// <param name="mapIdx">How many lives wait behind this one, of how many altogether.</param>
    public void SetLife(Counter hp, Counter maxHp, int mapIdx = 0, int maxMap = 0) => lifeAnimator.SetLife(hp, maxHp, mapIdx, maxMap);

    public void Simulate(int change) => lifeAnimator.Simulate(change);

    public void SetSkip() => lifeAnimator.Skip();

    /// <param name="attribute">From 1 to 5; others show none.</param>
    public void SetAttribute(int attribute)
    {
        bool isSeen = !isPvP && attribute is >= 1 and <= 5;
        this.attribute.sceneObject.SetActive(isSeen);
        if (!isSeen) return;
        this.attribute.spriteName = GameConfig.mainAttrIconLargeNameList[attribute];
        if (attributeEffect == null) attributeEffect = new SceneObject("add") { layer = sceneObject.layer }.Add<UITexture>();
        GameUtility.SetAddTextureChild(this.attribute, attributeEffect);
        attributeEffect.enabled = false;
    }

    /// <summary>Blinks while the attribute is changed.</summary>
    public void SetEffect(bool enable, float t)
    {
        if (attributeEffect == null) return;
        attributeEffect.enabled = enable;
        attributeEffect.color = Color.white.WithAlpha(t);
    }
}

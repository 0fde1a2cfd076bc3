/// <summary>The HP of a boss, or of an opponent in the arena. An opponent has no attribute.</summary>
public partial class BattleVSGaugeModule : Component
{
    public LifeGaugeAnimator lifeAnimator;
    public UISprite attribute;
    public UILabel userName;
    public SceneObject bossSign, vsSign;

    private UITexture attributeEffect;
    private bool isPvP;

    /// <summary>Shows the HP as numbers for an opponent, but not for a boss.</summary>
    /// <param name="name">The opponent's name.</param>
    public void SetPvPMode(bool isPvP, string name = "")
    {
        this.isPvP = isPvP;
        foreach (var part in (SceneObject[])[lifeAnimator.nowLabel.sceneObject, lifeAnimator.maxLabel.sceneObject, userName.sceneObject, vsSign])
            part.SetActive(isPvP);
        bossSign.SetActive(!isPvP);
        userName.text = name;
        if (isPvP) SetAttribute(0);
    }

    /// <param name="mapIdx">The number of lives behind the current one, out of <paramref name="maxMap"/> lives.</param>
    public void SetLife(Counter hp, Counter maxHp, int mapIdx = 0, int maxMap = 0) => lifeAnimator.SetLife(hp, maxHp, mapIdx, maxMap);

    public void Simulate(int change) => lifeAnimator.Simulate(change);

    public void SetSkip() => lifeAnimator.Skip();

    /// <param name="attribute">From 1 to 5. Others have no icon.</param>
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

    /// <summary>Makes the icon blink while the attribute is changed.</summary>
    public void SetEffect(bool enable, float t)
    {
        if (attributeEffect == null) return;
        attributeEffect.enabled = enable;
        attributeEffect.color = Color.white.WithAlpha(t);
    }
}

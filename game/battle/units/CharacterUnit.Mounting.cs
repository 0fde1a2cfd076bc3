/// <summary>How a unit enters and leaves the field.</summary>
public partial class CharacterUnit
{
    /// <summary>Whether the battle has created its figure.</summary>
    public bool isMounted { get => _isMounted; set => _isMounted = value; }
    public bool isFieldMount => _isFieldMount;

    public virtual void MountController()
    {
        _viewPosition = mapPosition;
        _isFieldMount = true;
        UpdateAlive(); // it may have been revived
        ShowFigure(alive);
        pushDispT = 0;
        pushDispVector = Vector2.zero;
        riseUpEffect = false;
        if (lastRiseUp) ShowAddition(true);
    }

    public virtual void UnMountController()
    {
        _viewPosition = mapPosition;
        _isFieldMount = false;
        status.isConnectEffect = false;
        ShowFigure(false);
        RemoveBuffEffect();
        riseUpEffect = false;
        if (lastRiseUp) ShowAddition(false);
    }

    /// <summary>Shows or hides the figure and everything around it. Its position stays the same.</summary>
    public void ShowFigure(bool isShown)
    {
        if (controller != null) controller.SetActive(isShown);
        if (hudSprite != null) hudSprite.sceneObject.SetActive(isShown);
        ShowAura(standEf, isShown);
        ShowAura(rareEf, isShown);
        ShowAura(chakraEf, isShown);
        ShowAura(shadow, isShown && !isBossParts);
    }

    private static void ShowAura(SpriteEffectController aura, bool isShown)
    {
        if (aura != null) aura.SetActive(isShown);
    }

    public virtual void RemoveSpriteController()
    {
        foreach (var look in new Component[] { controller, clone_unit, clone_shadow, shadow, rareEf, chakraEf, hudSprite, hpBar }) Remove(look);
        controller = clone_unit = null;
        clone_shadow = shadow = rareEf = chakraEf = null;
        hudSprite = null;
    }

    /// <summary>Called after a saved battle has been restored.</summary>
    public virtual void InterruptionSetUp()
    {
        if (!alive) UnMountController();
        UpdateAttackRange();
    }
}

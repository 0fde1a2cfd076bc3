/// <summary>How a unit comes onto the field and leaves it.</summary>
public partial class CharacterUnit
{
    /// <summary>The battle has made its looks.</summary>
    public bool isMounted { get => _isMounted; set => _isMounted = value; }
    public bool isFieldMount => _isFieldMount;

    public virtual void MountController()
    {
        _viewPosition = mapPosition;
        _isFieldMount = true;
        UpdateAlive(); // it may have come back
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

    /// <summary>With all that surrounds it. It keeps its place.</summary>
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

    /// <summary>Ready again after a saved battle was opened.</summary>
    public virtual void InterruptionSetUp()
    {
        if (!alive) UnMountController();
        UpdateAttackRange();
    }
}

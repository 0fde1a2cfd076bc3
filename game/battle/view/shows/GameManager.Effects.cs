/// <summary>Creates the effects of a battle. The result can be null. GameManager.EffectFactories.cs and GameManager.Shows.cs have a method for each.</summary>
public partial class GameManager
{
    /// <summary>Creates an effect without text. By default, it is on the field, among the units.</summary>
    private SpriteEffectController CreateEffect(
        string name, Transform parent = null, int? queue = null, Vector3 at = default, bool isActive = true, string cue = null)
    {
        if (cue != null) Play(cue);
        return EffectSetup(EffectSpriteCreate.instance.CreateEffect(name), parent == null ? container.panelCenterRoot : parent,
            queue ?? renderQueue_centerPanel, at, isActive);
    }

    /// <summary>Creates an effect with text, in the player's language. By default, it is over the field, below the plates.</summary>
    private SpriteEffectController CreateUXEffect(
        string name, Transform parent = null, int? queue = null, Vector3 at = default, bool isActive = true, string cue = null)
    {
        if (cue != null) Play(cue);
        return EffectSetup(EffectSpriteCreate.instance.CreateSyncEffect(name), parent == null ? container.panelHudUnderRoot : parent,
            queue ?? renderQueue_hudUnderPanel, at, isActive);
    }

    /// <summary>Creates an effect with the position, size and rotation of an object, but doesn't attach it.</summary>
    private SpriteEffectController CreateEffectAt(string name, Transform place)
    {
        var made = CreateEffect(name);
        if (made != null) GameUtility.SetTransFakeIdentity(made.transform, place);
        return made;
    }

    /// <summary>Creates the effect of a league item.</summary>
    public SpriteEffectController CreateExItemEffect(string name, bool onHud) => string.IsNullOrEmpty(name) ? null
        : EffectSetup(EffectSpriteCreate.instance.CreateExItemEffect(name), onHud ? container.panelHudUnderRoot : container.panelCenterRoot,
            renderQueue_topPanel, Vector3.zero, true);

    private SpriteEffectController EffectSetup(SpriteEffectController effect, Transform parent, int queue, Vector3 at, bool isActive)
    {
        if (effect == null) return null;
        effect.transform.SetParent(parent);
        effect.transform.localPosition = at;
        effect.transform.localScale = Vector3.one;
        effect.SetLayer(viewLayer);
        effect.SetRenderQueue(queue);
        effect.SetActive(isActive);
        return effect;
    }
}

using static BattleEffect;

/// <summary>Creates the effects of a battle. The result can be null.</summary>
public partial class GameManager
{
    public SpriteEffectController CreateEffect(BattleEffect effect, Transform parent = null)
    {
        if (effect == null) return null;
        if (effect.cue != null) Play(effect.cue);
        var creator = EffectSpriteCreate.instance;
        var made = effect.hasWords ? creator.CreateSyncEffect(effect.name) : creator.CreateEffect(effect.name);
        if (made == null) return null;
        EffectSetup(made, parent == null ? RootOf(effect.root) : parent, QueueOf(effect.depth) + effect.offset, effect.at);
        made.SetActive(effect.isActive);
        return made;
    }

    /// <summary>Creates an effect with the position, size and rotation of an object, but doesn't attach it.</summary>
    public SpriteEffectController CreateEffectAt(BattleEffect effect, Transform place)
    {
        var made = CreateEffect(effect);
        if (made == null) return null;
        GameUtility.SetTransFakeIdentity(made.transform, place);
        made.transform.localPosition += effect.at;
        return made;
    }

    /// <summary>Creates the effect of a league item.</summary>
    public SpriteEffectController CreateExItemEffect(string name, bool onHud)
    {
        if (string.IsNullOrEmpty(name)) return null;
        var made = EffectSpriteCreate.instance.CreateExItemEffect(name);
        EffectSetup(made, onHud ? container.panelHudUnderRoot : container.panelCenterRoot, renderQueue_topPanel, Vector3.zero);
        return made;
    }

    private void EffectSetup(SpriteEffectController effect, Transform parent, int queue, Vector3 at)
    {
        effect.transform.SetParent(parent);
        effect.transform.localPosition = at;
        effect.transform.localScale = Vector3.one;
        effect.SetLayer(viewLayer);
        effect.SetRenderQueue(queue);
    }

    private Transform RootOf(Root root) => root switch
    {
        Root.HudUnder => container.panelHudUnderRoot,
        Root.Hud => container.panelHudRoot,
        _ => container.panelCenterRoot,
    };

    private int QueueOf(Depth depth) => depth switch
    {
        Depth.Back => renderQueue_bgPanel,
        Depth.HudUnder => renderQueue_hudUnderPanel,
        Depth.Hud => renderQueue_hudPanel,
        Depth.Plates => renderQueue_unitPanel,
        _ => renderQueue_centerPanel,
    };
}

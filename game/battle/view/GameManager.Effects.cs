using static BattleEffect;

/// <summary>Makes the battle's effects. Whoever asks must expect that there is none.</summary>
public partial class GameManager
{
    public SpriteEffectController CreateEffect(BattleEffect effect, Transform parent = null)
    {
        if (effect == null) return null;
        var creator = EffectSpriteCreate.instance;
        var made = effect.hasWords ? creator.CreateSyncEffect(effect.name) : creator.CreateEffect(effect.name);
        if (made == null) return null;
        made.transform.SetParent(parent == null ? RootOf(effect.root) : parent);
        made.transform.localPosition = effect.at;
        made.transform.localScale = Vector3.one;
        made.SetLayer(viewLayer);
        made.SetRenderQueue(QueueOf(effect.depth) + effect.offset);
        made.SetActive(effect.isActive);
        return made;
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

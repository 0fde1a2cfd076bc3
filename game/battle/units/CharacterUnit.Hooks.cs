using static BattleLabelManager;

/// <summary>
/// The functions with which a unit calls the battle. The battle sets them when it places the unit. Before that, the unit has no visible or audible effects.
/// </summary>
public partial class CharacterUnit
{
    /// <summary>Returns the units that belong to a type of target.</summary>
    public Func<CharacterUnit, Skill.TargetType, IEnumerable<CharacterUnit>> select = (_, _) => [];
    /// <summary>Returns the nearest point to the wanted one where the unit can stand.</summary>
    public Func<CharacterUnit, Vector2, Vector2> moveAreaCall = (_, point) => point;

    // ---- events -------------------------------------------------------------------------------------------------

    /// <summary>Called once for each defeat. Returns whether the defeat is shown.</summary>
    public Predicate<CharacterUnit> deadReceiveCall;
    public Action<CharacterUnit> escapeReceiveCall;
    public Action<int> sharedRemoveCall;
    /// <summary>Shows a change of HP before it takes effect.</summary>
    public Action<CharacterUnit, int> simulate;

    // ---- texts and numbers --------------------------------------------------------------------------------------

    public Action<DamageParams> damageEmit;
    public Action<GameUtility.IModuleAccessor> hitEmit;
    public Action<int> slipEmit, healEmit;
    public Action<Vector2> missEmit;
    public Action<string, Vector2> statusLabelCreate, buddyLabelCreate;

    // ---- effects: each function may be null or return null -------------------------------------------------------

    public Func<SpriteEffectController> teleportEffectCreate, chainTeleportCreate, smokeEffectCreate, transEndEffectCreate;
    public Func<SpriteEffectController> standRareEffect, standExtremeEffect, chakraEffect;
    public Func<UseAttackType, SpriteEffectController> standEffect, startEffect;
    public Func<Transform, SpriteEffectController> removeShadowEfCreate, scapeGoatEffectCreate, statusUpEffectCreate, statusDownEffectCreate;
    public Func<SpriteUserSettingManager.HitType, Transform, SpriteEffectController> hitTypeCall;
    public Func<Transform, bool, SumiLine> sumiLineCreate;
    /// <summary>Creates the graphics for its lasting effects, one after another.</summary>
    public IEnumerator<SceneObject> _buffEnumerator;
}

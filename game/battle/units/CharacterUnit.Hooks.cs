using static BattleLabelManager;

/// <summary>
/// What a unit asks the battle for. The battle fills these when it places the unit; before that, nobody sees or hears anything of it.
/// </summary>
public partial class CharacterUnit
{
    /// <summary>The units that a kind of target means.</summary>
    public Func<CharacterUnit, Skill.TargetType, IEnumerable<CharacterUnit>> select = (_, _) => [];
    /// <summary>The nearest point to a wanted one where the unit can stand.</summary>
    public Func<CharacterUnit, Vector2, Vector2> moveAreaCall = (_, point) => point;

    // ---- what happens to it -------------------------------------------------------------------------------------

    /// <summary>Asked once when it dies: shall everybody see it?</summary>
    public Predicate<CharacterUnit> deadReceiveCall;
    public Action<CharacterUnit> escapeReceiveCall;
    public Action<int> sharedRemoveCall;
    /// <summary>Shows a change of HP before it is true.</summary>
    public Action<CharacterUnit, int> simulate;

    // ---- words and numbers --------------------------------------------------------------------------------------

    public Action<DamageParams> damageEmit;
    public Action<GameUtility.IModuleAccessor> hitEmit;
    public Action<int> slipEmit, healEmit;
    public Action<Vector2> missEmit;
    public Action<string, Vector2> statusLabelCreate, buddyLabelCreate;

    // ---- effects; each may be null, and so may what it makes -----------------------------------------------------

    public Func<SpriteEffectController> teleportEffectCreate, chainTeleportCreate, smokeEffectCreate, transEndEffectCreate;
    public Func<SpriteEffectController> standRareEffect, standExtremeEffect, chakraEffect;
    public Func<UseAttackType, SpriteEffectController> standEffect, startEffect;
    public Func<Transform, SpriteEffectController> removeShadowEfCreate, scapeGoatEffectCreate, statusUpEffectCreate, statusDownEffectCreate;
    public Func<SpriteUserSettingManager.HitType, Transform, SpriteEffectController> hitTypeCall;
    public Func<Transform, bool, SumiLine> sumiLineCreate;
    /// <summary>The looks of its lasting effects, one after another.</summary>
    public IEnumerator<SceneObject> buffEnumerator;
}

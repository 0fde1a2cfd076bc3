using static GameUtility;

namespace BattleScript;

/// <summary>An aura: what a unit does to all units near it. Its effects may grow towards the unit.</summary>
public partial class FieldBuff : BaseBuff
{
    public readonly Info info = new();
    public uint id;
    private readonly string script;
    /// <summary>Whether an effect grows towards the owner. Distances are then relative to the width of the area.</summary>
    private readonly bool _levelField;
    private readonly float _levelInv = 1;
    /// <summary>The effects for each level. Each level has its own ones, because some units keep an effect for their attacks.</summary>
    private readonly Param[] byLevel = new Param[cFieldLevel + 1];

    public CharacterUnit owner { get; }
    public CircleData circle { get; }
    /// <summary>Whether it helps friends, and whether it harms opponents. Both may be true.</summary>
    public bool friendSupport { get; }
    public bool enemySupport { get; }
    public int getRow => row;

    public FieldBuff(CharacterUnit owner) : this(owner, ed.GetFieldSkills(owner.fieldSkillId)) { }

    private FieldBuff(CharacterUnit owner, PassiveSkill skill) : this(owner, skill, ed.GetCircleData(skill.circleId))
    {
        id = skill.id;
        SetMask(skill);
    }

    /// <summary>Creates an aura that was placed as a trap. It affects units of all attributes and types.</summary>
    public FieldBuff(CharacterUnit owner, uint skillId, CircleData circle) : this(owner, ed.GetFieldSkills(skillId), circle) => isTrap = true;

    private FieldBuff(CharacterUnit owner, PassiveSkill skill, CircleData circle) : base(skill.script)
    {
        (this.owner, this.circle, script) = (owner, circle, skill.script);
        FormatTextSetup(skill.id == 0 ? "" : skill.nameLangId);
        CalcRow();
        foreach (var effect in _param)
        {
            friendSupport |= effect.support;
            enemySupport |= !effect.support;
            _levelField |= effect.isLevel;
            effect.FieldSetup(owner, info);
        }
        if (_levelField) _levelInv = 1f / Math.Max(1, circle.width);
    }

    // ---- values by distance -------------------------------------------------------------------------------------

    /// <summary>Returns the highest level up to half the width away. From there, the level falls to 0 at the border.</summary>
    public int GetLevelInt(Vector2 point)
    {
        if (!_levelField) return 0;
        var distance = Vector2.Distance(point, owner.mapPosition) * _levelInv;
        return distance <= 0.5f ? cFieldLevel : Math.Clamp(cFieldLevel - (int)MathF.Ceiling((distance - 0.5f) * 2 * cFieldLevel), 0, cFieldLevel);
    }

    public float GetLevel(Vector2 point) => GetLevelInt(point) * cFieldLevelScale;

    public int GetFixDamage(Vector2 point) => At(point, info.fromFix, info.toFix);

    public void AddBuffPoint(Vector2 point, ref int heal, ref int chakra)
    {
        heal += At(point, info.fromHeal, info.toHeal);
        chakra += At(point, info.fromChakra, info.toChakra);
    }

    private int At(Vector2 point, int from, int to) => (int)MathF.Round(Lerp(from, to, GetLevel(point)));

    /// <param name="support">Whether to apply the effects that help, or those that harm.</param>
    public void AddBuff(CharacterUnit unit, PassiveStatus passive, bool support)
    {
        if (unit == owner) return;
        var level = GetLevelInt(unit.mapPosition);
        foreach (var effect in byLevel[level] ??= EffectsAt(level))
        {
            if (effect.support != support || !effect.isPassiveType(PassiveType.Field)) continue;
            effect.PassiveUpdate(PassiveType.Field, passive);
            BattleWitness.Tell(effect.type, PassiveType.Field);
        }
    }

    private Param EffectsAt(int level)
    {
        var effects = new Param(script);
        foreach (var effect in effects)
        {
            effect.FieldSetup(owner, new());
            effect.SetLevel(level * cFieldLevelScale);
        }
        return effects;
    }

    /// <summary>
    /// Returns the icon and the text for a unit at a point. They stand for the first effect that grows towards the owner or, if there is none, for the first
    /// effect.
    /// </summary>
    /// <param name="support">Whether to choose from the effects that help, or from those that harm.</param>
    public (string icon, string text) GetSign(Vector2 point, bool support)
    {
        var effect = _param.Where(effect => effect.support == support).MaxBy(static effect => effect.isLevel);
        return (effect.icon, GetLangText(effect.GetMainText(GetLevel(point))));
    }

    /// <summary>The values at the border and at the owner.</summary>
    public class Info
    {
        public int fromFix, toFix, fromHeal, toHeal, fromChakra, toChakra;
        public float dmgBoost;
    }
}

[Offered]
public partial class FieldBuff
{
    public bool isTrap { get; set; }
    public string GetLabel(Vector2 point) => _levelField ? GetLangText(GetLevelLabel(point).ToArray()) : langText;

    public IEnumerable<string> GetLevelLabel(Vector2 point) =>
        _param.Where(effect => effect.isLevel).Select(effect => effect.GetLevelText(GetLevel(point)));
}

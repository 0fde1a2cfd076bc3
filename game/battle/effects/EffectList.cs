using System.Collections.Frozen;
using BattleCompute;
using static BattleScript.PassiveType;
using static BattleScript.ScriptType;

namespace BattleScript;

/// <summary>The definitions of all effects. Numbers are the indexes of arguments.</summary>
internal static class EffectList
{
    // An old name in which a letter is missing. Older skills still use it.
    private const string Misspelt = "ChangeAttrbute";

    private static readonly FrozenDictionary<string, ScriptType> Names = Enum.GetValues<ScriptType>().Select(type => ($"{type}", type))
        .Append((Misspelt, ChangeAttribute)).ToFrozenDictionary(pair => pair.Item1, pair => pair.Item2, StringComparer.OrdinalIgnoreCase);

    /// <summary>Returns null for an unknown name.</summary>
    public static DetailScript Make(string name)
    {
        if (!Names.TryGetValue(name, out var type)) return null;
        var effect = Make(type);
        (effect.type, effect.isMisspelt) = (type, name.Equals(Misspelt, StringComparison.OrdinalIgnoreCase));
        return effect;
    }

    private static DetailScript Make(ScriptType type) => type switch
    {
        // ---- attacks --------------------------------------------------------------------------------------------

        Attack => new ScriptType_Damage { onAttack = (e, _, info) => info.dmgRate = e.Rate(0) },
        AbsAttack => new ScriptType_Damage
        {
            onAttack = (e, _, info) => (info.dmgRate, info.absRate) = (e.Rate(0), info.absRate + e.Rate(1)),
        },
        FixAttack => new ScriptType_Damage
        {
            passiveMask = Field, icon = "06_Icon_hurt", onAttack = (e, _, info) => (info.dmgFix, info.fixUnder) = (e.Fix(0), e.Fix(1)),
            onField = (e, field) => e.GetLevelT(0, out field.fromFix, out field.toFix),
        },
        PercentAttack => new ScriptType_Damage { onAttack = (e, _, info) => info.dmgPercent = e.Rate(0) },
        SetLife => new ScriptType_Damage { onAttack = (e, _, info) => info.life = e.Fix(0) },
        ChakraDamage => new ScriptType_Damage
        {
            passiveMask = Field, icon = "06_Icon_energy_down", onAttack = (e, _, info) => info.chakra = e.Fix(0),
            onField = (e, field) => e.GetLevelT(0, out field.fromChakra, out field.toChakra),
        },
        AttackCounter => new Script_AttackCounter(),
        ProtectSensorAttack => new ScriptType_Damage
        {
            isProtectSensor = true, onAttack = (e, _, info) => (info.protectBreak, info.dmgRate) = (true, e.Rate(0)),
        },
        AttackLink => new ScriptType_Damage { onAttack = LinkHits },
        DefeatedDamage => new ScriptType_Damage { passiveMask = Ability, onAbility = (e, info) => info.defeatedDamage += e.Fix(0) },
        CounterSkill => new ScriptType_SpecialDamage { onAttack = (e, _, info) => info.dmgRate = e.Rate(0) },

        AtkDownAttack => new ScriptType_BadAttack(BuffType.AtkDown),
        SlipAttack => new ScriptType_BadAttack(BuffType.Slip),
        HealBindAttack => new ScriptType_BadAttack(BuffType.HealBind),
        BindAttack => new ScriptType_BadAttack(BuffType.Bind),
        SkillBindAttack => new ScriptType_BadAttack(BuffType.SkillBind),
        ChangeBindAttack => new ScriptType_BadAttack(BuffType.ChangeBind),
        ChakraBindAttack => new ScriptType_BadAttack(BuffType.ChakraBind),
        SpeedDownAttack => new ScriptType_BadAttack(BuffType.SpeedDown),

        AtkDownKiller => new ScriptType_Killer(BuffType.AtkDown),
        SlipKiller => new ScriptType_Killer(BuffType.Slip),
        HealBindKiller => new ScriptType_Killer(BuffType.HealBind),
        BindKiller => new ScriptType_Killer(BuffType.Bind),
        SkillBindKiller => new ScriptType_Killer(BuffType.SkillBind),
        ChangeBindKiller => new ScriptType_Killer(BuffType.ChangeBind),
        ChakraBindKiller => new ScriptType_Killer(BuffType.ChakraBind),
        DebuffKiller => new ScriptType_Killer((_, target) => target.buff.isDebuff(), 0),
        AttrKiller => new ScriptType_Killer((e, target) => target.attribute == e.Fix(0), 1),
        TypeKiller => new ScriptType_Killer((e, target) => target.charaTypes.Contains((uint)e.Fix(0)), 1),

        // ---- healing --------------------------------------------------------------------------------------------

        Heal => new ScriptType_Heal
        {
            passiveMask = Full, icon = "06_Icon_recovery", buddyTextIdx = 0, onAttack = (e, _, info) => info.heal = e.Fix(0),
            onField = (e, field) => e.GetLevelT(0, out field.fromHeal, out field.toHeal),
            onBuddy = (e, buddy) => buddy.heal = e.Fix(0), onAbility = (e, info) => info.heal += e.Fix(0),
            onConnect = (e, link) => link.heal += e.Fix(0),
        },
        ChakraHeal => new ScriptType_Heal
        {
            passiveMask = Field, icon = "06_Icon_energy", onAttack = (e, _, info) => info.chakra = e.Fix(0),
            onField = (e, field) => e.GetLevelT(0, out field.fromChakra, out field.toChakra),
        },
        NextMapHeal => new ScriptType_Heal { passiveMask = Ability, onAbility = (e, info) => info.nextMapHeal += e.Fix(0) },
        NextMapChakra => new ScriptType_Heal { passiveMask = Ability, onAbility = (e, info) => info.nextMapChakra += e.Fix(0) },
        DamagedChakraHeal => new ScriptType_Heal
        {
            passiveMask = Ability, onAbility = (e, info) => info.damagedChakraHeal.Add(new(e.Rate(0), e.Fix(1))),
        },
        AttackedChakraHeal => new ScriptType_Heal
        {
            passiveMask = Ability, onAbility = (e, info) => info.attackedChakraHeal.Add(new(e.Rate(0), e.Fix(1))),
        },
        DefeatedHeal => new ScriptType_Heal { passiveMask = Ability, onAbility = (e, info) => info.defeatedHeal += e.Fix(0) },
        DefeatedFrontHeal => new ScriptType_Heal { passiveMask = Ability, onAbility = (e, info) => info.defeatedFrontHeal += e.Fix(0) },
        ProbChakraHeal => new ScriptType_Heal(),

        // ---- strengthening for some turns -------------------------------------------------------------------------

        AtkUp => Gives(BuffType.AtkUp),
        Protect => new ScriptType_Strengthen
        {
            passiveMask = Connect, onAttack = Giving(BuffType.Protect), onConnect = (e, link) => link.protect = e.Fix(0),
        },
        ScriptType.Barrier => new ScriptType_Strengthen
        {
            passiveMask = Connect, onAttack = Giving(BuffType.Barrier), onConnect = (e, link) => link.barrier = e.Fix(0),
        },
        AddScapeGoat => Gives(BuffType.ScapeGoat),
        AddResAtkDown => Gives(BuffType.ResAtkDown),
        AddResSlip => Gives(BuffType.ResSlip),
        AddResHealBind => Gives(BuffType.ResHealBind),
        AddResBind => Gives(BuffType.ResBind),
        AddResSkillBind => Gives(BuffType.ResSkillBind),
        AddResChangeBind => Gives(BuffType.ResChangeBind),
        AddResChakraBind => Gives(BuffType.ResChakraBind),
        AddResSpeedDown => Gives(BuffType.ResSpeedDown),
        AddResInvertHeal => Gives(BuffType.ResInvertHeal),
        AddResRestrictAttack => Gives(BuffType.ResRestrictAttack),
        AddResRestrictArea => Gives(BuffType.ResRestrictArea),
        CircleChange => Gives(BuffType.CircleChange),
        SpeedUp => Gives(BuffType.SpeedUp),
        TurnHeal => Gives(BuffType.TurnHeal),
        InvalidateAtk => new ScriptType_Strengthen { passiveMask = Full, onAttack = Giving(BuffType.InvalidateAtk, -1) },
        InvalidateSklScrt => new ScriptType_Strengthen { passiveMask = Full, onAttack = Giving(BuffType.InvalidateSklScrt, -1) },
        AddRelief => Gives(BuffType.Relief),
        AdvantageUp => Gives(BuffType.AdvantageUp),
        AddAttrKiller => new ScriptType_Strengthen
        {
            onAttack = (e, _, info) => (info.buffType, info.buffSlot) = (BuffType.AttrKiller1 + Math.Clamp(e.Fix(0), 1, 5) - 1, 1),
        },
        ChangeAttribute => Gives(BuffType.ChangeAttribute),
        RandomAttribute => new ScriptType_Strengthen
        {
            onAttack = (_, _, info) => (info.buffType, info.buffSlot, info.expand) = (BuffType.ChangeAttribute, -1, true),
        },
        AddCriticalRise => Gives(BuffType.CriticalRise),
        AddCriticalDamageUp => Gives(BuffType.CriticalDamageUp),

        // ---- passive strengthening --------------------------------------------------------------------------------

        ScapeGoat => Lasting("06_Icon_scapegoat", (e, passive) => passive.scapeGoat += e.Rate(0)),
        AttackCounterSensor => Lasting("06_Icon_taisei_strikes_back", (e, passive) => passive.attackCounterSensor += e.Rate(0)),
        ScapeGoatSensor => new ScriptType_Strengthen
        {
            passiveMask = Full, icon = "06_Icon_sure_hit", onPassive = (e, passive) => passive.scapeGoatSensor += e.Rate(0),
            onAttack = (e, _, info) => info.scapeGoatIgnore += e.Rate(0),
        },
        ProtectSensor => new ScriptType_Strengthen
        {
            passiveMask = Full, icon = "06_Icon_sure_hit", isProtectSensor = true, onPassive = (_, passive) => passive.protectSensor = true, onAttack = (_, _, _) => { },
        },
        AtkRise => new ScriptType_Strengthen
        {
            passiveMask = Full, icon = "06_Icon_up", onPassive = (e, passive) => passive.atkRise += e.Fix(0), onAbility = (e, info) => info.viewAtkRise += e.Fix(0),
        },
        CriticalRise => Lasting("06_Icon_critical_rise", (e, passive) => passive.criticalRise *= e.Rate(0)),
        TurnInc => Lasting("06_Icon_turns_up", (e, passive) => passive.turn += e.Fix(0)),
        TurnIncSkill => Lasting("06_Icon_turns_up", (e, passive) => passive.skill_turn += e.Fix(0)),
        TurnIncSecret => Lasting("06_Icon_turns_up", (e, passive) => passive.secret_turn += e.Fix(0)),
        HealBoost => Lasting("06_Icon_healing_up", (e, passive) => passive.healBoost += e.Fix(0)),
        SkillHealBoost => Lasting("06_Icon_healing_up", (e, passive) => passive.skill_healBoost += e.Fix(0)),
        SecretHealBoost => Lasting("06_Icon_healing_up", (e, passive) => passive.secret_healBoost += e.Fix(0)),
        DmgBoost => Lasting("06_Icon_technique_up", (e, passive) => passive.dmgBoost += e.Rate(0)),
        SkillDmgBoost => Lasting("06_Icon_technique_up", (e, passive) => passive.skill_dmgboost += e.Rate(0)),
        SecretDmgBoost => Lasting("06_Icon_technique_up", (e, passive) => passive.secret_dmgboost += e.Rate(0)),
        ProbBoost => Lasting("06_Icon_chance_up", (e, passive) => passive.probBoost += e.Rate(0)),
        SkillProbBoost => Lasting("06_Icon_chance_up", (e, passive) => passive.skill_probBoost += e.Rate(0)),
        SecretProbBoost => Lasting("06_Icon_chance_up", (e, passive) => passive.secret_probBoost += e.Rate(0)),
        SpeedRise => new ScriptType_Strengthen
        {
            passiveMask = Full, icon = "06_Icon_agility_up", onPassive = (e, passive) => SetFixRate(e, ref passive.speedRate, ref passive.speedFix),
            onAbility = (e, info) => SetFixRate(e, ref info.viewSpdRate, ref info.viewSpdFix),
        },
        BadConditionAtkRise => new ScriptType_Strengthen
        {
            passiveMask = Ability | Connect, onPassive = (e, passive) => passive.bad_condition_rise += e.Fix(0),
        },
        CriticalDamageUp => Lasting("06_Icon_critical_damage_up", (e, passive) => passive.critical_damage *= e.Rate(0)),

        ResAtkDown => new ScriptType_Resist(BuffType.AtkDown),
        ResSlip => new ScriptType_Resist(BuffType.Slip),
        ResHealBind => new ScriptType_Resist(BuffType.HealBind),
        ResBind => new ScriptType_Resist(BuffType.Bind),
        ResSkillBind => new ScriptType_Resist(BuffType.SkillBind),
        ResChangeBind => new ScriptType_Resist(BuffType.ChangeBind),
        ResChakraBind => new ScriptType_Resist(BuffType.ChakraBind),
        ResSpeedDown => new ScriptType_Resist(BuffType.SpeedDown),
        ResInvertHeal => new ScriptType_Resist(BuffType.InvertHeal),
        ResRestrictAttack => new ScriptType_Resist(BuffType.RestrictAttack),
        ResRestrictArea => new ScriptType_Resist(BuffType.RestrictArea),

        // ---- strengthening from the start -------------------------------------------------------------------------

        StartUpChakra => Inborn((e, info) => info.startUpChakra += e.Fix(0)),
        StartUpChakraSolo => Inborn((e, info) => info.startUpChakra_solo += e.Fix(0)),
        StartUpChakraPvP => Inborn((e, info) => info.startUpChakra_pvp += e.Fix(0)),
        HpRise => Inborn((e, info) => info.hpRise += e.Fix(0)),
        ChakraRise => Inborn((e, info) => info.chakraRise -= Math.Abs(e.Fix(0))),
        Status => new ScriptType_Strengthen
        {
            passiveMask = Buddy,
            onBuddy = (e, buddy) => (buddy.hpRate, buddy.atkRate) = (e.RateOrDefault(0, buddy.hpRate), e.RateOrDefault(1, buddy.atkRate)),
        },
        IgnoreGimmick => Inborn((e, info) =>
        {
            for (var i = 0; i < e.length; i++)
            {
                if (e.Fix(i) > 0) info.ignoreGimmick |= 1 << (e.Fix(i) - 1);
            }
        }),
        IgnoreGimmickPoison => Inborn((_, info) => info.ignoreGimmick |= 1 << (int)Gimmick.Type.Poison),
        IgnoreGimmickChakraDmg => Inborn((_, info) => info.ignoreGimmick |= 1 << (int)Gimmick.Type.ChakraDmg),
        FirstAtkUp => Inborn((e, info) => info.firstAtkUp.Add(new(e.Fix(0), e.Fix(1)))),
        AtkUpHPLessThan => Inborn((e, info) => info.atkUpHpLessThan.Add(new(e.Rate(0), e.Rate(1)))),
        SpdUpHPLessThan => Inborn((e, info) => info.spdUpHpLessThan.Add(new(e.Rate(0), e.Rate(1)))),
        BuildUp => Inborn((e, info) => info.buildUp.Add((e.Rate(0), e.RateOrDefault(1, GameUtility.BuildUpLimit)))),
        DefeatedBuildUp => Inborn((e, info) => info.defeatedBuildUp.Add((e.Rate(0), e.RateOrDefault(1, GameUtility.BuildUpLimit)))),

        // ---- weakening ------------------------------------------------------------------------------------------

        ShareBind => new ScriptType_BadStatus { isShare = true, onAttack = Giving(BuffType.Bind) },
        AtkFall => new ScriptType_BadStatus
        {
            passiveMask = Full, icon = "06_Icon_down", onPassive = (e, passive) => passive.atkRise += e.Fix(0), onAbility = (e, info) => info.viewAtkRise += e.Fix(0),
        },
        CriticalFall => new ScriptType_BadStatus { passiveMask = Full, icon = "06_Icon_critical_down", onPassive = (e, passive) => passive.criticalRise *= e.Rate(0) },
        TurnDec => new ScriptType_BadStatus { passiveMask = Full, icon = "06_Icon_turns_down", onPassive = (e, passive) => passive.turn += e.Fix(0) },
        SpeedFall => new ScriptType_BadStatus
        {
            passiveMask = Full, icon = "06_Icon_agility_down", onPassive = (e, passive) => SetFixRate(e, ref passive.speedRate, ref passive.speedFix),
            onAbility = (e, info) => SetFixRate(e, ref info.viewSpdRate, ref info.viewSpdFix),
        },

        AtkDown => new ScriptType_DebuffStatus(BuffType.AtkDown),
        Slip => new ScriptType_DebuffStatus(BuffType.Slip),
        HealBind => new ScriptType_DebuffStatus(BuffType.HealBind) { buddyTextIdx = 1 },
        Bind => new ScriptType_DebuffStatus(BuffType.Bind),
        SkillBind => new ScriptType_DebuffStatus(BuffType.SkillBind),
        ChangeBind => new ScriptType_DebuffStatus(BuffType.ChangeBind),
        ChakraBind => new ScriptType_DebuffStatus(BuffType.ChakraBind),
        SpeedDown => new ScriptType_DebuffStatus(BuffType.SpeedDown),
        DisadvantageUp => new ScriptType_DebuffStatus(BuffType.DisadvantageUp),
        InvertHeal => new ScriptType_DebuffStatus(BuffType.InvertHeal),
        RestrictAttack => new ScriptType_DebuffStatus(BuffType.RestrictAttack),
        RestrictArea => new ScriptType_DebuffStatus(BuffType.RestrictArea),

        // ---- removing lasting effects -----------------------------------------------------------------------------

        AtkUpReset => new ScriptType_Dispel(BuffType.AtkUp),
        ProtectReset => new ScriptType_Dispel(BuffType.Protect),
        BarrierReset => new ScriptType_Dispel(BuffType.Barrier),
        AllUpReset => new ScriptType_Dispel(buff => buff.BuffReset()),
        AtkDownReset => new ScriptType_Dispel(BuffType.AtkDown) { support = true },
        SlipReset => new ScriptType_Dispel(BuffType.Slip) { support = true },
        HealBindReset => new ScriptType_Dispel(BuffType.HealBind) { support = true },
        BindReset => new ScriptType_Dispel(BuffType.Bind) { support = true },
        SkillBindReset => new ScriptType_Dispel(BuffType.SkillBind) { support = true },
        ChangeBindReset => new ScriptType_Dispel(BuffType.ChangeBind) { support = true },
        ChakraBindReset => new ScriptType_Dispel(BuffType.ChakraBind) { support = true },
        AllDownReset => new ScriptType_Dispel(buff => buff.DebuffReset()) { support = true },
        NextMapDispel => new ScriptType_Dispel(_ => false)
        {
            passiveMask = Ability, support = true, onAttack = null, onAbility = (_, info) => info.nextMapDispel = true,
        },

        // ---- joined attacks and pursuits ------------------------------------------------------------------------

        ChainAtkUp => new ScriptType_Chain { onJoin = (e, status) => status.dmgRate *= e.Rate(0) },
        ChainCritical => new ScriptType_Chain { onJoin = (e, status) => status.criticalRate *= e.Rate(0) },
        ChainHeal => new ScriptType_Chain { onJoin = (e, status) => status.heal += e.Fix(0) },
        ChainChakraHeal => new ScriptType_Chain { onJoin = (e, status) => status.chakra += e.Fix(0) },
        ChainAbsorption => new ScriptType_Chain { onJoin = (e, status) => status.absRate += e.Rate(0) },
        ChainNoAttrAttack => new ScriptType_Chain { onJoin = (_, status) => status.noAttribute = true },
        ChainAtkDown => new ScriptType_Chain(BuffType.AtkDown),
        ChainSlip => new ScriptType_Chain(BuffType.Slip),
        ChainHealBind => new ScriptType_Chain(BuffType.HealBind),
        ChainBind => new ScriptType_Chain(BuffType.Bind),
        ChainSkillBind => new ScriptType_Chain(BuffType.SkillBind),
        ChainChangeBind => new ScriptType_Chain(BuffType.ChangeBind),
        ChainChakraBind => new ScriptType_Chain(BuffType.ChakraBind),
        ChainAtkUpBuff => new ScriptType_Chain(BuffType.AtkUp),

        // ---- field effects ----------------------------------------------------------------------------------------

        GimmickPoison => new ScriptType_Gimmick(Gimmick.Type.Poison, e => e.Fix(0)),
        GimmickChakraDmg => new ScriptType_Gimmick(Gimmick.Type.ChakraDmg, e => e.Fix(0)),
        GimmickDamage => new ScriptType_Gimmick(Gimmick.Type.Damage, e => e.Fix(0)),
        GimmickBurst => new ScriptType_Gimmick(Gimmick.Type.Damage, e => e.Fix(0)) { isTrap = true },
        GimmickChangeBind => new ScriptType_Gimmick(Gimmick.Type.ChangeBind),
        GimmickBind => new ScriptType_Gimmick(Gimmick.Type.Bind),
        GimmickHeal => new ScriptType_Gimmick(Gimmick.Type.Heal, e => e.Fix(0)) { support = true },
        GimmickAttrBoost => new ScriptType_Gimmick(Gimmick.Type.AttrBoost, e => e.Par100(0)) { support = true },
        GimmickBarrier => new ScriptType_Gimmick(Gimmick.Type.Barrier, e => e.Fix(0)) { support = true },
        GimmickScapeGoat => new ScriptType_Gimmick(Gimmick.Type.ScapeGoat, e => e.Par100(0)) { support = true },
        GimmickChakraHeal => new ScriptType_Gimmick(Gimmick.Type.ChakraHeal, e => e.Fix(0)) { support = true },
        GimmickInvalid => new ScriptType_Gimmick(Gimmick.Type.Invalid) { support = true },

        // ---- changes of techniques --------------------------------------------------------------------------------

        ChangeTargetSkill => new ScriptType_Change { passiveMask = Ability, onAbility = (e, info) => info.changeTargetSkill = e.Fix(0) },
        ChangeTargetSecret => new ScriptType_Change { passiveMask = Ability, onAbility = (e, info) => info.changeTargetSecret = e.Fix(0) },
        ChangeConsumeSkill => new ScriptType_Change
        {
            passiveMask = Ability, onAbility = (e, info) => (info.consumeSkill, info.consumeSCount) = (e.Rate(0), e.Fix(1)),
        },
        ChangeConsumeSecret => new ScriptType_Change
        {
            passiveMask = Ability, onAbility = (e, info) => (info.consumeSecret, info.consumeSSCount) = (e.Rate(0), e.Fix(1)),
        },
        ForcedChangeBuddy => new ScriptType_Change
        {
            passiveMask = Full, onAttack = (e, target, _) => target.computeResult.forcedChangeBuddy = new() { flag = true, value = e.Fix(0) },
        },

        // ---- others ---------------------------------------------------------------------------------------------

        Relief => new ScriptType_None { passiveMask = Full, icon = "06_Icon_relief", buddyTextIdx = 0, onPassive = (e, passive) => passive.relief *= 1 - e.Rate(0) },
        AttrRelief => new ScriptType_None
        {
            passiveMask = Full, icon = "06_Icon_relief", buddyTextIdx = 1, onPassive = (e, passive) => ChangeOfAttribute(e, passive.attrRelief, 1 - e.Rate(1), 0),
        },
        AtkDownRiseUp => LikelierDebuff(BuffType.AtkDown),
        SlipRiseUp => LikelierDebuff(BuffType.Slip),
        HealBindRiseUp => LikelierDebuff(BuffType.HealBind),
        BindRiseUp => LikelierDebuff(BuffType.Bind),
        SkillBindRiseUp => LikelierDebuff(BuffType.SkillBind),
        Absorption => new ScriptType_None
        {
            passiveMask = Full, icon = "06_Icon_absorption", buddyTextIdx = 0, onPassive = ForEachHit, onHit = (e, skill, status) => status.absRate += skill == null ? e.Rate(0) : 0,
        },
        AttrAbs => new ScriptType_None { passiveMask = Ability, onAbility = (e, info) => ChangeOfAttribute(e, info.attrAbs, 1, e.Rate(1)) },
        AttrCounter => new ScriptType_None { passiveMask = Ability, onAbility = (e, info) => ChangeOfAttribute(e, info.attrCounter, 1, e.Rate(1)) },
        NoAttrAttack => new ScriptType_None
        {
            passiveMask = Full, icon = "06_Icon_no_element", onPassive = ForEachHit, onAttack = (_, _, info) => info.noAttribute = true,
            onHit = (_, _, status) => status.noAttribute = true,
        },
        IgnoreRelief => new ScriptType_None
        {
            passiveMask = Ability | Connect, buddyTextIdx = 0, onPassive = ForEachHit, onAttack = (_, _, info) => info.ignoreRelief = true,
            onHit = (_, _, status) => status.ignoreRelief = true,
        },
        BarrierPass => new ScriptType_None { passiveMask = Ability, onAbility = (_, info) => info.barrierPass = true },
        BarrierBreak => new ScriptType_None { passiveMask = Ability, onAbility = (_, info) => info.barrierBreak = true },
        Instead => new ScriptType_None(),
        BlowInvalid => new ScriptType_None { passiveMask = Ability, onAbility = (_, info) => info.blow = false },
        FollowInvalid => new ScriptType_None { passiveMask = Ability, onAbility = (_, info) => info.follow = false },
        LineBack => new ScriptType_None { onAttack = (e, target, _) => target.lineBack = e.Fix(0) },
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    // ---- helpers ------------------------------------------------------------------------------------------------

    private static ScriptType_Strengthen Gives(BuffType type) => new() { onAttack = Giving(type) };

    /// <param name="slot">The index of the argument with the strength, which is followed by the turns. -1 for an effect without a strength.</param>
    private static Action<DetailScript, ICalculateObject, CharacterUnitCompute.DamageInfo> Giving(BuffType type, int slot = 0) =>
        (_, _, info) => (info.buffType, info.buffSlot) = (type, slot);

    private static ScriptType_Strengthen Lasting(string icon, Action<DetailScript, PassiveStatus> change) => new() { passiveMask = Full, icon = icon, onPassive = change };

    private static ScriptType_Strengthen Inborn(Action<DetailScript, AbilityBuff.Info> change) => new() { passiveMask = Ability, onAbility = change };

    private static ScriptType_None LikelierDebuff(BuffType type) =>
        new() { passiveMask = Ability, onAbility = (e, info) => info.debuffUp[(int)type] += e.Rate(0) };

    private static void ForEachHit(DetailScript effect, PassiveStatus passive) => passive.atkBuffs.Add(effect);

    /// <summary>Each argument is a hit; the last one is the main hit.</summary>
    private static void LinkHits(DetailScript effect, ICalculateObject target, CharacterUnitCompute.DamageInfo info)
    {
        if (effect.length == 0) return;
        info.dmgRate = effect.Rate(effect.length - 1);
        if (effect.length > 1) info.dmgBox = Enumerable.Range(0, effect.length - 1).Select(effect.Rate).ToArray();
    }

    /// <summary>3 and +3 add, x3 and 3% multiply.</summary>
    private static void SetFixRate(DetailScript effect, ref float rate, ref int fix)
    {
        if (effect.GetTextType(0) is TextType.Normal or TextType.Plus) fix += effect.Fix(0);
        else rate *= effect.Rate(0);
    }

    /// <summary>The first argument is the attribute, from 1 on. Any other number has no effect.</summary>
    private static void ChangeOfAttribute(DetailScript effect, float[] values, float factor, float more)
    {
        var index = effect.Fix(0) - 1;
        if (index >= 0 && index < values.Length) values[index] = values[index] * factor + more;
    }
}

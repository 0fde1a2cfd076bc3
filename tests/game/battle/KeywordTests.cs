using BattleCompute;
using BattleScript;
using Net;
using static CharacterBase;
using Had = Tests.Battle.KeywordTests.Source;

namespace Tests.Battle;

/// <summary>Checks the effect of each keyword in the content's skills. Without any, an attack does 900 damage: 1000 power minus 100 defence.</summary>
public sealed class KeywordTests : BareField
{
    /// <summary>Where the hero's effect comes from: a skill used on an enemy or on the hero, an ability, the partner, or an aura.</summary>
    public enum Source { OnFoe, OnSelf, Inborn, Partner, Ground }

    private const uint Hero = 1, Foe = 2, Friend = 3, Weak = 4;

    private static readonly (string text, Source way, Func<KeywordTests, object> seen, object expected)[] Cases =
    [
        ("attack:x2", Had.OnFoe, f => f.Lost, 1900),
        ("attacklink:x1:x2", Had.OnFoe, f => f.Lost, 900 + 1900),
        ("absattack:x1:50%", Had.OnFoe, f => f.hero.computeResult.heal, 450),
        ("protectsensorattack:x1", Had.OnFoe, f => f.Lost, 900),
        ("attrkiller:1:x3:x1", Had.OnFoe, f => f.Lost, 2900),
        ("attrkiller:5:x3:x1", Had.OnFoe, f => f.Lost, 900),
        ("slipkiller:x3:x2", Had.OnFoe, f => f.Lost, 1900),
        ("bindkiller:x3:x2", Had.OnFoe, f => f.Lost, 1900),
        ("slip:100%:2:1&slipkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("bind:100%:1&bindkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("atkdown:100%:1:2", Had.OnFoe, f => Blow(f.foe, f.hero), 758), // six sevenths of 1000
        ("slip:100%:2:1", Had.OnFoe, f => f.HpAfterTurn(f.foe), 9800), // two hundredths
        ("bind:100%:1", Had.OnFoe, f => f.foe.buff.isNormalAttack(), false),
        ("_skillbind:100%:1", Had.OnSelf, f => f.ChosenByItself(), UseAttackType.Attack),
        ("_healbind:100%:2&_turnheal:120:3", Had.OnSelf, f => f.HpAfterTurn(f.hero), 5000),
        ("_changebind:100%:1", Had.OnSelf, f => new GameManager.BuddyUnit { front = f.hero, back = f.friend }.isChangeBind, true),
        ("speeddown:100%:1:2", Had.OnFoe, f => f.foe.buff.GetBuff(BuffType.SpeedDown).getFloat, 0.9f),
        ("atkdownattack:x2:100%:1:2", Had.OnFoe, f => f.StruckBy(BuffType.AtkDown), (1900, true)),
        ("slipattack:x2:100%:1:2", Had.OnFoe, f => f.StruckBy(BuffType.Slip), (1900, true)),
        ("speeddownattack:x2:100%:1:2", Had.OnFoe, f => f.StruckBy(BuffType.SpeedDown), (1900, true)),
        ("healbindattack:x2:100%:2", Had.OnFoe, f => f.StruckBy(BuffType.HealBind), (1900, true)),
        ("bindattack:x2:100%:2", Had.OnFoe, f => f.StruckBy(BuffType.Bind), (1900, true)),
        ("skillbindattack:x2:100%:2", Had.OnFoe, f => f.StruckBy(BuffType.SkillBind), (1900, true)),
        ("changebindattack:x2:100%:2", Had.OnFoe, f => f.StruckBy(BuffType.ChangeBind), (1900, true)),
        ("chakrabindattack:x2:100%:2", Had.OnFoe, f => f.StruckBy(BuffType.ChakraBind), (1900, true)),
        ("allupreset", Had.OnFoe, f => Blow(f.foe, f.hero), 900), // the enemy's attack was raised before
        ("atkfall:-40/-120", Had.Ground, f => Blow(f.foe, f.hero), 780),
        ("gimmickpoison:20:1003", Had.OnFoe, f => f.skill.gimmickList.Single().param1, 20),
        ("fixattack:30/90", Had.Ground, f => f.HpAfterTurn(f.foe), 9910),
        ("percentattack:50%", Had.OnFoe, f => f.Lost, 5000),
        ("_chakradamage:-1", Had.OnSelf, f => f.hero.current_chakra, 2),
        ("gimmickchakradmg:1:1025", Had.OnFoe, f => f.skill.gimmickList.Single().param1, 1),
        ("gimmickchangebind:1023", Had.OnFoe, f => f.skill.gimmickList.Single().type, Gimmick.Type.ChangeBind),
        ("healbind:100%:1&healbindkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("chakrabind:100%:1&chakrabindkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("restrictarea:100%:1:2", Had.OnFoe, f => f.foe.buff.GetBuff(BuffType.RestrictArea).getInt, 1),
        ("forcedchangebuddy:1", Had.OnFoe, f => f.MustSwap(), true),
        ("invertheal:100%:2:2", Had.OnFoe, f => f.foe.buff.GetBuff(BuffType.InvertHeal).getFloat, 0.2f),
        ("criticalfall:x0.8/x0.5", Had.Ground, f => Blow(f.foe, f.hero) == 900 ? f.foe.passive.criticalRise : 0, 0.5f),
        ("turndec:-1", Had.Ground, f => Blow(f.foe, f.hero) == 900 ? f.foe.passive.turn : 0, -1),
        ("atkdown:100%:1:1&atkdownkiller:x3:x2", Had.OnFoe, f => f.Lost, 2900),
        ("sharebind:100%:2", Had.OnFoe, f => f.foe.computeResult.isDeBuff, true),
        ("restrictattack:100%:1", Had.OnFoe, f => f.foe.buff.isNormalAttack(), false),
        ("disadvantageup:100%:3:3", Had.OnFoe, f => f.foe.buff.GetBuff(BuffType.DisadvantageUp).getFloat, 1.3f),
        ("changeattribute:2:3", Had.OnFoe, f => Blow(f.hero, f.foe), 1400), // the hero is strong against the new attribute
        ("counterskill:x3:2:1", Had.OnFoe, f => f.foe.buff.isCounterWait, true),
        ("lineback:1200", Had.OnFoe, f => f.ThrownBack(), 1200),
        ("attackcounter:100%:x0.8", Had.Ground, f => (Blow(f.foe, f.hero), f.hero.computeResult.counterList.Count), (900, 1)),
        ("speedfall:x0.9", Had.Ground, f => Passive(f.foe).speedRate, 0.9f),
        ("gimmickbind:1011", Had.OnFoe, f => f.skill.gimmickList.Single().type, Gimmick.Type.Bind),
        ("gimmickdamage:300:1012", Had.OnFoe, f => f.skill.gimmickList.Single().param1, 300),
        ("gimmickburst:600:1013", Had.OnFoe, f => f.skill.gimmickList.Single().isTrap, true),
        ("gimmickchakraheal:1:1014", Had.OnFoe, f => f.skill.gimmickList.Single().type, Gimmick.Type.ChakraHeal),
        ("gimmickheal:250:1015", Had.OnFoe, f => f.skill.gimmickList.Single().type, Gimmick.Type.Heal),
        ("gimmickbarrier:400:1016", Had.OnFoe, f => f.skill.gimmickList.Single().type, Gimmick.Type.Barrier),
        ("gimmickscapegoat:30%:1017", Had.OnFoe, f => f.skill.gimmickList.Single().param1, 30),
        ("gimmickattrboost:50%:1018", Had.OnFoe, f => f.skill.gimmickList.Single().param1, 50),
        ("gimmickinvalid:1019", Had.OnFoe, f => f.skill.gimmickList.Single().type, Gimmick.Type.Invalid),

        ("_heal:700", Had.OnSelf, f => f.hero.hp, 5700),
        ("_chakraheal:2", Had.OnSelf, f => f.hero.current_chakra, 5),
        ("_turnheal:120:3", Had.OnSelf, f => f.HpAfterTurn(f.hero), 5120),
        ("_alldownreset", Had.OnSelf, f => Blow(f.hero, f.foe), 900), // the hero's attack was lowered before
        ("_atkup:1:2", Had.OnSelf, f => Blow(f.hero, f.foe), 1067), // seven sixths of 1000
        ("_speedup:1:2", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.SpeedUp).getFloat, 1.1f),
        ("_addrelief:2:2", Had.OnSelf, f => Blow(f.foe, f.hero), 800),
        ("_addscapegoat:2:2", Had.OnSelf, f => Blow(f.foe, f.hero) == 900 ? f.hero.passive.scapeGoat : 0, 0.1f),
        ("_addcriticalrise:1:2", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.CriticalRise).getFloat, 1.1f),
        ("_advantageup:5:2", Had.OnSelf, f => Blow(f.hero, f.weak), 2150), // 1000 x 1.5 x 1.5
        ("_barrier:1:2", Had.OnSelf, f => Blow(f.foe, f.hero), 0),
        ("_protect:1:2", Had.OnSelf, f => Blow(f.foe, f.hero), 0),
        ("_slip:100%:2:1&_slipreset", Had.OnSelf, f => f.HpAfterTurn(f.hero), 5000),
        ("_invalidateatk:1", Had.OnSelf, f => Blow(f.foe, f.hero), 0),
        ("_invalidatesklscrt:1", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.InvalidateSklScrt).isActive, true),
        ("attrcounter:3:30%", Had.Inborn, f => f.hero.ability.info.attrCounter[2], 0.3f),
        ("_chakradamage:-2", Had.OnSelf, f => f.hero.current_chakra, 1),
        ("_randomattribute:3", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.ChangeAttribute).isActive, true),
        ("_circlechange:1:2", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.CircleChange).getInt, 1),
        ("_addattrkiller:1:3:3", Had.OnSelf, f => Blow(f.hero, f.foe), 1200),
        ("_addcriticaldamageup:2:3", Had.OnSelf, f => f.hero.buff.GetBuff(BuffType.CriticalDamageUp).getFloat, 1.2f),
        ("_atkup:1:2&_atkupreset", Had.OnSelf, f => f.hero.buff.isBuff(), false),
        ("_barrier:1:2&_barrierreset", Had.OnSelf, f => f.hero.buff.isBuff(), false),
        ("_protect:1:2&_protectreset", Had.OnSelf, f => f.hero.buff.isBuff(), false),
        ("_atkdown:100%:1:2&_atkdownreset", Had.OnSelf, f => f.hero.buff.isDebuff(), false),
        ("_slip:100%:1:2&_slipreset", Had.OnSelf, f => f.hero.buff.isDebuff(), false),
        ("_healbind:100%:2&_healbindreset", Had.OnSelf, f => f.hero.buff.isDebuff(), false),
        ("_bind:100%:2&_bindreset", Had.OnSelf, f => f.hero.buff.isDebuff(), false),
        ("_skillbind:100%:2&_skillbindreset", Had.OnSelf, f => f.hero.buff.isDebuff(), false),
        ("_changebind:100%:2&_changebindreset", Had.OnSelf, f => f.hero.buff.isDebuff(), false),
        ("_chakrabind:100%:2&_chakrabindreset", Had.OnSelf, f => f.hero.buff.isDebuff(), false),
        ("_addresatkdown:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.AtkDown], 0.45f),
        ("_addresslip:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.Slip], 0.45f),
        ("_addreshealbind:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.HealBind], 0.45f),
        ("_addresbind:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.Bind], 0.45f),
        ("_addresskillbind:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.SkillBind], 0.45f),
        ("_addreschangebind:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.ChangeBind], 0.45f),
        ("_addreschakrabind:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.ChakraBind], 0.45f),
        ("_addresspeeddown:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.SpeedDown], 0.45f),
        ("_addresinvertheal:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.InvertHeal], 0.45f),
        ("_addresrestrictattack:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.RestrictAttack], 0.45f),
        ("_addresrestrictarea:9:3", Had.OnSelf, f => Passive(f.hero).resist[(int)BuffType.RestrictArea], 0.45f),

        ("hprise:400", Had.Inborn, f => f.hero.maxHp, 10400),
        ("atkrise:80", Had.Inborn, f => Blow(f.hero, f.foe), 980),
        ("speedrise:x1.5", Had.Inborn, f => f.hero.viewSpd, 150),
        ("status:150%:200%", Had.Partner, f => (f.hero.maxHp, Blow(f.hero, f.foe)), (15000, 1900)),
        ("criticalrise:x99", Had.Inborn, f => Blow(f.hero, f.foe) == 900 && f.foe.computeResult.damage.critical, true),
        ("scapegoat:100%", Had.Inborn, f => Blow(f.foe, f.hero), 0),
        ("relief:20%", Had.Inborn, f => Blow(f.foe, f.hero), 700),
        ("attrrelief:1:20%", Had.Inborn, f => Blow(f.foe, f.hero), 700),
        ("attrrelief:2:20%", Had.Inborn, f => Blow(f.foe, f.hero), 900),
        ("chainatkup:x1.4", Had.Inborn, f => f.Joined(), 600), // 500 x 1.4 - 100
        ("buildup:5%:30%", Had.Inborn, f => f.BlowAfterDefeats(2), 1000),
        ("buildup:5%:30%", Had.Inborn, f => f.BlowAfterDefeats(99), 1200),
        ("atkuphplessthan:50%:30%", Had.Inborn, f => Blow(f.hero, f.foe), 1200),
        ("atkuphplessthan:49%:30%", Had.Inborn, f => Blow(f.hero, f.foe), 900),
        ("startupchakra:1", Had.Inborn, f => f.hero.current_chakra, 4),
        ("nextmapheal:600", Had.Inborn, f => f.NextMap(), 5600),
        ("nextmapdispel", Had.Inborn, f => (f.NextMap(), Blow(f.hero, f.foe)), (5000, 900)),
        ("healboost:150", Had.Inborn, f => f.Use("_heal:700", f.hero).hp, 5850),
        ("turninc:1", Had.Inborn, f => f.Use("_atkup:1:2", f.hero).buff.GetBuff(BuffType.AtkUp).getTurn, 3),
        ("blowinvalid", Had.Inborn, f => (f.IsPushed(f.hero), f.IsPushed(f.friend)), (false, true)),
        ("resbind:100%", Had.Inborn, f => f.Use("_bind:100%:1", f.hero).buff.isBind(), false),
        ("resslip:100%", Had.Inborn, f => f.Use("_slip:100%:1:1", f.hero).buff.GetBuff(BuffType.Slip).isActive, false),
        ("ignoregimmickpoison", Had.Inborn, f => f.hero.ability.info.ignoreGimmick, 1 << (int)Gimmick.Type.Poison),
        ("attackedchakraheal:100%:1", Had.Inborn, f => Blow(f.hero, f.foe) == 900 ? f.hero.computeResult.abilityChakraHeal : 0, 1),
        ("damagedchakraheal:100%:1", Had.Inborn, f => (Blow(f.foe, f.hero), f.hero.computeResult.abilityChakraHeal), (900, 1)),
        ("resatkdown:100%", Had.Inborn, f => f.Use("_atkdown:100%:1:1", f.hero).buff.isDebuff(), false),
        ("reshealbind:100%", Had.Inborn, f => f.Use("_healbind:100%:1", f.hero).buff.isDebuff(), false),
        ("resskillbind:100%", Had.Inborn, f => f.Use("_skillbind:100%:1", f.hero).buff.isDebuff(), false),
        ("reschangebind:100%", Had.Inborn, f => f.Use("_changebind:100%:1", f.hero).buff.isDebuff(), false),
        ("reschakrabind:100%", Had.Inborn, f => f.Use("_chakrabind:100%:1", f.hero).buff.isDebuff(), false),
        ("resspeeddown:100%", Had.Inborn, f => f.Use("_speeddown:100%:1:1", f.hero).buff.isDebuff(), false),
        ("resinvertheal:100%", Had.Inborn, f => f.Use("_invertheal:100%:1:1", f.hero).buff.isDebuff(), false),
        ("resrestrictattack:100%", Had.Inborn, f => f.Use("_restrictattack:100%:1", f.hero).buff.isDebuff(), false),
        ("resrestrictarea:100%", Had.Inborn, f => f.Use("_restrictarea:100%:1:1", f.hero).buff.isDebuff(), false),
        ("atkdownriseup:100%", Had.Inborn, f => f.Use("atkdown:0%:1:1", f.foe).buff.isDebuff(), true),
        ("slipriseup:100%", Had.Inborn, f => f.Use("slip:0%:1:1", f.foe).buff.isDebuff(), true),
        ("healbindriseup:100%", Had.Inborn, f => f.Use("healbind:0%:1", f.foe).buff.isDebuff(), true),
        ("bindriseup:100%", Had.Inborn, f => f.Use("bind:0%:1", f.foe).buff.isDebuff(), true),
        ("skillbindriseup:100%", Had.Inborn, f => f.Use("skillbind:0%:1", f.foe).buff.isDebuff(), true),
        ("probboost:100%", Had.Inborn, f => f.Use("slip:0%:1:1", f.foe).buff.isDebuff(), true),
        ("skillprobboost:100%", Had.Inborn, f => f.Use("slip:0%:1:1", f.foe).buff.isDebuff(), true),
        ("secretprobboost:20%", Had.Inborn, f => Passive(f.hero).secret_probBoost, 0.2f),
        ("skillbindkiller:x1.5", Had.Inborn, f => Blow(f.hero, f.Use("skillbind:100%:1", f.foe)), 1400),
        ("changebindkiller:x1.5", Had.Inborn, f => Blow(f.hero, f.Use("changebind:100%:1", f.foe)), 1400),
        ("debuffkiller:x1.5", Had.Inborn, f => Blow(f.hero, f.Use("slip:100%:1:1", f.foe)), 1400),
        ("typekiller:0:x1.5", Had.Inborn, f => Blow(f.hero, f.foe), 1400), // units without a company
        ("dmgboost:50%", Had.Inborn, f => f.LostTo("attack:x1"), 1400),
        ("skilldmgboost:50%", Had.Inborn, f => f.LostTo("attack:x1"), 1400),
        ("secretdmgboost:60%", Had.Inborn, f => Passive(f.hero).secret_dmgboost, 0.6f),
        ("skillhealboost:150", Had.Inborn, f => f.Use("_heal:700", f.hero).hp, 5850),
        ("secrethealboost:500", Had.Inborn, f => Passive(f.hero).secret_healBoost, 500f),
        ("turnincskill:1", Had.Inborn, f => f.Use("_atkup:1:2", f.hero).buff.GetBuff(BuffType.AtkUp).getTurn, 3),
        ("turnincsecret:1", Had.Inborn, f => Passive(f.hero).secret_turn, 1),
        ("protectsensor", Had.Inborn, f => Blow(f.hero, f.foe), 900), // although the enemy has a Protect effect
        ("scapegoatsensor:40%", Had.Inborn, f => Passive(f.hero).scapeGoatSensor, 0.4f),
        ("attackcountersensor:40%", Had.Inborn, f => Passive(f.hero).attackCounterSensor, 0.4f),
        ("barrierbreak", Had.Inborn, f => f.BlowAgainst(BuffType.Barrier), 900),
        ("barrierpass", Had.Inborn, f => f.BlowAgainst(BuffType.Barrier), 900),
        ("ignorerelief", Had.Inborn, f => f.BlowAgainst(BuffType.Relief), 900),
        ("noattrattack", Had.Inborn, f => Blow(f.Use("_changeattribute:2:3", f.hero), f.foe), 900), // attribute 2 against 1
        ("attrabs:1:50%", Had.Inborn, f => (Blow(f.foe, f.hero), f.hero.computeResult.absDmg.Values.Sum()), (0, 450)),
        ("absorption:10%", Had.Inborn, f => (Blow(f.hero, f.foe), f.hero.computeResult.heal), (900, 90)),
        ("followinvalid", Had.Inborn, f => f.hero.ability.info.follow, false),
        ("ignoregimmick:1:2:3:4:5", Had.Inborn, f => f.hero.ability.info.ignoreGimmick, 31),
        ("ignoregimmickchakradmg", Had.Inborn, f => f.hero.ability.info.ignoreGimmick, 1 << (int)Gimmick.Type.ChakraDmg),
        ("criticaldamageup:x2&criticalrise:x99", Had.Inborn, f => Blow(f.hero, f.foe), 1900),
        ("badconditionatkrise:250", Had.Inborn, f => Blow(f.Use("_slip:100%:1:1", f.hero), f.foe), 1150),
        ("firstatkup:3:3", Had.Inborn, f => f.BlowAtFirst(), 1400),
        ("defeatedbuildup:15%:45%", Had.Inborn, f => f.hero.ability.info.defeatedBuildUp.Single(), (0.15f, 0.45f)),
        ("spduphplessthan:50%:20%", Had.Inborn, f => Blow(f.hero, f.foe) == 900 ? f.hero.getOtherSpeedRate : 0, 1.2f),
        ("chakrarise:1", Had.Inborn, f => f.hero.ability.info.chakraRise, -1),
        ("nextmapchakra:1", Had.Inborn, f => (f.NextMap(), f.hero.current_chakra), (5000, 4)),
        ("startupchakrapvp:1", Had.Inborn, f => f.hero.ability.info.startUpChakra_pvp, 1),
        ("defeateddamage:1500", Had.Inborn, f => f.hero.ability.info.defeatedDamage, 1500),
        ("defeatedheal:800&defeatedfrontheal:400", Had.Inborn, f => (f.hero.ability.info.defeatedHeal, f.hero.ability.info.defeatedFrontHeal), (800, 400)),
        ("changeconsumeskill:30%:0", Had.Inborn, f => (f.hero.ability.info.consumeSkill, f.hero.ability.info.consumeSCount), (0.3f, 0)),
        ("changeconsumesecret:30%:2", Had.Inborn, f => (f.hero.ability.info.consumeSecret, f.hero.ability.info.consumeSSCount), (0.3f, 2)),
        ("changetargetskill:3&changetargetsecret:2", Had.Inborn,
            f => (f.hero.ability.info.changeTargetSkill, f.hero.ability.info.changeTargetSecret), (3, 2)),

        ("chaincritical:x99", Had.Partner, f => f.Joined() == 400 && f.foe.computeResult.chainDamage[f.hero].critical, true),
        ("chainheal:120", Had.Partner, f => (f.Joined(), f.hero.computeResult.heal), (400, 120)),
        ("chainchakraheal:1", Had.Partner, f => (f.Joined(), f.hero.computeResult.chakra), (400, 1)),
        ("chainabsorption:20%", Had.Partner, f => (f.Joined(), f.hero.computeResult.heal), (400, 80)),
        ("chainnoattrattack", Had.Partner, f => f.Use("_changeattribute:2:3", f.hero) == f.hero ? f.Joined() : 0, 400), // attribute 2 against 1
        ("chainatkdown:100%:1:2", Had.Partner, f => (f.Joined(), f.foe.buff.GetBuff(BuffType.AtkDown).isActive), (400, true)),
        ("chainslip:100%:1:3", Had.Partner, f => (f.Joined(), f.foe.buff.GetBuff(BuffType.Slip).isActive), (400, true)),
        ("chainhealbind:100%:2", Had.Partner, f => (f.Joined(), f.foe.buff.GetBuff(BuffType.HealBind).isActive), (400, true)),
        ("chainbind:100%:1", Had.Partner, f => (f.Joined(), f.foe.buff.GetBuff(BuffType.Bind).isActive), (400, true)),
        ("chainskillbind:100%:1", Had.Partner, f => (f.Joined(), f.foe.buff.GetBuff(BuffType.SkillBind).isActive), (400, true)),
        ("chainchangebind:100%:2", Had.Partner, f => (f.Joined(), f.foe.buff.GetBuff(BuffType.ChangeBind).isActive), (400, true)),
        ("chainchakrabind:100%:2", Had.Partner, f => (f.Joined(), f.foe.buff.GetBuff(BuffType.ChakraBind).isActive), (400, true)),
        ("_chainatkupbuff:3:3", Had.Partner, f => f.hero.attackInfo.compute is var own && f.JoinedFor(own) ? Blow(f.hero, f.foe) : 0, 1400),
    ];

    public static IEnumerable<object[]> Rows => Cases.Select((row, number) => new object[] { row.text, number });

    private readonly CharacterUnitCompute skill = new();
    private CharacterUnit hero, foe, friend, weak;

    public override void Dispose()
    {
        (GameUtility.AttrTwice, store.abilitySkills, store.buddySkills) = (1, new(), new());
        base.Dispose();
    }

    private static Unit Master(uint id, int attribute) => new()
    {
        id = id, attr = attribute, circleNormalId = 1, skillId = 5, chakuraMax = 3, start_chakura = 3, chainRate = 50,
        paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(10000, 10000, 0), atk = new(1000, 1000, 0), def = new(100, 100, 0),
            l_spe = new(100, 100, 0) }],
    };

    private void Meet(string text, Source way)
    {
        GameUtility.AttrTwice = 1.5f;
        ResourceManager.instance.circleDatas = new() { [1] = new() { id = 1, width = 200, param = 360, blowProbability = 101, blowScalar = 60 } };
        store.units = new() { [Hero] = Master(Hero, 1), [Foe] = Master(Foe, 1), [Friend] = Master(Friend, 1), [Weak] = Master(Weak, 2) };
        store.skills = new() { [5] = new() { id = 5, type = (int)Skill.TargetType.EnemyAll, circleId = 1, script = "attack:x2" } };
        var lasting = new OrderedDictionary<uint, PassiveSkill> { [1] = new() { id = 1, circleId = 1, script = text } };
        if (way == Had.Inborn) (store.abilitySkills, store.units[Hero].abilityID) = (new() { [1] = new() { id = 1, script = text } }, [1]);
        if (way == Had.Partner) (store.buddySkills, store.units[Friend].buddySkillId) = (lasting, 1);
        if (way == Had.Ground) (store.fieldSkills, store.units[Hero].fieldSkillId) = (lasting, 1);
        (hero, friend) = (Put<CharacterUnit>(Hero, 0, 0), Put<CharacterUnit>(Friend, 40, 0));
        (foe, weak) = (Put<CharacterEnemy>(Foe, 0, 40), Put<CharacterEnemy>(Weak, 40, 40));
        hero.hp = 5000;
        hero.UpdateAlive();
        if (way == Had.Partner) hero.SetBuddyBuff(friend, false);
        if (text == "allupreset") foe.buff.GetBuff(BuffType.AtkUp).Add(3, 3);
        if (text is "_alldownreset" or "nextmapdispel") hero.buff.GetBuff(BuffType.AtkDown).Add(3, 3);
        if (text.StartsWith("protectsensor")) foe.buff.GetBuff(BuffType.Protect).Add(1, 3);
        if (way == Had.OnFoe) Use(text, foe);
        if (way == Had.OnSelf) Use(text, hero);
    }

    private CharacterUnit Use(string text, CharacterUnit on)
    {
        Prepare(hero, on);
        skill.SetOwner(hero);
        skill.SetSkill(new() { id = 1, script = text, turn = 3 }, UseAttackType.Skill);
        skill.DamageComputes(on == hero ? [foe] : [on], null, false, null, Vector2.zero);
        Lost = on.computeResult.totalDamage;
        skill.ComputeCommit();
        return on;
    }

    private int Lost { get; set; }

    private (int lost, bool isWeaker) StruckBy(BuffType type) => (Lost, foe.buff.GetBuff(type).isActive);

    /// <summary>Checks the result before it is applied, since that performs the swap.</summary>
    private bool MustSwap()
    {
        Prepare(hero, foe);
        skill.DamageComputes([foe], null, false, null, Vector2.zero);
        return foe.computeResult.forcedChangeBuddy.flag;
    }

    private int LostTo(string text)
    {
        Use(text, foe);
        return Lost;
    }

    private static PassiveStatus Passive(CharacterUnit unit)
    {
        Prepare(unit);
        return unit.passive;
    }

    private int BlowAgainst(BuffType guard)
    {
        foe.buff.GetBuff(guard).Add(1, 3);
        return Blow(hero, foe);
    }

    private int BlowAtFirst()
    {
        hero.StartUpBuff();
        return Blow(hero, foe);
    }

    private bool JoinedFor(CharacterUnitCompute own)
    {
        Prepare(hero);
        return own.ChainSelfCalculate();
    }

    /// <summary>Only units of the league have a position on the track.</summary>
    private int ThrownBack() => Use("lineback:1200", Put<CharacterHost>(Foe, 0, 40)).lineBack;

    private static void Prepare(params CharacterUnit[] units)
    {
        foreach (var unit in units)
        {
            unit.computeResult.Reset();
            unit.CheckConditionedBuff();
            for (int update = 0; update < 2; update++) unit.UpdatePassiveStatus(); // the second update must not add the effects again
        }
    }

    private static int Blow(CharacterUnit from, CharacterUnit to)
    {
        Prepare(from, to);
        from.attackInfo.compute.DamageComputes([to], null, false, null, Vector2.zero);
        return to.computeResult.totalDamage;
    }

    private int BlowAfterDefeats(int count)
    {
        while (count-- > 0) hero.KillUp();
        return Blow(hero, foe);
    }

    private int Joined()
    {
        Prepare(hero, foe);
        hero.attackInfo.compute.ChainDamage(foe);
        return foe.computeResult.totalDamage;
    }

    private bool IsPushed(CharacterUnit unit)
    {
        Prepare(foe, unit);
        foe.attackInfo.compute.DamageComputes([unit], null, false, foe.attackInfo.circle, Vector2.zero);
        return unit.computeResult.isPush;
    }

    private static int HpAfter(CharacterUnit unit, Action happens)
    {
        happens();
        return unit.hp;
    }

    private int HpAfterTurn(CharacterUnit unit) => HpAfter(unit, unit.TurnUpdate);

    private int NextMap() => HpAfter(hero, hero.NextFloorAbility);

    private UseAttackType ChosenByItself()
    {
        hero.GetAutoActionInfo(AutoType.Skill);
        return hero.attackType;
    }

    [Theory]
    [MemberData(nameof(Rows))]
    public void EachKeywordTakesEffect(string text, int number)
    {
        Meet(text, Cases[number].way);
        if (Cases[number].way == Had.OnFoe) Assert.Equal(Lost > 0, skill.isChainBase()); // allies only join attacks that do damage
        Assert.Equal(Cases[number].expected, Cases[number].seen(this));
    }

    [Fact]
    public void ContentUsesNoUntestedKeywords()
    {
        BareBattle.LoadTables();
        var scripts = store.skills.Values.Select(skill => skill.script)
            .Concat(new[] { store.buddySkills, store.fieldSkills }.SelectMany(kind => kind.Values).Select(skill => skill.script))
            .Concat(store.abilitySkills.Values.Select(skill => skill.script))
            .Concat(store.connectSkillDataList.Select(skill => skill.script)).ToList();
        Assert.True(scripts.Count > 50);
        var shown = Cases.SelectMany(row => new Param(row.text)).Select(effect => effect.type).ToHashSet();
        Assert.Empty(scripts.SelectMany(script => new Param(script)).Select(effect => effect.type).Distinct().Except(shown));
    }
}

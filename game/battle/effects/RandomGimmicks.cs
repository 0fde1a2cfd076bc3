using static GameUtility;

namespace Gimmick;

/// <summary>
/// A field effect that turns into another one every few turns. The first one changes the speed, so it only occurs in the league, where speed matters.
/// </summary>
public abstract class RandomGimmick(GimmickKind kind, int effects) : StatusSupport(kind, Pace.Turn)
{
    private int change;

    /// <summary>The index of the current effect.</summary>
    protected int drawn { get; private set; }
    protected abstract int changeLimit { get; }
    protected Data data => status.data;
    /// <summary>The icon and the text of the current effect.</summary>
    protected abstract (string icon, string text) effect { get; }
    protected override string detail => label.Fill(effect.text);
    public override string icon => effect.icon;

    protected override void InitStatus() => RandomUpdate();

    public override void TurnUpdate(GameManager.BuddyUnit buddy, bool use, bool isTurnChange)
    {
        if (isTurnChange && ++change >= changeLimit) RandomUpdate();
        base.TurnUpdate(buddy, use, isTurnChange);
    }

    private void RandomUpdate()
    {
        var battle = GameManager.instance;
        drawn = battle.RandomRange(battle.battleMode == GameConfig.BattleMode.League ? 0 : 1, effects);
        change = 0;
    }
}

public class Gimmick_RandomBuff(GimmickKind kind) : RandomGimmick(kind, (int)BuffType.MAX)
{
    public enum BuffType { SpdUp, AtkUp, ChakraHeal, ResetDebuff, MAX }

    private BuffType buffType => (BuffType)drawn;
    protected override int changeLimit => ExternalData.instance.playerParamInfo.rndBuffChangeTurn;
    protected override bool isPreviewed => buffType != BuffType.ChakraHeal;

    protected override (string icon, string text) effect => buffType switch
    {
        BuffType.SpdUp => ("06_Icon_agility_up", TextToGimmickFormatPercent(SpeedUpLabel, data.param2)),
        BuffType.AtkUp => ("06_Icon_up", TextToGimmickFormatPercent(AtkUpLabel, data.param1)),
        BuffType.ChakraHeal => ("06_Icon_energy", TextToGimmickFormat(GimmickLabel_ChakraHeal, data.param3)),
        _ => ("06_Icon_cure", GimmickLabel_ResetDebuff),
    };

    protected override void SetValue(CharacterUnit unit, GameManager.BuddyUnit buddy)
    {
        if (buffType == BuffType.ChakraHeal && Gimmick_ChakraHeal.IsDue(unit, buddy)) unit.gRes.chakra += data.param3;
        base.SetValue(unit, buddy);
    }

    protected override void Write(GimmickResult result)
    {
        switch (buffType)
        {
            case BuffType.SpdUp: result.spdUpRate = data.param2; break;
            case BuffType.AtkUp: result.atkUpRate = data.param1; break;
            case BuffType.ResetDebuff: result.resetDebuff = true; break;
        }
    }
}

public class Gimmick_RandomDebuff(GimmickKind kind) : RandomGimmick(kind, (int)DebuffType.MAX)
{
    public enum DebuffType { SpdDown, SlipDamage, ChangeBind, ChakraBind, AtkDown, SkillBind, HealBind, MAX }

    private DebuffType debuffType => (DebuffType)drawn;
    protected override int changeLimit => ExternalData.instance.playerParamInfo.rndDebuffChangeTurn;

    protected override (string icon, string text) effect => debuffType switch
    {
        DebuffType.SpdDown => ("06_Icon_agility_down", TextToGimmickFormatPercent(SpeedDownLabel, -data.param2)),
        DebuffType.SlipDamage => ("06_Icon_damage", TextToGimmickFormatPercent(SlipLabel, data.param3)),
        DebuffType.ChangeBind => ("06_Icon_koutaihunou", ChangeBindLabel),
        DebuffType.ChakraBind => ("06_Icon_tyakurahunou", ChakraBindLabel),
        DebuffType.AtkDown => ("06_Icon_down", TextToGimmickFormatPercent(AtkDownLabel, -data.param1)),
        DebuffType.SkillBind => ("06_Icon_ninjutsuhunou", SkillBindLabel),
        _ => ("06_Icon_kaihukuhunou", HealBindLabel),
    };

    protected override void Write(GimmickResult result)
    {
        switch (debuffType)
        {
            case DebuffType.SpdDown: result.spdDownRate = data.param2; break;
            case DebuffType.SlipDamage: result.slip = data.param3; break;
            case DebuffType.ChangeBind: result.changeBind = true; break;
            case DebuffType.ChakraBind: result.chakraBind = true; break;
            case DebuffType.AtkDown: result.atkDownRate = data.param1; break;
            case DebuffType.SkillBind: result.skillBind = true; break;
            case DebuffType.HealBind: result.healBind = true; break;
        }
    }
}

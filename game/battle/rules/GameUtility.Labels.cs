using BattleCompute;
using Gimmick;

/// <summary>The texts of a battle, in the player's language.</summary>
public static partial class GameUtility
{
    // ---- effects on units ----------------------------------------------------------------------------------------------

    public static string AtkUpLabel => BuffKind.Of(BuffType.AtkUp).label;
    public static string ProtectLabel => BuffKind.Of(BuffType.Protect).label;
    public static string BarrierLabel => BuffKind.Of(BuffType.Barrier).label;
    public static string AtkDownLabel => BuffKind.Of(BuffType.AtkDown).label;
    public static string SlipLabel => BuffKind.Of(BuffType.Slip).label;
    public static string HealBindLabel => BuffKind.Of(BuffType.HealBind).label;
    public static string SkillBindLabel => BuffKind.Of(BuffType.SkillBind).label;
    public static string ChangeBindLabel => BuffKind.Of(BuffType.ChangeBind).label;
    public static string ChakraBindLabel => BuffKind.Of(BuffType.ChakraBind).label;
    public static string SpeedUpLabel => BuffKind.Of(BuffType.SpeedUp).label;
    public static string SpeedDownLabel => BuffKind.Of(BuffType.SpeedDown).label;

    // ---- events --------------------------------------------------------------------------------------------------------

    public static string IneffLabel => Text("system_546");
    public static string LineBackLabel => Text("system_872");

    public static string NobodyLabel => Text("battle_nobody");

    // ---- help ----------------------------------------------------------------------------------------------------------

    public static string HelpBind => Text("system_416");
    public static string HelpSkillLack => Text("system_602");
    public static string HelpSecretLack => Text("battle_secret_lack");
    public static string HelpSkillBind => Text("system_417");
    public static string HelpChangeBind => Text("system_418");
    public static string HelpSingleTarget => Text("system_543");
    public static string HelpForFriends => Text("battle_friends");
    public static string HelpMultiPlayer => Text("system_544");
    public static string HelpOthersTurn => Text("battle_others_turn");
    public static string HelpPouches => Text("battle_pouches");
    public static string HelpConnectWait => Text("system_545");
    public static string HelpSilence => Text("battle_silence");
    public static string HelpHostDecides => Text("battle_host_decides");
    public static string HelpTooNear => Text("battle_too_near");
    public static string HelpBlocked => Text("battle_blocked");
    public static string HelpNobodyCan => Text("battle_nobody_can");
    public static string HelpNoWayOut => Text("battle_no_way_out");
    public static string HelpNextTap => Text("system_271");
    public static string HelpExCounter => Text("system_678");
    public static string HelpBindOperator => Text("system_1039");
    public static string HelpRestrictAttack => Text("common_name_833");

    // ---- what enemies aim at -------------------------------------------------------------------------------------------

    public static string AIName12 => Text("common_name_126");

    /// <summary>Returns the heading of an enemy's countdown.</summary>
    public static string GetAIName(AIPattern.AITurnType.Type type) => type switch
    {
        AIPattern.AITurnType.Type.Secret => AIName12,
        _ => Text($"ai_name_{(int)type}"),
    };

    // ---- field effects -------------------------------------------------------------------------------------------------

    public static string GimmickLabel_Invalid => GimmickKind.Of(Gimmick.Type.Invalid).label;
    public static string GimmickLabel_ChakraHeal => GimmickKind.Of(Gimmick.Type.ChakraHeal).label;
    public static string GimmickLabel_ResetDebuff => GimmickKind.Of(Gimmick.Type.ResetDebuff).label;

    // ---- pushes --------------------------------------------------------------------------------------------------------

    public static string BlowProbLabel => Text("system_761");
    public static string FollowLabel => Text("system_764");
    public static string BlowInvalidLabel => Text("system_768");
    public static string FollowInvalidLabel => Text("system_769");

    private static readonly string[] AttrLabels =
        ["common_name_96", "common_name_97", "common_name_98", "common_name_99", "common_name_100"];

    /// <summary>The name of an attribute from 1 to 5.</summary>
    public static string GetAttributeLabel(int attribute) =>
        attribute >= 1 && attribute <= AttrLabels.Length ? Text(AttrLabels[attribute - 1]) : "";

    private static string Text(string langId) => ExternalData.instance.GetLanguageData(langId);
}

[Offered]
public static partial class GameUtility
{
    public static string DisconnectUser => Text("system_559");
    public static string BindLabel => BuffKind.Of(BuffType.Bind).label;
    public static string ScapeGoatLabel => BuffKind.Of(BuffType.ScapeGoat).label;
    public static string CircleChangeLabel => BuffKind.Of(BuffType.CircleChange).label;
    public static string ResAtkDownLabel => BuffKind.Of(BuffType.ResAtkDown).label;
    public static string ResSlipLabel => BuffKind.Of(BuffType.ResSlip).label;
    public static string ResHealBindLabel => BuffKind.Of(BuffType.ResHealBind).label;
    public static string ResBindLabel => BuffKind.Of(BuffType.ResBind).label;
    public static string ResSkillBindLabel => BuffKind.Of(BuffType.ResSkillBind).label;
    public static string ResChangeBindLabel => BuffKind.Of(BuffType.ResChangeBind).label;
    public static string ResChakraBindLabel => BuffKind.Of(BuffType.ResChakraBind).label;
    public static string ResSpeedDownLabel => BuffKind.Of(BuffType.ResSpeedDown).label;
    public static string TurnHealLabel => BuffKind.Of(BuffType.TurnHeal).label;
    public static string InvalidateAtkLabel => BuffKind.Of(BuffType.InvalidateAtk).label;
    public static string InvalidateSklScrtLabel => BuffKind.Of(BuffType.InvalidateSklScrt).label;
    public static string ReliefLabel => BuffKind.Of(BuffType.Relief).label;
    public static string AdvantageUpLabel => BuffKind.Of(BuffType.AdvantageUp).label;
    public static string DisadvantageUpLabel => BuffKind.Of(BuffType.DisadvantageUp).label;
    public static string AttrKiller1Label => BuffKind.Of(BuffType.AttrKiller1).label;
    public static string AttrKiller2Label => BuffKind.Of(BuffType.AttrKiller2).label;
    public static string AttrKiller3Label => BuffKind.Of(BuffType.AttrKiller3).label;
    public static string AttrKiller4Label => BuffKind.Of(BuffType.AttrKiller4).label;
    public static string AttrKiller5Label => BuffKind.Of(BuffType.AttrKiller5).label;
    public static string ChangeAttributeLabel => BuffKind.Of(BuffType.ChangeAttribute).label;
    public static string InvertHealLabel => BuffKind.Of(BuffType.InvertHeal).label;
    public static string ResInvertHealLabel => BuffKind.Of(BuffType.ResInvertHeal).label;
    public static string RestrictAttackLabel => BuffKind.Of(BuffType.RestrictAttack).label;
    public static string ResRestrictAttackLabel => BuffKind.Of(BuffType.ResRestrictAttack).label;
    public static string RestrictAreaLabel => BuffKind.Of(BuffType.RestrictArea).label;
    public static string ResRestrictAreaLabel => BuffKind.Of(BuffType.ResRestrictArea).label;
    public static string CriticalRiseLabel => BuffKind.Of(BuffType.CriticalRise).label;
    public static string CriticalDamageLabel => BuffKind.Of(BuffType.CriticalDamageUp).label;

    public static string GimmickLabel_Poison => GimmickKind.Of(Gimmick.Type.Poison).label;
    public static string GimmickLabel_ChakraDmg => GimmickKind.Of(Gimmick.Type.ChakraDmg).label;
    public static string GimmickLabel_ChangeBind => GimmickKind.Of(Gimmick.Type.ChangeBind).label;
    public static string GimmickLabel_Bind => GimmickKind.Of(Gimmick.Type.Bind).label;
    public static string GimmickLabel_Damage => GimmickKind.Of(Gimmick.Type.Damage).label;
    public static string GimmickLabel_Heal => GimmickKind.Of(Gimmick.Type.Heal).label;
    public static string GimmickLabel_AttrBoost => GimmickKind.Of(Gimmick.Type.AttrBoost).label;
    public static string GimmickLabel_Barrier => GimmickKind.Of(Gimmick.Type.Barrier).label;
    public static string GimmickLabel_ScapeGoat => GimmickKind.Of(Gimmick.Type.ScapeGoat).label;
    public static string GimmickLabel_RandomBuff => GimmickKind.Of(Gimmick.Type.RandomBuff).label;
    public static string GimmickLabel_RandomDeBuff => GimmickKind.Of(Gimmick.Type.RandomDebuff).label;

    public static string AIName1 => Text("ai_name_1");
    public static string AIName2 => Text("ai_name_2");
    public static string AIName3 => Text("ai_name_3");
    public static string AIName4 => Text("ai_name_4");
    public static string AIName5 => Text("ai_name_5");
    public static string AIName6 => Text("ai_name_6");
    public static string AIName7 => Text("ai_name_7");
    public static string AIName8 => Text("ai_name_8");
    public static string AIName9 => Text("ai_name_9");
    public static string AIName10 => Text("ai_name_10");
    public static string AIName11 => Text("ai_name_11");
}

/// <summary>The words of a battle, in the player's language.</summary>
public static partial class GameUtility
{
    // ---- effects on units ----------------------------------------------------------------------------------------------

    public static string AtkUpLabel => Text("common_name_406");
    public static string ProtectLabel => Text("common_name_407");
    public static string BarrierLabel => Text("common_name_408");
    public static string ScapeGoatLabel => Text("ability_name_8");
    public static string CircleChangeLabel => Text("ability_name_97");
    public static string ResAtkDownLabel => Text("ability_name_30");
    public static string ResSlipLabel => Text("ability_name_31");
    public static string ResHealBindLabel => Text("ability_name_32");
    public static string ResBindLabel => Text("ability_name_33");
    public static string ResSkillBindLabel => Text("ability_name_34");
    public static string ResChangeBindLabel => Text("ability_name_35");
    public static string ResChakraBindLabel => Text("ability_name_36");
    public static string ResSpeedDownLabel => Text("ability_name_144");
    public static string AtkDownLabel => Text("common_name_409");
    public static string SlipLabel => Text("common_name_410");
    public static string HealBindLabel => Text("common_name_411");
    public static string BindLabel => Text("common_name_412");
    public static string SkillBindLabel => Text("common_name_413");
    public static string ChangeBindLabel => Text("common_name_414");
    public static string ChakraBindLabel => Text("common_name_415");
    public static string SpeedUpLabel => Text("common_name_742");
    public static string SpeedDownLabel => Text("common_name_743");
    public static string TurnHealLabel => Text("system_871");
    public static string InvalidateAtkLabel => Text("system_883");
    public static string InvalidateSklScrtLabel => Text("system_884");
    public static string ReliefLabel => Text("system_882");
    public static string AdvantageUpLabel => Text("common_name_805");
    public static string DisadvantageUpLabel => Text("common_name_806");
    public static string AttrKiller1Label => Text("ability_name_126");
    public static string AttrKiller2Label => Text("ability_name_127");
    public static string AttrKiller3Label => Text("ability_name_128");
    public static string AttrKiller4Label => Text("ability_name_129");
    public static string AttrKiller5Label => Text("ability_name_130");
    public static string ChangeAttributeLabel => Text("common_name_807");
    public static string InvertHealLabel => Text("common_name_829");
    public static string ResInvertHealLabel => Text("common_name_830");
    public static string RestrictAttackLabel => Text("common_name_831");
    public static string ResRestrictAttackLabel => Text("common_name_832");
    public static string RestrictAreaLabel => Text("common_name_834");
    public static string ResRestrictAreaLabel => Text("common_name_835");
    public static string CriticalRiseLabel => Text("ability_name_2");
    public static string CriticalDamageLabel => Text("common_name_828");

    // ---- what happens --------------------------------------------------------------------------------------------------

    public static string IneffLabel => Text("system_546");
    public static string LineBackLabel => Text("system_872");

    // ---- help ----------------------------------------------------------------------------------------------------------

    public static string HelpBind => Text("system_416");
    public static string HelpSkillLack => Text("system_602");
    public static string HelpSkillBind => Text("system_417");
    public static string HelpChangeBind => Text("system_418");
    public static string HelpSingleTarget => Text("system_543");
    public static string HelpMultiPlayer => Text("system_544");
    public static string HelpConnectWait => Text("system_545");
    public static string HelpNextTap => Text("system_271");
    public static string HelpExCounter => Text("system_678");
    public static string HelpBindOperator => Text("system_1039");
    public static string HelpRestrictAttack => Text("common_name_833");
    public static string DisconnectUser => Text("system_559");

    // ---- what enemies aim at -------------------------------------------------------------------------------------------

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
    public static string AIName12 => Text("common_name_126");

    /// <summary>How an enemy's countdown is headed.</summary>
    public static string GetAIName(AIPattern.AITurnType.Type type) => type switch
    {
        AIPattern.AITurnType.Type.Secret => AIName12,
        _ => Text($"ai_name_{(int)type}"),
    };

    // ---- field effects -------------------------------------------------------------------------------------------------

    public static string GimmickLabel_Poison => Text("system_688");
    public static string GimmickLabel_ChakraDmg => Text("system_689");
    public static string GimmickLabel_ChangeBind => ChangeBindLabel;
    public static string GimmickLabel_Bind => BindLabel;
    public static string GimmickLabel_Damage => Text("system_690");
    public static string GimmickLabel_Heal => AIName2;
    public static string GimmickLabel_AttrBoost => Text("system_691");
    public static string GimmickLabel_Invalid => Text("system_692");
    public static string GimmickLabel_Barrier => BarrierLabel;
    public static string GimmickLabel_ScapeGoat => Text("system_693");
    public static string GimmickLabel_ChakraHeal => Text("system_718");
    public static string GimmickLabel_ResetDebuff => Text("system_1019");
    public static string GimmickLabel_RandomBuff => Text("system_1031");
    public static string GimmickLabel_RandomDeBuff => Text("system_1032");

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

/// <summary>Whether a stage is played alone, together, or both.</summary>
public static class StageEnum
{
    [Flags]
    public enum Condition : uint { Solo = 1, Multi = 2, MissionSelect = 3, Default = 3 }

    public enum ConditionType { Init = 0, Solo = 0, Multi, Max }

    public static readonly string[] SPRITE_NAME_CONDITION = ["mission_constraint_solo", "mission_constraint_multi"];
    public static readonly string[] LANG_ID_CONDITION = ["system_639", "system_640"];

    public static uint ConvertCondition(ConditionType type) => 1u << (int)type;

    public static bool IsCondition(uint condition, uint mask, uint expected) => (condition & mask) == expected;

    public static bool IsCondition(StageData stage, uint mask, uint expected) => IsCondition(stage.condition, mask, expected);

    public static bool IsAnyCondition(uint condition, uint mask) => (condition & mask) > 0;

    public static bool IsAnyCondition(StageData stage, uint mask) => IsAnyCondition(stage.condition, mask);

    public static bool CheckEnable(StageData stage, uint mask) => IsAnyCondition(stage, mask);

    public static bool IsValidAllPlayMode(StageData stage) => IsPlayMode(stage, Condition.MissionSelect);

    public static bool IsOnlySolo(StageData stage) => IsPlayMode(stage, Condition.Solo);

    public static bool IsOnlyMulti(StageData stage) => IsPlayMode(stage, Condition.Multi);

    public static void SetCondition(StageData stage, uint mask, bool on) =>
        stage.condition = on ? stage.condition | mask : stage.condition & ~mask;

    /// <summary>Returns the icon for a stage that can only be played in one way. Otherwise empty.</summary>
    public static string GetPlayModeSpriteName(StageData stage) => ForOnlyMode(stage, SPRITE_NAME_CONDITION);

    public static string GetPlayModeWarningLangID(StageData stage) => ForOnlyMode(stage, LANG_ID_CONDITION);

    private static bool IsPlayMode(StageData stage, Condition mode) => IsCondition(stage, (uint)Condition.MissionSelect, (uint)mode);

    private static string ForOnlyMode(StageData stage, string[] names) => IsOnlySolo(stage) ? names[0] : IsOnlyMulti(stage) ? names[1] : "";
}

using Net;

public partial class ExternalData
{
    /// <summary>A unit before and after it was trained.</summary>
    public partial class MixResultData
    {
        public CharaData oldCharaData { get; private set; } = new();
        public CharaData newCharaData { get; private set; } = new();

        public void SetCharaData(CharaData before, CharaData after) => (oldCharaData, newCharaData) = (before, after);

        /// <summary>Uses the latest state as the start of the next comparison.</summary>
        public void UpdateStatusData() => oldCharaData = new CharaData(newCharaData);

        public bool GetMaxLuckAchievement() => oldCharaData.luck != newCharaData.luck && newCharaData.luck >= GameConfig.cLuckMaxValue;
    }

    [Offered]
    public partial class MixResultData
    {
        public uint GetAbilityDiff() => Rise(oldCharaData.ability_count, newCharaData.ability_count);
        public uint GetLevelDiff() => Rise(oldCharaData.chara_level, newCharaData.chara_level);
        public uint GetLuckDiff() => Rise(oldCharaData.luck, newCharaData.luck);

        private static uint Rise(uint before, uint after) => after > before ? after - before : 0;
    }
}

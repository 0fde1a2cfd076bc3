using Net;

public partial class ExternalData
{
    /// <summary>An open task: its period from the server, and its row in the table, if there is one.</summary>
    public partial class AchievementMasterOpenData(AchievementOpenData openData, DadododAchievementsData settingData)
    {
        private const string NoPicture = "0";

        public int id => settingData?.id ?? 0;
        public int openId => settingData?.openId ?? 0;
        public int category => settingData?.category ?? 0;
        public uint achievementOpenId => openData?.achievement_open_id ?? 0;
        public int sortNo => (int)(openData?.sort_no ?? 0);
        public DateTime opDate => openData?.op_date ?? default;
        public DateTime edDate => openData?.ed_date ?? default;
        public bool isOverRank => settingData?.isOverRank == true;
        public bool isSettingData => settingData?.enabled > 0;
        public bool isRelease => TimeUtility.IsOpenDateTime(opDate, edDate);
        public DadododAchievementsData getSettingData => settingData;
        public string getPanelMissionAllClearRewardItemAssetName => Picture(settingData?.allClearRewardImageName);
        public string getPanelMissionBannerAssetName => Picture(settingData?.bannerId);

        public uint GetPanelMissionAllClearRewardCharaId(int index) => settingData?.GetPanelMissionAllClearRewardCharaId(index) ?? 0;

        private static string Picture(string name) => name is null or NoPicture ? "" : name;
    }
}

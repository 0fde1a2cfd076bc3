public partial class PlayerParamInfo
{
    /// <summary>The settings of the list filters before the player changes them.</summary>
    public class FilterMask
    {
        public List<bool> rares = [.. Enumerable.Repeat(true, 10)], types = [.. Enumerable.Repeat(true, 13)];
        /// <summary>When this number changes, the filters of certain unit types are switched on again.</summary>
        public uint unitTypeFilterVersion = 1;
    }

    public class PanelMission
    {
        public List<int> allClearBonusAchievementIdList = [6000, 6010, 6020, 6030, 6040, 6050, 6060, 6070, 6080, 6090, 11000];
    }

    /// <summary>Templates of description windows: the next form's icon, the text, the labels of the buttons and the callback.</summary>
    public class Description
    {
        public string evolveCheckNormal = EvolveCheck(700), evolveCheckRare7 = EvolveCheck(780);

        private static string EvolveCheck(int height) =>
            $"[(STYLE)Alignment=Center,FontSize=24,Height={height},WindowType=2,RemoveIndention=false,CloseButtonColor=1]\n" +
            "[(SPACE)30]\n[(NEXTEVOLVEICON){0}]\n{1}\n[(YESORNOBUTTON)<{3},green,Link=close>,<{2},orange,Link=callback={4}>]";
    }
}

using static GameConfig;
using static StageInfo;
using static TCharaStageListItem;
using static GashaTCharaListItem;

/// <summary>The categories of stages in lists of bonus units, and the orders of these lists.</summary>
public partial class ExternalData
{
    public partial class TokkouStageInChara
    {
        private SubCategory subCategory => (SubCategory)(instance.GetStageData(stageCategory, tokkouStageData.id)?.subCategory ?? 0);

        public TokkouStageCategory GetTokkouStageCategory() => stageCategory switch
        {
            StageCategory.Story => TokkouStageCategory.StoryNormal,
            StageCategory.StoryHard => TokkouStageCategory.StoryHard,
            StageCategory.SideStory => TokkouStageCategory.SideStoryNormal,
            StageCategory.SideStoryHard => TokkouStageCategory.SideStoryHard,
            StageCategory.SRoad => TokkouStageCategory.SRoad,
            StageCategory.Arena => TokkouStageCategory.Arena,
            StageCategory.RTPvPChamp => TokkouStageCategory.RTPvPChamp,
            StageCategory.Trial => subCategory switch
            {
                SubCategory.ExLimit => TokkouStageCategory.Trial,
                SubCategory.LimitedTimes => TokkouStageCategory.LimitedTimes,
                _ => TokkouStageCategory.None,
            },
            StageCategory.Event => subCategory switch
            {
                SubCategory.Growth => TokkouStageCategory.Growth,
                SubCategory.Awake => TokkouStageCategory.Awake,
                SubCategory.GetCoin => TokkouStageCategory.GetCoin,
                SubCategory.Boos => TokkouStageCategory.Boos,
                SubCategory.Event => TokkouStageCategory.Event,
                SubCategory.Extras => TokkouStageCategory.Extras,
                SubCategory.LimitedTimes => TokkouStageCategory.LimitedTimes,
                _ => TokkouStageCategory.None,
            },
            _ => TokkouStageCategory.None,
        };

        /// <summary>On a draw's page, a single stage of a story has another category than all its stages.</summary>
        public GashaTokkouStageCategory GetGashaTokkouStageCategory()
        {
            bool isAll = tokkouStageData.IsSelectAllStage();
            return GetTokkouStageCategory() switch
            {
                TokkouStageCategory.StoryNormal => isAll ? GashaTokkouStageCategory.StoryNormalAll : GashaTokkouStageCategory.StoryNormal,
                TokkouStageCategory.StoryHard => isAll ? GashaTokkouStageCategory.StoryHardAll : GashaTokkouStageCategory.StoryHard,
                TokkouStageCategory.SideStoryNormal => isAll ? GashaTokkouStageCategory.SideStoryNormalAll : GashaTokkouStageCategory.SideStoryNormal,
                TokkouStageCategory.SideStoryHard => isAll ? GashaTokkouStageCategory.SideStoryHardAll : GashaTokkouStageCategory.SideStoryHard,
                TokkouStageCategory.Extras => GashaTokkouStageCategory.Extras,
                TokkouStageCategory.LimitedTimes => GashaTokkouStageCategory.LimitedTimes,
                TokkouStageCategory.Event => GashaTokkouStageCategory.Event,
                TokkouStageCategory.Boos => GashaTokkouStageCategory.Boos,
                TokkouStageCategory.Trial => GashaTokkouStageCategory.Trial,
                TokkouStageCategory.Growth => GashaTokkouStageCategory.Growth,
                TokkouStageCategory.Awake => GashaTokkouStageCategory.Awake,
                TokkouStageCategory.GetCoin => GashaTokkouStageCategory.GetCoin,
                TokkouStageCategory.Arena => GashaTokkouStageCategory.Arena,
                TokkouStageCategory.RTPvPChamp => GashaTokkouStageCategory.RTPvPChamp,
                TokkouStageCategory.SRoad => GashaTokkouStageCategory.SRoad,
                _ => GashaTokkouStageCategory.None,
            };
        }

        /// <summary>Whether there is only one stage of this kind at a time.</summary>
        public bool IsExclusionStageSort() =>
            GetTokkouStageCategory() is TokkouStageCategory.Arena or TokkouStageCategory.RTPvPChamp or TokkouStageCategory.SRoad;

        public class CategorySorter : IComparer<TokkouStageInChara>
        {
            public int Compare(TokkouStageInChara a, TokkouStageInChara b) => a.GetTokkouStageCategory() - b.GetTokkouStageCategory();
        }

        /// <summary>Sorts the latest stage first.</summary>
        public class StageIdSorter : IComparer<TokkouStageInChara>
        {
            public int Compare(TokkouStageInChara a, TokkouStageInChara b) =>
                a.IsExclusionStageSort() ? 0 : b.tokkouStageData.id.CompareTo(a.tokkouStageData.id);
        }

        /// <summary>Sorts by the end, then by the kind of stage, then the latest stage first.</summary>
        public class MissionSorter : IComparer<TokkouStageInChara>
        {
            public int Compare(TokkouStageInChara a, TokkouStageInChara b)
            {
                int order = CompareDate(a.endDate, b.endDate);
                if (order == 0) order = CompareCategory(a.GetGashaTokkouStageCategory(), b.GetGashaTokkouStageCategory());
                return order != 0 ? order : CompareStage(a, b);
            }

            public int CompareDate(DateTime a, DateTime b) => a.CompareTo(b);

            public int CompareCategory(GashaTokkouStageCategory a, GashaTokkouStageCategory b) => a.CompareTo(b);

            public int CompareStage(TokkouStageInChara a, TokkouStageInChara b) => new StageIdSorter().Compare(a, b);
        }
    }

    public partial class TokkouInfoWithDate
    {
        /// <summary>Sorts the latest unit first.</summary>
        public class CharaIdSorter : IComparer<TokkouInfoWithDate>
        {
            public int Compare(TokkouInfoWithDate a, TokkouInfoWithDate b) => b.unit.id.CompareTo(a.unit.id);
        }
    }

    public class CharaIdSorter : TokkouInfoWithDate.CharaIdSorter;

    public partial class TokkouCharaWithStage
    {
        public DateTime GetLatestLimitTokkokuTime() => stages.Max(stage => stage.endDate);

        public DateTime GetPreviousLimitTokkokuTime() => stages.Min(stage => stage.endDate);

        public class LatestLimitSorter : IComparer<TokkouCharaWithStage>
        {
            public int Compare(TokkouCharaWithStage a, TokkouCharaWithStage b) =>
                a.GetLatestLimitTokkokuTime().CompareTo(b.GetLatestLimitTokkokuTime());
        }

        public class PreviousLimitSorter : IComparer<TokkouCharaWithStage>
        {
            public int Compare(TokkouCharaWithStage a, TokkouCharaWithStage b) =>
                a.GetPreviousLimitTokkokuTime().CompareTo(b.GetPreviousLimitTokkokuTime());
        }

        public class CharaIDSorter : IComparer<TokkouCharaWithStage>
        {
            public int Compare(TokkouCharaWithStage a, TokkouCharaWithStage b) => b.unit.id.CompareTo(a.unit.id);
        }
    }
}

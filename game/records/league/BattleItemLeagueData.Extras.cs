using static GameUtility;

public partial class BattleItemLeagueData
{
    /// <summary>A random extra effect as it is described, shown and aimed.</summary>
    public partial class ExTypeContains : CloneObject<ExTypeContains>
    {
        public string image = "", titleLangId = "", langId = "", effect = "";
        public int selectType = (int)Target.All;
        public bool ignoreSelf;
        public int effectPoint;

        /// <summary>It is for more than one side, or for several of one.</summary>
        [Offered]
        public bool IsInoreType => (Target)selectType is not (Target.Self or Target.Foe);
    }

    public partial class ExTypeParam : CloneObject<ExTypeParam>
    {
        /// <summary>The gimmicks that a random field may be: poison, chakra drain, no changes, chakra.</summary>
        private const int DEFAULT_USE_FIELD = 1031;

        /// <summary>How the title is laid out.</summary>
        public LabelSetting titleSetting = new();
        public RandomInt damage = new();
        public int pull = 100;
        public float atkUpRate = 10;
        public int atkUpCount = 1;
        /// <summary>Names by kind of gimmick.</summary>
        public string[] fieldLangIds = [];
        public List<ExItemPoint> exItemPointList = [];
        public int fieldMask = DEFAULT_USE_FIELD;

        protected override void DeepCopy(ExTypeParam clone)
        {
            clone.titleSetting = titleSetting.Clone;
            clone.damage = damage.Clone;
            CloneArrayString(fieldLangIds, out clone.fieldLangIds);
            CloneList(exItemPointList, out clone.exItemPointList);
        }
    }

    /// <summary>The points of a map where a random field may appear.</summary>
    public class ExItemPoint : CloneObject<ExItemPoint>
    {
        public uint mapId;
        public List<Gimmick.GVector2> points = [];

        protected override void DeepCopy(ExItemPoint clone) => CloneListT(points, out clone.points, point => point.Clone());
    }
}

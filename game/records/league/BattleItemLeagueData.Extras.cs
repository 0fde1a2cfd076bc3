using static GameUtility;

public partial class BattleItemLeagueData
{
    /// <summary>The texts, the picture and the target of a random extra effect.</summary>
    public partial class ExTypeContains : CloneObject<ExTypeContains>
    {
        public string image = "", titleLangId = "", langId = "", effect = "";
        public int selectType = (int)Target.All;
        public bool ignoreSelf;
        public int effectPoint;

        /// <summary>Whether the effect is for several units of one side, or for both sides.</summary>
        [Offered]
        public bool IsInoreType => (Target)selectType is not (Target.Self or Target.Foe);
    }

    public partial class ExTypeParam : CloneObject<ExTypeParam>
    {
        /// <summary>The field effects that a random field can have by default, as bits: poison, loss of skill power, no swaps, gain of skill power.</summary>
        private const int DEFAULT_USE_FIELD = 1031;

        /// <summary>The layout of the title.</summary>
        public LabelSetting titleSetting = new();
        public RandomInt damage = new();
        public int pull = 100;
        public float atkUpRate = 10;
        public int atkUpCount = 1;
        /// <summary>The keys of the names, by kind of field effect.</summary>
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

    /// <summary>The points of a map on which a random field can appear.</summary>
    public class ExItemPoint : CloneObject<ExItemPoint>
    {
        public uint mapId;
        public List<Gimmick.GVector2> points = [];

        protected override void DeepCopy(ExItemPoint clone) => CloneListT(points, out clone.points, point => point.Clone());
    }
}

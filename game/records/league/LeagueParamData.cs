/// <summary>The settings of league battles: the speed meter, the limit of turns, sounds and items.</summary>
public partial class LeagueParamData
{
    /// <summary>The length of a turn on the speed meter, in milliseconds.</summary>
    public int waitTurn = 1000;
    public float turnSeconds => waitTurn / 1000f;
    public int goalPoint = 15000;
    /// <summary>By place in the line-up. The last value is used for all further units.</summary>
    public int[] startPointList = [10000, 5000, 0];
    public Limit limit = new();
    public Sound sound = new();
    public int alertClock = 10, alertLife = 10000;
    public BattleItemLeagueData itemData = new();
    public List<Gimmick.Variable> itemFields = [];

    public LeagueParamData Clone()
    {
        var clone = (LeagueParamData)MemberwiseClone();
        clone.limit = limit.Clone();
        clone.sound = sound.Clone();
        clone.itemData = itemData.Clone;
        clone.itemFields = itemFields.Select(field => field.Clone).ToList();
        clone.startPointList = [.. startPointList];
        return clone;
    }

    public class Sound
    {
        public string SpeedMeterGoalSE_Chara = "", SpeedMeterGoalSE_Enemy = "", SpeedMeterGoalSE_Item = "";
        public string RemainDownSE_From = "", RemainDownSE_To = "";

        public string GetGoalSE(bool isPlayer) => isPlayer ? SpeedMeterGoalSE_Chara : SpeedMeterGoalSE_Enemy;

        public Sound Clone() => (Sound)MemberwiseClone();
    }
}

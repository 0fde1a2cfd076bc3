public partial class BattleItemManager
{
    public enum PotionType
    {
        ExRandom = -1, None = 0, Heal, Chakra, AtkUp, SpeedUp, AtkDown, SpeedDown, ExChakra, Multiple, ChangeRange, ResetDebuff, Bind,
    }
}

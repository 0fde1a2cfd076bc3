public partial class ExternalData
{
    public enum TokkouType { Status, Reward, Point, MAX }

    public enum StatusTokkouType { Hp, Atk, Spd, Skill, SSkill, SSkill2, FSKill, BSKill, CSkill1, CSkill2, CSkill3, CSkill4, CSkill5, MAX }

    public enum RewardTokkouType { TavolenCoin, LeagueCoin, TrialCoin, RareMap, MAX }

    public enum PointTokkouType { PVPPoint, TitlePoint, rankPoint, MAX }

    /// <summary>One kind of bonus of a bonus unit.</summary>
    public class Tokkou(int count)
    {
        public int[] value = new int[count];
        public bool isValid;

        public Tokkou(bool isValid, params int[] value) : this(value.Length)
        {
            this.isValid = isValid;
            if (isValid) this.value = value;
        }
    }

    /// <summary>The bonuses of a unit. If the campaign doesn't grant a kind of bonus, all its values are 0.</summary>
    public class TokkouParam
    {
        private readonly Tokkou[] type = [new((int)StatusTokkouType.MAX), new((int)RewardTokkouType.MAX), new((int)PointTokkouType.MAX)];

        public TokkouParam() { }

        public TokkouParam(SpecialAttackInputParam unit) => type =
        [
            new(unit.isStatus == 1, [unit.hpRate, unit.attackRate, unit.speedRate, unit.skillId, unit.sskillId, unit.sskillId2,
                unit.fieldSkillID, unit.buddySkillID, .. unit.connectSkillIds]),
            new(unit.isReward == 1, unit.tolvemarCoinRate, unit.leagueCoinRate, unit.trialCoinRate, unit.rareMapRate),
            new(unit.isPoint == 1, unit.arenaPoint, unit.titlePointRate, unit.rankPointRate),
        ];

        public int GetStatusTokkouParam(TokkouType kind, StatusTokkouType index) => type[(int)kind].value[(int)index];

        public int GetRewardTokkouParam(TokkouType kind, RewardTokkouType index) => type[(int)kind].value[(int)index];

        public int GetPointTokkouParam(TokkouType kind, PointTokkouType index) => type[(int)kind].value[(int)index];

        public bool[] GetValidTokkouType() => type.Select(kind => kind.isValid).ToArray();
    }
}

namespace AIPattern;

public partial struct ActionData
{
    public readonly uint GetSkillId() => skillId;
    public readonly sbyte GetMaxUse() => maxUse;

    public readonly uint GetCharacterId0() => characterId0;
    public readonly uint GetCharacterId1() => characterId1;
    public readonly uint GetCharacterId2() => characterId2;

    public readonly byte GetLevel0() => level0;
    public readonly byte GetLevel1() => level1;
    public readonly byte GetLevel2() => level2;

    public readonly byte GetMax0() => max0;
    public readonly byte GetMax1() => max1;
    public readonly byte GetMax2() => max2;

    public readonly byte GetBuffAtkUpValue() => buffAtkUpValue;
    public readonly byte GetBuffAtkUpTurn() => buffAtkUpTurn;
    public readonly byte GetBuffProtectValue() => buffProtectValue;
    public readonly byte GetBuffProtectTurn() => buffProtectTurn;
    public readonly byte GetBuffBarrierValue() => buffBarrierValue;
    public readonly byte GetBuffBarrierTurn() => buffBarrierTurn;
}

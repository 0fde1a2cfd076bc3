namespace AIPattern;

/// <summary>The parameters of an action, packed into five numbers. The action determines which properties are valid.</summary>
public partial struct ActionData
{
    public int int0, int1, int2, int3, int4;

    public readonly uint skillId => (uint)int0;

    /// <summary>How often the skill can be used. Below 1, there is no limit.</summary>
    public readonly sbyte maxUse => (sbyte)int1;

    public readonly uint characterId0 => (uint)int0;
    public readonly uint characterId1 => (uint)int1;
    public readonly uint characterId2 => (uint)int2;

    public readonly byte level0 => Byte(int3, 0);
    public readonly byte level1 => Byte(int3, 1);
    public readonly byte level2 => Byte(int3, 2);

    public readonly byte max0 => Byte(int4, 0);
    public readonly byte max1 => Byte(int4, 1);
    public readonly byte max2 => Byte(int4, 2);

    public readonly byte buffAtkUpValue => Byte(int3, 0);
    public readonly byte buffAtkUpTurn => Byte(int3, 1);
    public readonly byte buffProtectValue => Byte(int3, 2);
    public readonly byte buffProtectTurn => Byte(int3, 3);
    public readonly byte buffBarrierValue => Byte(int4, 0);
    public readonly byte buffBarrierTurn => Byte(int4, 1);

    private static byte Byte(int value, int index) => (byte)(value >> (8 * index));
}

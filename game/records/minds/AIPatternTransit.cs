namespace AIPattern;

/// <summary>The transitions from a state to other states.</summary>
public class AIPatternTransit
{
    /// <summary>A <see cref="TransitType.Type"/>.</summary>
    public int m_Type;
    public List<Transit> m_Next = [];
    public AIReactiveType m_reactiveType = new();

    public bool IsNext() => m_Next.Count > 0;

    public List<Transit> GetList() => m_Next;

    public TransitType.Type GetTransitType() => (TransitType.Type)m_Type;

    public int Count() => m_Next.Count;

    public Transit this[int index] => m_Next[index];

    public class Transit
    {
        /// <summary>A weight, a threshold, a character or a set of flags, depending on the type.</summary>
        public int m_Num = 1;
        public int m_Id = -1;
    }
}

public static class TransitType
{
    public enum Type { Percent, Hp, Turn, ALive, Dead, Reactive, Max }
}

/// <summary>What an enemy reacts to: attacks and skills of each attribute.</summary>
public class AIReactiveType : AIPatternBase
{
    public enum Type
    {
        AttackSpirit, AttackTechnique, AttackBody, AttackCourage, AttackWisdom, SkillSpirit, SkillTechnique, SkillBody, SkillCourage,
        SkillWisdom,
    }

    [Flags]
    public enum Flag
    {
        AttackSpirit = 1, AttackTechnique = 2, AttackBody = 4, AttackCourage = 8, AttackWisdom = 16, SkillSpirit = 32, SkillTechnique = 64,
        SkillBody = 128, SkillCourage = 256, SkillWisdom = 512,
    }
}

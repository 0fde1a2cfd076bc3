/// <summary>How much three levels of resistance reduce a paralysis.</summary>
public class ArenaResistParalyze
{
    public DampingEffect m_DampingEffect = new();

    public float GetDampingEffectRatio(int type) => m_DampingEffect[Math.Clamp(type, 0, m_DampingEffect.Length - 1)] * 0.01f;

    public ArenaResistParalyze Clone() => new() { m_DampingEffect = new() { m_Array = [.. m_DampingEffect.m_Array] } };

    public class DampingEffect
    {
        public int[] m_Array = new int[3];

        public int this[int index] => m_Array[index];

        public int Length => m_Array.Length;
    }
}

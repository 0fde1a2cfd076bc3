/// <summary>The icon for a rule of a mission.</summary>
public class MissionRuleIcon : QF.DataObjectPool
{
    public TextureString m_StringTexture;

    public void SetEnable(string spriteName) => m_StringTexture.SetTexture(spriteName);
}

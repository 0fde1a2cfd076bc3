/// <summary>A rule of a mission, as a sign.</summary>
public class MissionRuleIcon : QF.DataObjectPool
{
    public TextureString m_StringTexture;

    public void SetEnable(string spriteName) => m_StringTexture.SetTexture(spriteName);
}

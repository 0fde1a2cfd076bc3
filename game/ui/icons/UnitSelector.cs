/// <summary>The mark of a chosen unit, with its number.</summary>
public sealed class UnitSelector : Component
{
    public UISprite m_Bg;
    public UILabel m_SelectNumber;

    [Offered]
    public bool IsEnable() => sceneObject.isActiveSelf;

    [Offered]
    public void SetEnable(bool isEnabled) => sceneObject.SetActive(isEnabled);

    /// <param name="number">Null for none: then nothing of it is seen.</param>
    public void SetText(string number)
    {
        sceneObject.SetActive(number != null);
        m_SelectNumber.text = number ?? "";
    }
}

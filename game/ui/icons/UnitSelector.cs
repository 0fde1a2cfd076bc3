/// <summary>The mark of a selected unit, with its number.</summary>
public sealed class UnitSelector : Component
{
    public UISprite m_Bg;
    public UILabel m_SelectNumber;

    [Offered]
    public bool IsEnable() => sceneObject.isActiveSelf;

    [Offered]
    public void SetEnable(bool isEnabled) => sceneObject.SetActive(isEnabled);

    /// <param name="number">If null, the mark is hidden.</param>
    public void SetText(string number)
    {
        sceneObject.SetActive(number != null);
        m_SelectNumber.text = number ?? "";
    }
}

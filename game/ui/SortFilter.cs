/// <summary>A button for a sort order or a filter. It calls a method when it is pressed.</summary>
[Offered]
public abstract class SortFilter : Component
{
    protected static readonly Color Off = new(0.5f, 0.5f, 0.5f);

    public int m_Id;
    public UISprite m_Bg;
    public UILabel m_ButtonText;
    public UIButton m_ButtonMessage;

    public void SetFunc(Component target, string method)
    {
        m_ButtonMessage.onClick.Clear();
        m_ButtonMessage.onClick.Add(target, method);
    }

    public void SetText(string text)
    {
        if (m_ButtonText != null) m_ButtonText.text = text;
    }

    public void SetEnable(bool isEnabled) => sceneObject.SetActive(isEnabled);

    public bool CheckType(int type) => type == m_Id;

    public abstract void Select();
    public abstract void UnSelect();
}

/// <summary>A button with a picture.</summary>
[Offered]
public abstract class SortFilterIcon : SortFilter
{
    public UISprite m_IconSprite;

    /// <summary>Called once, when the button's id is known.</summary>
    protected abstract void OnInialize();

    public void SetEvent(int id, Component target, string method)
    {
        m_Id = id;
        SetFunc(target, method);
        OnInialize();
        SetEnable(true);
    }

    public void SetSpriteName(string name) => m_IconSprite.spriteName = name;

    public override void Select() => Paint(Color.white);
    public override void UnSelect() => Paint(Off);

    private void Paint(Color color)
    {
        if (m_Bg != null) m_Bg.color = color;
        m_IconSprite.color = color;
    }
}

/// <summary>A button for ascending or descending order.</summary>
[Offered]
public sealed class SortOrderButton : SortFilter
{
    public enum Order { Ascending, Descending }

    private Color m_CacheColor;

    public bool IsReverse => m_Id == (int)Order.Descending;

    public void SetId(Order order) => (m_Id, m_CacheColor) = ((int)order, m_ButtonText.color);

    public override void Select() => (m_Bg.color, m_ButtonText.color) = (Color.white, m_CacheColor);

    public override void UnSelect() =>
        (m_Bg.color, m_ButtonText.color) = (Off, new(m_CacheColor.r * Off.r, m_CacheColor.g * Off.g, m_CacheColor.b * Off.b));
}

/// <summary>The two buttons for the sort order, of which one is selected.</summary>
[Offered]
public sealed class SortOrderManager : Component
{
    public SortOrderButton m_OrderAscending, m_OrderDescending;

    public void Initialize()
    {
        m_OrderAscending.SetId(SortOrderButton.Order.Ascending);
        m_OrderDescending.SetId(SortOrderButton.Order.Descending);
    }

    public void SetSelect(bool isReverse)
    {
        (isReverse ? m_OrderAscending : m_OrderDescending).UnSelect();
        (isReverse ? m_OrderDescending : m_OrderAscending).Select();
    }
}

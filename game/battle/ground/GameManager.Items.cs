/// <summary>What lies on the field. Nothing until it is built.</summary>
public partial class GameManager
{
    public void SetMapItem() { }

    /// <summary>Lifts what lies under a point; null lowers everything.</summary>
    public void CheckItemPoint(Vector2? point) { }

    public void HideUseItem(Vector2 point) { }

    public void ViewUseItem(Vector2 point) { }

    /// <summary>The first potion that heals.</summary>
    public Vector2? GetFrontPotionPoint() => null;

    /// <summary>The card of a beaten enemy.</summary>
    public BattleFieldItem CreateItemCard(CharacterUnit unit) => null;
}

/// <summary>One snack in the kiosk's list.</summary>
public sealed class KioskRow : Component
{
    public UILabel snack, price;

    private Kiosk kiosk;
    private int cost;

    public void Show(string name, int cost, Kiosk kiosk)
    {
        (this.kiosk, this.cost) = (kiosk, cost);
        snack.text = name;
        price.text = $"{cost:#,0}";
    }

    public void OnClickBuy() => kiosk.Buy(cost);
}

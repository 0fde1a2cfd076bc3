using System.Collections;

/// <summary>Sells snacks as long as there are coins.</summary>
public sealed class Kiosk : Component
{
    private static readonly (string name, int price)[] Snacks = [("Dumpling", 30), ("Rice cake", 50), ("Roast chestnuts", 80)];

    public UILabel purse;
    public UIGrid rows;
    public KioskRow rowTemplate;

    private int coins = 100;

    protected override void OnStart()
    {
        foreach (var (name, price) in Snacks) rowTemplate.Copy(rows.transform).Show(name, price, this);
        rows.Reposition();
        purse.text = $"{coins:#,0}";
    }

    public void Buy(int price)
    {
        if (price <= coins) StartRoutine(Pay(price));
    }

    private IEnumerator Pay(int price)
    {
        for (int end = coins - price; coins > end; coins--)
        {
            purse.text = $"{coins - 1:#,0}";
            yield return null; // until the next frame
        }
    }
}

/// <summary>The number of found cards of a rarity.</summary>
public sealed class UnitDropIconBase : Component
{
    public UISprite dropIcon;
    public UILabel count;

    public void Init(int rarity, int number)
    {
        dropIcon.spriteName = GameConfig.dropIconList[rarity];
        count.text = $"x{number:#,0}";
    }
}

/// <summary>The effect of a league item on a unit's attack or speed: an arrow for each step, and the remaining turns.</summary>
public class BattleBuffIcon : Component
{
    private const string UPPER_NAME = "battle_arrow_up_status_{0:D2}", LOWER_NAME = "battle_arrow_down_status_{0:D2}";

    public UISprite icon;
    [Optional] public UILabel counter;
    public UISprite[] options = [];

    private int optionRank;

    public void Init() => optionRank = options.Length;

    public bool active
    {
        get => enabled;
        set
        {
            if (value == enabled) return;
            enabled = icon.enabled = value;
            if (counter != null) counter.enabled = value;
            ShowArrows();
        }
    }

    /// <summary>Above 0 for a raised value, below 0 for a lowered one.</summary>
    public int rank
    {
        get => optionRank;
        set
        {
            if (value == optionRank) return;
            optionRank = value;
            for (int i = 0; i < options.Length; i++) options[i].spriteName = string.Format(value > 0 ? UPPER_NAME : LOWER_NAME, i + 1);
            ShowArrows();
        }
    }

    private void ShowArrows()
    {
        for (int i = 0; i < options.Length; i++) options[i].enabled = enabled && i < Math.Abs(optionRank);
    }

    /// <summary>The remaining turns. At 0 the icon is hidden.</summary>
    public int count
    {
        set
        {
            if (counter == null) return;
            counter.text = $"{value:#,0}";
            active = value > 0;
        }
    }
}

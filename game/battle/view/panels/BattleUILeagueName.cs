using static GameUtility;

/// <summary>The opponent's name in a league battle. It fades out while the field is dark.</summary>
public class BattleUILeagueName : Component
{
    public UILabel label;
    public UISprite plate;
    [Optional] public SceneObject cpu;

    private readonly CLerp blend = new(0.5f) { start = 1, easing = EaseOutCubic };
    private bool isVisible = true;

    public void Initialize(string name) => label.text = name;

    public bool visible
    {
        set
        {
            if (value == isVisible) return;
            isVisible = value;
            blend.next = value ? 1 : 0;
        }
    }

    /// <summary>Shows whether the computer plays for the opponent.</summary>
    public void SetActiveCPU(bool enabled)
    {
        if (cpu != null) cpu.SetActive(enabled);
    }

    public void BattleUpdate()
    {
        if (blend.isEnd) return;
        blend.time = 1;
        plate.alpha = label.alpha = blend;
    }
}

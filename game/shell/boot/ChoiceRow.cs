/// <summary>A country or a language to choose from.</summary>
public class ChoiceRow : Component
{
    public UILabel caption;
    public SceneObject frame;

    private Action chosen;

    public void Show(string text, Action chosen)
    {
        caption.text = text;
        this.chosen = chosen;
    }

    public void OnClickChoice() => chosen?.Invoke();
}

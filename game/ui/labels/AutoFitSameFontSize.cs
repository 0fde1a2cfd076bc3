/// <summary>Gives neighbouring labels the smallest of their font sizes, once all of them have been laid out.</summary>
public sealed class AutoFitSameFontSize : Component
{
    public List<UILabel> m_RegistLabels = [];

    protected override void OnFrame()
    {
        if (m_RegistLabels.Exists(static label => !label.hasStarted)) return;
        int smallest = m_RegistLabels.Select(static label => label.finalFontSize).DefaultIfEmpty().Min();
        foreach (var label in m_RegistLabels) label.fontSize = smallest;
        enabled = false;
    }
}

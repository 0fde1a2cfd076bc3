namespace Engine;

/// <summary>Widgets of a panel that are drawn in one go.</summary>
public sealed class WidgetBatch
{
    /// <summary>The widgets' own material if they have one, else one that only this batch uses.</summary>
    public Material material { get; internal set; }

    public Texture texture { get; internal set; }

    /// <summary>Put something on a queue one higher to draw it in front.</summary>
    public int queue { get; internal set; }
}

namespace Engine;

public class UIPanel : Renderer
{
    internal static void LayoutAll() { }

    protected internal override void Draw(DrawList list) { }
}

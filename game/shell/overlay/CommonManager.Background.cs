/// <summary>What scenes stand before.</summary>
public partial class CommonManager
{
    public void SetEnableBackground(bool isEnable, TransitParam transitParam) { }
    public void SetBackgroundTexture(SceneList scene, uint mode) { }
    public void SetBackgroundBlur(bool isEnable) { }
}

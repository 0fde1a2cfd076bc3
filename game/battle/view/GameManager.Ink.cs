public partial class GameManager
{
    /// <summary>None until it is built.</summary>
    public SumiLine CreateSumiLine(Transform parent, bool isFlipX) => null;
}

/// <summary>The window in which the player sets volumes and the like.</summary>
public partial class CommonManager
{
    /// <summary>Closes at once until it is built.</summary>
    public void OpenMenuSettingDialog(bool isLanguage, bool isPushEnable, Action callback) => callback?.Invoke();
}

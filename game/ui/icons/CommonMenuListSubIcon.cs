/// <summary>Up to four small icons beside the icon of a menu's row.</summary>
public sealed class CommonMenuListSubIcon : Component
{
    public UISprite[] uiSpriteList = [];

    /// <summary>Icons without a name are hidden.</summary>
    public void SetSubIcon(IEnumerable<string> names)
    {
        string[] shown = [.. names.Take(uiSpriteList.Length)];
        for (int i = 0; i < uiSpriteList.Length; i++)
        {
            uiSpriteList[i].sceneObject.SetActive(i < shown.Length);
            if (i < shown.Length) uiSpriteList[i].spriteName = shown[i];
        }
    }
}

using static ResourceManager;

/// <summary>Shows the character that stands for a category of tasks.</summary>
public sealed class AchievementCharaIcon() : TextureCombinerCommon("achievementscharaicons", 1024, 256)
{
    public void Show(int category) => SetUV(ResourceManager.instance.GetTextureIds(TextureNamesType.AchievementsCharaIcons).IndexOf(category));
}

/// <summary>Texts that are fixed in the code.</summary>
public static class LanguageConfig
{
    public static class SceneConnectLanguage
    {
        /// <summary>The name of players who haven't chosen one.</summary>
        public const string UserDefaultName = "KESTRO";
    }
}

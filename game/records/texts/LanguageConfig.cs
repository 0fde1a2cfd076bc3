/// <summary>Texts that code knows by name.</summary>
public static class LanguageConfig
{
    public static class SceneConnectLanguage
    {
        /// <summary>Who hasn't chosen a name is called so.</summary>
        public const string UserDefaultName = "KESTRO";
    }
}

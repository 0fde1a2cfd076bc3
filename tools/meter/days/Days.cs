using Server;

namespace Speed;

/// <summary>Lets a new player play an hour a day, and tells when he met what.</summary>
internal static class Days
{
    /// <param name="later">So many days from now he begins: events, campaigns and seasons come to him in another order.</param>
    /// <param name="folder">Keeps his things; else they are gone at the end.</param>
    public static void Tell(int days, int later, string folder)
    {
        Folders.data = folder != null ? Path.GetFullPath(folder) : Directory.CreateTempSubdirectory("days").FullName;
        Time.isCounted = true;
        Time.scale = 600;
        SpriteResourceManager.isBare = true;
        BareBattle.LoadTables();
        var diary = new Diary { day = 1 };
        Log.heard += (level, text) =>
        {
            if (level != LogLevel.Info) diary.Complain(text);
        };
        using (var server = LocalServer.Start(Folders.players, hasLessons: true))
        {
            NetworkManager.instance.kvqURL = server.address;
            Clock.Ahead = TimeSpan.FromDays(later);
            var player = new CuriousPlayer(diary);
            // Whoever plays on as him isn't asked what a first start asks.
            var (own, rules) = (ExternalData.instance.userInfo, ExternalData.instance.playerParamInfo);
            own.is_select_country = true;
            own.SetRuleData(rules.ruleVersion);
            var first = Clock.Now;
            for (diary.day = 1; diary.day <= days; diary.day++)
            {
                Clock.Ahead += first.AddDays(diary.day - 1) - Clock.Now;
                player.PlayHour();
            }
            diary.Tell(player.Ways);
        }
        if (folder == null) Directory.Delete(Folders.data, recursive: true);
        else Preferences.Save();
    }
}

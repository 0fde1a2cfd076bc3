using Server;

namespace Speed;

/// <summary>Lets a simulated new player play an hour a day, and prints on which day the player has met what.</summary>
internal static class Days
{
    /// <param name="later">The number of days until the first one. It changes the order of events, campaigns and seasons.</param>
    /// <param name="folder">Keeps the player's data. If null, it is deleted at the end.</param>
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
            // Answers the questions of a first start, in case the game is continued with this data.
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

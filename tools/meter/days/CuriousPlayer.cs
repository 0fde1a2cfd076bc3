using System.Collections;
using System.Runtime.CompilerServices;
using Net;
using Server;
using static GameConfig;
using static NetworkManager;

namespace Speed;

/// <summary>
/// A simulated new player who plays an hour a day. The player uses a little of everything that the game offers, starting with what is still unknown.
/// </summary>
internal sealed partial class CuriousPlayer
{
    private const string Story = "Battle.Story";

    private static readonly TimeSpan Hour = TimeSpan.FromHours(1), BattleTime = TimeSpan.FromMinutes(3);

    private static NetworkManager nm => NetworkManager.instance;
    private static ExternalData ed => ExternalData.instance;
    private static ResPlayer Own => ed.userInfo.playerData;
    private static IEnumerable<CharaData> Scouts => Own.u_chara.Values;

    private readonly Diary diary;
    /// <summary>The player's possible actions. Each returns whether there was anything to do.</summary>
    private readonly OrderedDictionary<string, Func<bool>> battles = [], errands = [];
    private readonly Dictionary<string, int> lastTurns = [];
    private int turn;

    /// <summary>The names of all actions, and of all units that the player can get.</summary>
    public IEnumerable<string> Ways => [.. battles.Keys, .. errands.Keys, .. ed.units.Values.Where(static unit => !unit.CanBattle || unit.IsLegendaryType() || unit.id == unit.sameId && unit.albumId != 0).Select(NameOf)];

    private static string NameOf(Unit unit) => $"{(!unit.CanBattle ? "Spirits" : unit.IsLegendaryType() ? "Legends" : "Scouts")}.{unit.name2}";

    public CuriousPlayer(Diary diary)
    {
        this.diary = diary;
        foreach (var road in StageKind.All.Where(static road => road.hasLists)) battles.Add($"Battle.{road.category}", () => Travel(road));
        battles.Add("Battle.Tower", Climb);
        battles.Add("Battle.Arena", FightInArena);
        battles.Add("Battle.League", FightInLeague);
        battles.Add("Battle.Skipped", Skip);
        battles.Add("Battle.AfterARest", Rest);
        errands.Add("Errand.Gifts", OpenGifts);
        errands.Add("Errand.Tasks", FetchRewards);
        errands.Add("Errand.Friends", MakeFriends);
        errands.Add("Errand.Mail", ReadMail);
        errands.Add("Errand.Store", BuyJewels);
        errands.Add("Errand.Letters", OpenLetter);
        errands.Add("Errand.Exchange", Exchange);
        foreach (var change in (EvolveType[])[EvolveType.Evolve, EvolveType.Glimmax, EvolveType.Exlimit]) errands.Add($"Errand.{change}", () => Change(change));
        errands.Add("Errand.Spirits", ChangeSpirits);
        errands.Add("Errand.Training", Train);
        errands.Add("Errand.Goodbyes", SayGoodbye);
        Ask(heard => nm.StartUp(heard, failure => throw failure));
        Ask(static heard => nm.Regist("Hana", heard));
        SignIn();
        Learn();
    }

    public void PlayHour()
    {
        SignIn();
        Ask(nm.Productcheck);
        (lost, exchanged, matches) = ([], [], 0);
        for (var end = Clock.Now + Hour; Clock.Now < end;)
        {
            foreach (string errand in errands.Keys)
                while (Try(errand, errands)) { }
            // Every second battle belongs to the story, as long as it continues. Otherwise, the least recent action comes next.
            bool isStoryNext = turn % 2 == 0 && ed.progressStoryMissions.Values.Any(static stage => stage.ContainsValue(false));
            string done = battles.Keys.OrderBy(way => isStoryNext && way == Story ? -1 : lastTurns.GetValueOrDefault(way))
                .FirstOrDefault(way => Try(way, battles));
            if (done == null) break;
            lastTurns[done] = ++turn;
        }
        foreach (uint id in Scouts.Select(static scout => scout.chara_id).Concat(Own.u_chara_material.Values.Select(static spirits => spirits.chara_id)))
            diary.Meet(NameOf(ed.units[id]));
        string[] seen = Belongings();
        Ask(nm.Player);
        foreach (var (shown, kept) in seen.Zip(Belongings()))
            if (shown != kept) diary.Complain($"the game shows {shown}, and the server has {kept}");
        var purse = Own.u_status;
        double level = Scouts.Select(static scout => scout.chara_level).OrderDescending().Take(5).Average(static level => level);
        diary.Note($"rank {purse.player_rank,2}, coins {purse.coin,5}, jewels {ed.getPlayerJewel,2}, friend points {purse.friend_point,3}, "
            + $"tokens {purse.jewel_normal,3}, of trials {purse.jewel_rare,3}, of the league {purse.jewel_special,3}, stamina {ed.getStamina,2}, "
            + $"scouts {Own.u_chara.Count,3}, the best five of level {level:0}; won: story {ed.progressStoryMissions.Values.Sum(Won),2}, "
            + $"trials {ed.progressTrialMissions.Values.Sum(Won)}, floors {ed.GetSRoadProgressMax(ed.selectedTowerMissionId),2}");

        static int Won(OrderedDictionary<int, bool> missions) => missions.Values.Count(static isWon => isWon);
    }

    private static string[] Belongings() =>
    [
        .. ItemKind.All.Where(static kind => kind.purse != null).Select(static kind => $"{kind.type} {kind.purse(Own.u_status)}"),
        .. Scouts.Select(Json.Write), .. Own.u_chara_material.Values.Select(Json.Write), .. Own.u_g_ticket.Values.Select(Json.Write),
        .. Own.u_jewel_limited.Values.Select(Json.Write),
    ];

    private bool Try(string way, OrderedDictionary<string, Func<bool>> ways)
    {
        bool hasDone = ways[way]();
        if (hasDone) diary.Meet(way);
        return hasDone;
    }

    private void SignIn()
    {
        Ask(heard => nm.StartUp(heard, failure => throw failure));
        foreach (Action<Action<CommonData>> call in (Action<Action<CommonData>>[])[nm.Auth, nm.Date, nm.Player, nm.Mail]) Ask(call);
        if (ed.getLotteryId is not 0 and var lottery) Ask(heard => nm.LotteryWinConfirm(lottery, heard)); // so that only new prizes are announced later
    }

    /// <summary>Plays the lessons, whose battles can't be lost. After each step, the player's progress is sent to the server.</summary>
    private void Learn()
    {
        Ask(nm.FirstPlay);
        Win(TutorialMissionIds[0]);
        Ask(static heard => nm.TeamMission(Own.u_chara_team_mission = StoryPlayer.ChooseTeam(Own), heard, null));
        Ask(nm.Player);
        Win(TutorialMissionIds[1]);
        Try("Errand.Gifts", errands);
        Ask(nm.Player);
        uint spirits = Own.u_chara_material.Values.First().chara_id;
        var pupil = Scouts.First(scout => ed.units[scout.chara_id].GetRecipe().Contains(spirits));
        Ask(heard => nm.CharaGrowth(pupil.chara_no, [], new() { ["1"] = new(spirits, 1) }, uint.MaxValue, [], heard));
        foreach (string lesson in (string[])["Errand.Evolve", "Errand.Letters"])
        {
            Ask(nm.Player);
            if (!Try(lesson, errands)) diary.Complain($"the lesson about {lesson} can't be done");
        }
        Ask(static heard => nm.Tutorial((uint)TutorialProgress.Gasha, heard));

        void Win(int lesson)
        {
            Ask(heard => nm.StartSolo((uint)lesson, [], 0, 0, 0, 0, 0, 0, 0, heard));
            Ask(static heard => nm.ResultSolo(ed.userInfo.hash, [], 0, [], [], heard));
            Ask(nm.Player);
        }
    }

    private bool Ask(Action<Action<CommonData>> call, [CallerArgumentExpression(nameof(call))] string what = "")
    {
        const int Patience = 1000;
        int status = 0;
        call(answer => status = answer.status_code);
        for (int frames = 0; status == 0 && frames < Patience; frames++)
        {
            Errands.Await();
            World.Step();
        }
        if (status != (int)StatusCode.OK) diary.Complain($"{what} answers {status}");
        else
        {
            SeeRewards(nm.resData);
            diary.Read(nm.resData);
        }
        return status == (int)StatusCode.OK;
    }

    /// <summary>Notes the rewards in an answer.</summary>
    private void SeeRewards(object answer)
    {
        if (answer is EventInfoData { num: > 0 } line) diary.Meet($"Reward.{(PresentItemType)line.type}");
        else if (answer is IDictionary map) foreach (object entry in map.Values) SeeRewards(entry);
        else if (answer is ServerRecord and not ResStartUp) foreach (var field in answer.GetType().GetFields()) SeeRewards(field.GetValue(answer));
    }
}

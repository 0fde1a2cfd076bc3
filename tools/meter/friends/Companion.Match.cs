using static ExternalData;
using static GameConfig;
using static GameManager;
using static TransitMode;

namespace Speed;

/// <summary>A match between two players with their own teams.</summary>
internal static partial class Companion
{
    private const string Draw = "draw", CutOff = "was cut off", Unfought = "hasn't fought";

    /// <summary>
    /// Whether the results of both players fit together: one has won and the other hasn't, or neither has. Players who were away for too long have lost, even
    /// if their opponent has lost, too, because they can't know whether their last move has arrived.
    /// </summary>
    public static bool IsFair(string one, string other, Weather weather) => (one, other) switch
    {
        (CutOff or Alone or Unfought, _) or (_, CutOff or Alone or Unfought) when weather == Weather.Wild => true,
        // A player who closes the game before the opponent is known to have received the winning move has lost as well.
        (HasLeft, Lost) or (Lost, HasLeft) when weather == Weather.Wild => true,
        (Won, Lost) or (Lost, Won) or (Draw, Draw) => true,
        (HasLeft, Won or HasLeft or Alone or Unfought) or (Won or Alone or Unfought, HasLeft) => true,
        _ => false,
    };

    private sealed class Match : Plan
    {
        private const int Ring = 9001, Places = 6;

        /// <summary>The matches of a season have rules that don't apply to friends.</summary>
        private static readonly uint[] Seasons = [2, 3, 4];

        private readonly uint season;
        private readonly bool isFriendly;
        private readonly WayToMatch way;

        /// <summary>Whether both players have the same team and let the time run out in each turn, so that neither is ahead at the end.</summary>
        private readonly bool isPeaceful;

        public Match(int number, Random shared)
        {
            (way, mission) = (new(number == 1), ed.GetStageData(Ring).missionList[0]);
            (season, isFriendly, isPeaceful) = (Seasons[shared.Next(Seasons.Length)], shared.Next(2) == 0, shared.Next(15) == 0);
            team = LentTeam.Scouts((uint)shared.Next(20, 70), shared).Chunk(Places).ElementAt(isPeaceful ? 0 : number - 1);
            for (int behind = 1; behind < Places; behind += 2)
                if (shared.Next(3) == 0) team[behind] = null;
        }

        public override void Prepare()
        {
            BareBattle.Run(ResourceManager.instance.LoadLeagueResources(ed.getOpenLeagueCycleId, season, null, null));
            ed.SetLeagueMissionData();
            ed.selectedSeasonId = season;
            ed.myLeagueTeam = LeagueTeam.ConvertLeagueTeamData(ed);
        }

        public override bool SetOut()
        {
            if (!way.Step()) return false;
            ed.isFriendBattle = isFriendly;
            return true;
        }

        public override void Begin()
        {
            IsLeaving(battle.bpMng) = true;
            GiveUpCallOf(battle.connecter) = static () => GoOut(HasLeft);
        }

        /// <summary>Attacks an opponent, or goes for an item.</summary>
        public override void Act()
        {
            if (!mayChoose || isPeaceful) return;
            var items = battle.itemMng.Where(static item => item.isUseItem() && item.IsHit(item.mapPosition)).ToList();
            Strike(items.Count > 0 && whim.Next(2) == 0 ? items[whim.Next(items.Count)].mapPosition : null);
        }

        /// <summary>Describes both teams, starting with the host's, and the items on the field.</summary>
        public override string Describe()
        {
            if (phase is not (Phase.Touch or Phase.RefreshVSResult)) return null;
            var units = battle.process.allUnits.Select(static unit =>
                $"{unit.chara_id} {unit.hp} {unit.current_chakra} {unit.mapPosition.x:0.##},{unit.mapPosition.y:0.##}");
            var items = battle.itemMng.Select(static item => $"{item.potionType} {item.level} {item.mapPosition.x:0.##},{item.mapPosition.y:0.##}");
            return $"{battle.getTurn} {phase}: {string.Join(' ', units)}; {string.Join(' ', items)}; {DescribeChance()}";
        }

        public override string FindEnd() => (TransitMode)ed.transitParamTo == League_SelectFriendBattle ? Unfought
            : phase is Phase.VSResult or Phase.GameClear or Phase.GameOver ? result : null;

        /// <summary>A decided match is stored on the device, and its result is shown after the next start.</summary>
        public override string endIfClosed => ed.isLeagueResultData ? result : HasLeft;

        private static string result => (LeagueResultType)ed.opponentPlayerData.leagueResultType switch
        {
            LeagueResultType.Win => Won,
            LeagueResultType.Lose => (LeagueGiveupType)ed.opponentPlayerData.giveupType == LeagueGiveupType.Disconnect ? CutOff : Lost,
            _ => Draw,
        };
    }
}

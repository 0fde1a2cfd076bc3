using System.Runtime.CompilerServices;
using static ExternalData;
using static GameManager;
using static TransitMode;

namespace Speed;

/// <summary>A mission in which each player has some of the places.</summary>
internal static partial class Companion
{
    private const int Brought = 2, MostRecoveries = 2;
    private const ushort GivenUp = 1, AsHost = 2;
    private const uint Together = 2;

    private sealed class Mission : Plan
    {
        private readonly bool isHost;
        private readonly WayIn way;
        private int recoveries;
        private double chats;
        private bool hasLost;

        public Mission(int number, int players, Random shared)
        {
            isHost = number == 1;
            way = new(isHost ? players - 1 : 0, post);
            uint[] missions = [.. StoryPlayer.Missions];
            mission = missions[shared.Next(missions.Length)];
            uint level = BareBattle.HighestLevelIn(mission) + (uint)shared.Next(2, 7);
            team = LentTeam.Scouts(level, shared).Chunk(players == 2 ? 2 * Brought : Brought).ElementAt(number - 1);
        }

        public override void Prepare()
        {
            ed.battleMode = GameConfig.BattleMode.Multi;
            ed.SetMissionPlayMode(isHost ? MissionPlayMode.MultiHost : MissionPlayMode.MultiGuest);
            um.SetSelectStageData(0, ed.stageInfo[StageInfo.Type.Storys].stageList.Find(stage => stage.missionList.Contains(mission)), static () => { });
            um.SetSelectMissionData(mission, null);
        }

        public override bool SetOut() => way.Step();

        public override void Begin()
        {
            FailedCallOf(battle.connecter) = () => hasLost = true;
            GiveUpCallOf(battle.connecter) = GiveUp;
        }

        private void GiveUp()
        {
            IsLeaving(battle.bpMng) = true; // the end is reported only once, even if the fight continues until the answer arrives
            if (isHost) nm.GiveUp(GivenUp, ed.userInfo.hash, AsHost, static _ => GoOut(HasLeft));
            else GoOut(HasLeft);
        }

        public override void Act()
        {
            battle.clearMng.exitCall = null; // the pages for the result don't exist here
            if (mayChoose) Strike();
            if (battle.GetPhase() == Phase.GameOver && isHost && Time.unscaledNow > decided) GetUp();
            if (Time.unscaledNow > chats) Chat();
        }

        private void GetUp()
        {
            decided = double.MaxValue;
            if (recoveries++ < MostRecoveries) nm.Continue(ed.userInfo.hash, Together, static _ => battle.connecter.SendContinue());
            else battle.connecter.SendGameOver();
        }

        private void Chat()
        {
            if (chats > 0)
            {
                if (whim.Next(2) == 0) battle.connecter.SendStamp(1);
                else battle.connecter.SendPoint(new(whim.Next(-300, 300), whim.Next(-300, 300)));
            }
            chats = Time.unscaledNow + whim.NextDouble() * 20;
        }

        /// <summary>
        /// Players who are alone have a separate battle, which can't be compared. At the end, defeated units may still be disappearing, so they are left out.
        /// </summary>
        public override string Describe() => !battle.process.isNetwork ? null : phase switch
        {
            Phase.Touch => $"{BareBattle.Describe()} {DescribeChance()}",
            Phase.RefreshGameClear or Phase.RefreshGameOver => $"{battle.getTurn} {phase} {battle.currentHP.value}",
            _ => null,
        };

        public override string FindEnd()
        {
            bool isPaid = nm.resultMultiHostData != null || nm.resultMultiGuestData != null;
            string end = (TransitMode)ed.transitParamTo == Home_Home ? SentHome : phase == Phase.GameClear && isPaid ? Won : hasLost ? Lost : null;
            isGone = end == SentHome; // the home page doesn't exist here
            return end;
        }
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "failedCall")]
    private static extern ref Action FailedCallOf(BattleInfoConnecter connecter);
}

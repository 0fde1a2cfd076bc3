using Net;
using static CommonManager;
using static TransitMode;

public partial class ConnectPageManager
{
    /// <summary>
    /// Sends one request after another, until everything about the player is loaded. When the page is shown again, it continues with the step that it had
    /// reached.
    /// </summary>
    private sealed class ConnectPageConnecting(ConnectPageManager manager, Transform root) : PageBase(manager, root)
    {
        private enum Type
        {
            Auth, Player, Restore, Date, Mail, Achievement, LeagueTitleReward, LeagueTop, LeagueRecordSeason, UnloadAsset, Publish,
            RealtimeStart, End,
        }

        private Type type;

        private bool isDateConnecting => manager.beginning == Connect_DateConnecting;

        public override bool isOnTransitMode(TransitMode mode) => mode is Connect_Connecting or Connect_DateConnecting;

        public override void Start()
        {
            base.Start();
            ed.userInfo.SetLastAccessDay(); // before the requests: if the day ends in the meantime, the next main page starts the new one
            ConnectByType();
        }

        private void Next()
        {
            type++;
            if (isDateConnecting && type == Type.Publish) type = Type.End;
            ConnectByType();
        }

        private Action<CommonData> Then(Action next) => answer =>
        {
            if (manager.IsConfirmed(answer)) next();
        };

        private void ConnectByType()
        {
            switch (type)
            {
                case Type.Auth: nm.Auth(Enter); break;
                case Type.Player when isDateConnecting && ed.isFinishedTutorial: nm.Date(Then(() => nm.Player(Then(Next)))); break;
                case Type.Player: nm.Player(Then(Next)); break;
                case Type.Restore when PurchaseManager.isInstance: PurchaseManager.instance.CheckBootRestore(Next); break;
                case Type.Date when ed.isFinishedTutorial: nm.Date(Then(Next)); break;
                case Type.Mail: nm.Mail(Then(Next)); break;
                case Type.Achievement: nm.AchievementList(Then(Next)); break;
                case Type.LeagueTitleReward when IsTitleRewardDue(): nm.RtPvP2CheckTitleReward(Then(BeginLeagueSeason)); break;
                case Type.UnloadAsset:
                    ed.FreeDownloadBanner();
                    Next();
                    break;
                case Type.Publish: nm.Publish(Then(Next)); break;
                case Type.RealtimeStart:
                    ed.userInfo.searchRoomId = ""; // don't look again for the room in which the game was closed
                    MultiplayManager.instance.CreateClient(new SocketRoomService(static () => nm.kvqURL), $"{ed.getPlayerId}",
                        ed.getPlayerName, static () => ed.getSSId, nm.SignInAgain);
                    Next();
                    break;
                case Type.End: Leave(); break;
                default: Next(); break;
            }
        }

        private void Enter(CommonData answer)
        {
            if (manager == null) return;
            switch ((StatusCode)answer.status_code)
            {
                case StatusCode.OK when answer is NetworkManager.ResAuth { restored_flag: > 0 }: manager.Tell(ConfirmDialogType.PlayerRestored, Next); break;
                case StatusCode.OK: Next(); break;
                case StatusCode.RequiredPlayerInfo when ed.getPublicId != 0: AskForMissing(); break;
                case StatusCode.RequiredPlayerInfo: BeginAnew(); break;
                case StatusCode.ServerDown: manager.ShowNotice(answer); break;
                default: manager.Tell(ConfirmDialogType.NetworkConflict, GoToBoot); break;
            }
        }

        /// <summary>
        /// Asks what to do if the server doesn't know the player. Part of the game's folder may be missing and can be restored, or the player has moved to
        /// another device.
        /// </summary>
        private void AskForMissing()
        {
            if (NetworkManager.isServerWithin) cm.OpenCommonDialog(CommonDialogType.PlayerMissing, Begin, static _ => Services.device.Quit(), Folders.data);
            else cm.OpenCommonDialog(CommonDialogType.PlayerElsewhere, Begin, static close =>
            {
                close();
                GoToTitle();
            });

            void Begin(Action close)
            {
                close();
                BeginAnew();
            }
        }

        private void BeginAnew()
        {
            ed.userInfo.Reset();
            ed.RestartExternalDataInfo();
            manager.TransitPage(Connect_PlayerRegist);
        }

        /// <summary>Whether the league's season has ended since the last opponent, or there has been no opponent.</summary>
        private static bool IsTitleRewardDue() =>
            ed.isFinishedTutorial && ed.opponentPlayerData is { } last && (ed.isEndPrelim || last.isResetPlayerData);

        private void BeginLeagueSeason()
        {
            var last = ed.opponentPlayerData.Clone();
            last.cycleId = ed.getOpenLeagueCycleId;
            ed.opponentPlayerData = last;
            ed.ChangeSeasonLeagueMatchingPoint();
            Next();
        }

        private void Leave()
        {
            if (manager.dataPagePlayerConfirmation.isPlayerRegist) manager.TransitPage(Connect_PlayerConfirmation);
            else GoOn();
        }
    }
}

using System.Collections;
using Net;
using static GameConfig;

public partial class GameManager
{
    /// <summary>Creates both teams, the track and the displays of the match.</summary>
    public sealed partial class BattleProcessLeague
    {
        private const float OpponentScale = 0.64f, BindAlpha = 0.4f;
        private const int BindSize = 110;

        private static readonly Vector2 ToTheLeft = new(-1, 0);

        /// <summary>Above the player's plates, where other modes show the team's shared HP.</summary>
        private Transform ownStrip => gm.container.lifeGauge.transform.parent;
        private Transform opponentStrip => gm.container.opponentFrames.parent;

        public override void Initialize()
        {
            isInitialized = true;
            ed.leagueBattleReport = lbr;
            ed.SetLeagueResultData(0, 0, 0, 0); // nothing is decided yet
            rooms.Client?.lastWord = ed.isFriendBattle ? SyncKeyString.NotBegun : SyncKeyString.GameExit;
            HpBar.gInit();
            BattleSpeedIcon.Reset();
            tuning = ed.leagueParamData ?? new();
            ruleDataList = ed.isFriendBattle ? [] : ed.GetLeagueSpecialRuleData(ed.GetCurrentSpecialRuleIds()) ?? [];
            if (UIManager.instance.isStartMatchingCpu) MeetComputer();
            else MeetPlayer();
            GameUtility.mirrorWorld = !isStartHost;
            SetUpItems();
            gm.mapManager.SetLeagueMap(ed.GetLeagueLeagueDataFromLeagueId(Math.Max(LeagueOf(ed.myLeagueTeam), LeagueOf(ed.otherLeagueTeam))));
            CreatePlaces();
            ShowTimers();
            foreach (var hidden in new[]
            {
                gm.container.battleTowerManager.sceneObject, gm.container.networkTimer.sceneObject, gm.container.autoIcon.sceneObject,
                gm.container.speedIcon.sceneObject, gm.container.lifeGauge.sceneObject, gm.container.attributeIcon, gm.container.stageInfo,
            }) hidden.SetActive(false);
        }

        private uint LeagueOf(ExternalData.LeagueTeam team) => ed.GetLeagueId(team.titleId);

        private void MeetComputer()
        {
            cpu = new();
            _resultCode |= ResultCode.LeagueCPU;
        }

        private void MeetPlayer() => isStartHost = lbr.isHost = MultiplayManager.instance.IsHost;

        private void CreatePlaces()
        {
            var container = gm.container;
            var opponents = container.unitFrameRoots[isStartHost ? 1 : 0];
            opponents.SetParent(container.opponentFrames);
            opponents.localPosition = Vector3.zero;
            opponents.localScale = Vector3.one * OpponentScale;
            for (int i = 0; i < Places; i++)
            {
                SetUpPlace(hostDeck[i] = gm.CreateBuddyUnit<CharacterHost>(container.unitFrameParents[i], true), i, isStartHost);
                SetUpPlace(guestDeck[i] = gm.CreateBuddyUnit<CharacterGuest>(container.unitFrameParents[i + Places], true), i, !isStartHost);
            }
            _deck = [.. hostDeck, .. guestDeck];
        }

        private void SetUpPlace(BuddyUnit buddy, int number, bool isMine)
        {
            buddy.isPlayer = isMine;
            buddy.SetNumber(number);
            buddy.SetExAI(isCPU && ed.opponentPlayerData.isS10User);
            foreach (var unit in new[] { buddy.front, buddy.back }) unit.SetControlPlayer(isMine);
            buddy.isUpperPlate = !isMine;
            buddy.frame.SetPlayerRanking(number + 1);
        }

        private void ShowTimers()
        {
            var timer = templates.timer.Copy(opponentStrip);
            timer.sceneObject.SetActive(true);
            (clockTimer, countTimer) = (timer.clock, timer.turn);
            clockTimer.warningCount = tuning.alertClock;
            clockTimer.SetLimit(ThinkLimit);
            clockTimer.UpdateCount(Unknown);
            countTimer.ChangeClockLayout();
            countTimer.warningCount = limit.GetWarningTurn();
            countTimer.UpdateCount(limit.GetLastTurn(turn));
        }

        // ---- the teams ------------------------------------------------------------------------------------------

        public override IEnumerator StartUp()
        {
            gm.waveMng.mountIn = unit => gm.MoveInUnit(unit, unit.isAttacker);
            // Shown if a player leaves. The league's own effects have a background for lives, which only vsResultMng shows.
            gm.clearMng.clearEffectCall = gm.CreateVictoryEffect;
            gm.failedMng.FailedEffectCall = gm.CreateDefeatEffect;
            gm.failedMng.failedCall = gm.FailedBattleExit;
            var (own, other) = (TeamOf(ed.myLeagueTeam), TeamOf(ed.otherLeagueTeam));
            lbr.tmt = Array.ConvertAll(other, static chara => chara?.chara_id ?? 0);
            CreateTrack();
            ShowOpponent();
            yield return PreLoadThumbnailIconTexture([.. own.Concat(other).Where(static chara => chara != null)]);
            var bindPicture = GameUtility.CreateCircleTexture(BindSize, BindAlpha);
            remainHost = UnitDeckSetup(isStartHost ? own : other, true, bindPicture);
            remainGuest = UnitDeckSetup(isStartHost ? other : own, false, bindPicture);
            remainUIHost = CreateRemain(remainHost, isStartHost);
            remainUIGuest = CreateRemain(remainGuest, !isStartHost);
        }

        /// <summary>Returns six places, alternating between front units and partners. Empty places are null.</summary>
        private static CharaData[] TeamOf(ExternalData.LeagueTeam team) =>
            [.. Enumerable.Range(0, 2 * Places).Select(i => team.teamCharacters?.ElementAtOrDefault(i) is { chara_id: not 0 } chara ? chara.Clone() : null)];

        private Remain UnitDeckSetup(CharaData[] team, bool isHost, Texture bindPicture)
        {
            var (places, itemBuff) = (DeckOf(isHost), isHost ? hostItemBuff : guestItemBuff);
            for (int i = team.Length - 1; i >= 0; i--)
            {
                if (team[i] == null) continue;
                var unit = SetUnitData(i % 2 == 0 ? places[i / 2].front : places[i / 2].back, team[i], BattleMode.League, false);
                unit.smokeEffectCreate = () => gm.CreateSmokeEffect_League() is var smoke && smoke != null ? smoke
                    : gm.CreateSmokeEffect();
                unit.LeagueInitGauge(bindPicture);
                unit.buff.TimerBuffStart();
                itemBuff.SetTarget(unit);
                if (!isHost) SeeFromTheOtherSide(unit);
                LoadUnit(unit);
            }
            bool isMine = isHost == isStartHost;
            speedMng.createIcon = () => CreateIcon(isMine ? templates.playerSpeedIcon : templates.enemySpeedIcon, tuning.sound.GetGoalSE(isMine),
                icon => isMine ? gm.CreateArrivalEffect_Player(icon.transform) : gm.CreateArrivalEffect_Enemy(icon.transform));
            for (int i = 0; i < Places; i++) SetUpPair(places[i], i);
            return new(team.Count(static chara => chara != null));
        }

        private void SeeFromTheOtherSide(CharacterUnit unit)
        {
            unit.SetFieldBuff(gm.GetEmField(unit, true));
            unit.SetFieldBuffEnemy(gm.GetMyField(unit, false));
            unit.SetCurrentDeck(gm.GetEmUnits());
            unit.SetEnemyDeck(gm.GetMyUnits());
            unit.select = gm.GetEnemyTargetDeck;
            unit.dir = ToTheLeft;
        }

        private void SetUpPair(BuddyUnit buddy, int number)
        {
            buddy.turnRate = tuning.turnSeconds;
            buddy.frame.AttrInit(buddy);
            buddy.ChangeLeagueLayout(tuning.alertLife);
            if (buddy is { isFront: true, isBack: true })
            {
                buddy.front.SetBuddyBuff(buddy.back, false);
                buddy.back.SetBuddyBuff(buddy.front, false);
            }
            else if (buddy.isBack) gm.changeMng.NoUpdateChangeBuddy(buddy); // the front place is empty
            int[] starts = tuning.startPointList;
            speedMng.AddUnitProcess(buddy, starts.Length == 0 ? 0 : starts[Math.Min(number, starts.Length - 1)], ActiveBuddy);
        }

        // ---- displays -------------------------------------------------------------------------------------------

        private void CreateTrack()
        {
            speedMng = new(new() { waitTurn = tuning.turnSeconds, activePoint = tuning.goalPoint, startActivePoint = tuning.startPointList });
            bsViewer = templates.speedViewer.Copy(ownStrip);
            bsViewer.sceneObject.SetActive(true);
            bsViewer.Initialize();
            speedMng.bsViewer = bsViewer;
        }

        private BattleSpeedIcon CreateIcon(BattleSpeedIcon template, string goalSE, Func<BattleSpeedIcon, SpriteEffectController> arrival)
        {
            var icon = template.Copy(ownStrip);
            icon.sceneObject.SetActive(true);
            (icon.goalSE, icon.arrivalCall, icon.startingRenderQueue) = (goalSE, arrival, gm.renderQueue_unitPanel);
            bsViewer.AddSpeedIcon(icon);
            return icon;
        }

        private void ShowOpponent()
        {
            bLeagueName = templates.bUILeaugeName.Copy(opponentStrip);
            bLeagueName.sceneObject.SetActive(true);
            bLeagueName.Initialize(ed.otherLeagueTeam.playerName);
            var id = ed.otherLeagueTeam.playerID;
            bLeagueName.SetActiveCPU(!ed.isCompleteLeagueTutorialBattle || ed.IsS10CPU(id) || ed.IsCPUDataStatus(id, false));
        }

        private BattleRemain CreateRemain(Remain remain, bool isMine)
        {
            var template = isMine ? templates.playerRemain : templates.enemyRemain;
            var row = template.Copy(isMine ? ownStrip : opponentStrip);
            row.sceneObject.SetActive(true);
            row.particleCreate = () => gm.CreateParticle(gm.container.unitPanel, gm.renderQueue_unitPanel);
            row.SetSE(tuning.sound.RemainDownSE_From, tuning.sound.RemainDownSE_To);
            row.Initialize(remain);
            return row;
        }

        // ---- entering the field ---------------------------------------------------------------------------------

        public override void SetMapGimmick()
        {
            GimmickSetup();
            PlaceRandomField();
            foreach (var gimmick in gm.gimmicks) gimmick.AddLoadList();
        }

        /// <summary>Both sides enter together, in the same order on both devices.</summary>
        public override void LoadEnd()
        {
            for (int i = 0; i < Places; i++)
            {
                Place(hostDeck[i], i, static own => own);
                Place(guestDeck[i], i, own => gm.container.map.GetEnterPositions(i + 1) is [var entrance, ..]
                    ? Map.ToPosition(entrance) : new(SystemConfig.virtualScreenWidth - own.x, own.y));
            }
            gm.PushCharacterUpdate();
            foreach (var unit in gm.GetFrontUnits()) gm.waveMng.MyDeckEmit(unit);
            gm.waveMng.WaveCountIncrement();
            gm.MountBackUnits();
        }

        private void Place(BuddyUnit buddy, int floor, Func<Vector2, Vector2> find)
        {
            if (!buddy.isFront) return;
            buddy.front.mapPosition = MapToAreaCenter(find(Map.ToPosition(gm.container.map.deployFloors[floor])));
            gm.AddPushUnit(buddy.front);
        }
    }
}

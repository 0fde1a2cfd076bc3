using System.Collections;
using Net;
using static BattleTutorialManager.CheckPoint;
using static GameConfig;

public partial class GameManager
{
    /// <summary>A solo battle: three places, with a friend's unit at the last one, against the enemies of the maps.</summary>
    public partial class BattleProcessSolo : BattleProcessSupport
    {
        protected const int Places = 3;
        private const int FriendsPlace = 4;

        /// <summary>For each place, the front unit and its partner.</summary>
        protected CharaData[] myDeck = [];
        /// <summary>Whether this is the very first battle of the game, and whether its end has begun.</summary>
        private bool isInAppGame, inAppFinish;
        private bool hasToldOfPouches;

        public override void Initialize()
        {
            isInAppGame = ed.IsInAppFirstBattle;
            var container = gm.container;
            container.battleTowerManager.sceneObject.SetActive(false);
            container.networkTimer.sceneObject.SetActive(false);
            CreatePlaces(true);
            container.autoIcon.sceneObject.SetActive(isAutoMode);
            container.speedIcon.sceneObject.SetActive(isAutoMode);
        }

        /// <param name="hasBack">Whether there can be a partner behind the front unit.</param>
        protected void CreatePlaces(bool hasBack, int count = Places)
        {
            _deck = new BuddyUnit[count];
            for (int i = 0; i < count; i++)
            {
                var buddy = _deck[i] = gm.CreateBuddyUnit<CharacterUnit>(gm.container.unitFrameParents[i], hasBack);
                buddy.SetHp(gm.GetHP, gm.GetMaxHP);
                buddy.SetSimulateHP(gm.SimulateHp);
                buddy.SetNumber(i);
                buddy.frame.SetPlayerNumber(0);
            }
        }

        public override void InterruptedSetUp() => CheckInterruptedData(ImmediateInterruptedData);

        /// <summary>Ignores records that only contain the teams: they were written for other modes.</summary>
        protected virtual void ImmediateInterruptedData(BattleInterruptedData saved) => myDeck = saved.useInterruption ? saved.startUnits : [];

        /// <summary>The units that fight, unless a saved battle says otherwise.</summary>
        protected virtual IEnumerable<CharaData> chosenUnits => ed.getCurrentTeamAddFriendCharaDatas;

        protected virtual BattleMode mode => BattleMode.Normal;

        protected void FindUnits()
        {
            if (!isInterruptedCheck) CheckInterruptedData(ImmediateInterruptedData);
            if (myDeck.Length == 0) myDeck = [.. chosenUnits.Select(static chara => chara?.Clone())];
        }

        public override void InterruptedInternal(BattleInterruptedData data) => data.startUnits = myDeck;

        public override IEnumerator StartUp()
        {
            FindUnits();
            var saved = gm.interruptedData;
            gm.mapManager.seed = saved?.map.seed ?? (int)gm.seeds();
            gm.mapManager.CreateWaveList();
            saved?.map.Reflect(gm.mapManager);
            yield return SetUpTeam(saved, mode);
        }

        /// <param name="saved">The battle to resume, or null.</param>
        protected IEnumerator SetUpTeam(BattleInterruptedData saved, BattleMode mode)
        {
            yield return PreLoadThumbnailIconTexture(myDeck);
            for (int i = myDeck.Length - 1; i >= 0; i--)
            {
                if (myDeck[i] != null) SetUpUnit(i, saved?.deck.ElementAtOrDefault(i / 2), mode);
            }
            for (int i = _deck.Length - 1; i >= 0; i--) PairUp(_deck[i], saved != null);
            if (saved == null) yield break;
            // This comes after the partners have raised the team's maximum HP.
            foreach (var (team, places) in saved.deck.Chunk(Places).Index())
            {
                if (Array.ConvertAll(places, static place => place.GetUnit(true))
                    .FirstOrDefault(static unit => unit.isRecord) is { } member) GetTeamHP(team).value = member.hp;
            }
            for (int i = _deck.Length - 1; i >= 0; i--)
            {
                if (saved.deck.ElementAtOrDefault(i) is null or { change: true }) gm.changeMng.NoUpdateChangeBuddy(_deck[i]);
            }
        }

        /// <summary>The remaining HP of a team, which its units share.</summary>
        protected virtual Counter GetTeamHP(int team) => gm.currentHP;

        private void SetUpUnit(int place, BattleInterruptedData.InterruptedBuddy saved, BattleMode mode)
        {
            var (buddy, isFront) = (_deck[place / 2], place % 2 == 0);
            var unit = SetUnitData(isFront ? buddy.front : buddy.back, myDeck[place], mode, place == FriendsPlace && mode == BattleMode.Normal);
            if (deck.Contains(buddy)) LoadUnit(unit); // the other teams are loaded later
            if (saved == null) return;
            saved.GetUnit(isFront).Reflect(unit, true, ref gm.unitCurrentUniqueId);
            unit.UpdateChakraGauge();
        }

        private void PairUp(BuddyUnit buddy, bool isSaved)
        {
            buddy.frame.AttrInit(buddy);
            if (!buddy.isBack) return;
            if (buddy.isFront)
            {
                buddy.front.SetBuddyBuff(buddy.back, isSaved);
                buddy.back.SetBuddyBuff(buddy.front, isSaved);
            }
            else gm.changeMng.SetChangeBuddy(buddy); // the front place is empty
        }

        public override void LoadEnd()
        {
            DeployFloorUnits(deck);
            if (isInterruptedSetUp) Array.ForEach(gm.interruptedData.enemies, BringBack);
            gm.MountBackUnits();
            if (isAutoMode) gm.SetupAutoPlayPlate(); // its options depend on the team's techniques
        }

        private void BringBack(CharacterUnit.InterruptedUnit saved)
        {
            var wave = saved.waveData;
            gm.CreateWaveUnit(
                (uint)wave.info.id, wave.info.level, wave.enemyType, saved.ReflectLite, enemy => saved.Reflect(enemy, false, ref gm.unitCurrentUniqueId));
            saved.Setup();
        }

        public override void NextLoadMap() => gm.container.vsLifeGauge.sceneObject.SetActive(false);

        // ---- phases ---------------------------------------------------------------------------------------------

        public override void Update()
        {
            switch (phase)
            {
                case Phase.Start:
                    CreateEnemyAtTurnStart();
                    phase = isInterruptedSetUp ? Phase.TurnChange : Phase.RefreshWait;
                    break;
                case Phase.RefreshWait: phase = Phase.WaveSetup; break;

                // Enemies that have just appeared may act before the player.
                case Phase.WaveSetup:
                    EnemyTurnSetup();
                    phase = Phase.WaveAttack;
                    break;
                case Phase.WaveAttack when UpdateEnemies(): phase = Phase.WaveAtkEnd; break;
                case Phase.WaveAtkEnd when !isEvent: EndEnemies(Phase.TurnChange); break;

                case Phase.TurnChange when !isEvent: ChangeTurn(); break;
                case Phase.Prepared when !isEvent: Prepare(); break;
                case Phase.Touch when !isEvent && UpdateChoice(): phase = Phase.Action; break;
                case Phase.Action: Act(); break;
                case Phase.Bind when UpdateBindMessage(): phase = Phase.TurnUpdate; break;
                case Phase.TurnUpdate when !isSyncEvent: // waits for the next boss, whose field effects apply from this turn on, however fast it loads
                    BuddyRefresh();
                    TurnUpdate();
                    if (isTurnOverBeforeEnemies) MissionTurnIncrement();
                    checkPoint = ActionEnd;
                    CheckDestroyToNextPhase(Phase.EnemyPrepared);
                    break;

                case Phase.EnemyPrepared when !isEvent:
                    CreateEnemyAtTurnNextStart();
                    foreach (var enemy in gm.GetEmUnits()) enemy.AIPreRefresh();
                    if (!isTurnOverBeforeEnemies) MissionTurnIncrement();
                    phase = Phase.EnemySetUp;
                    break;
                case Phase.EnemySetUp:
                    EnemyTurnSetup();
                    phase = Phase.EnemyAction;
                    break;
                case Phase.EnemyAction when UpdateEnemies(): phase = Phase.EnemyEnd; break;
                case Phase.EnemyEnd when !isEvent: EndEnemies(Phase.RefreshWait); break;

                case Phase.NextFloor when !isEvent && !isAction: NextFloor(); break;
                case Phase.RefreshGameClear: phase = Phase.GameClear; break;
                case Phase.GameClear when isInAppGame: FinishFirstBattle(); break;
                case Phase.GameClear: UpdateClear(); break;
                case Phase.RefreshGameOver: phase = Phase.GameOver; break;
                case Phase.GameOver: UpdateFailed(false); break;
                case Phase.GiveUp: UpdateFailed(true); break;
                case Phase.Recovery:
                    ResetMessage();
                    phase = Phase.RefreshWait;
                    break;
            }
        }

        /// <summary>Whether a turn is counted before the enemies act. The turn that wins is counted, too.</summary>
        protected virtual bool isTurnOverBeforeEnemies => true;

        private void ChangeTurn()
        {
            if (isInterruptedSetUp) isActiveEnemy = gm.interruptedData.isActiveEnemy; // the enemies of a resumed battle haven't just appeared
            SaveTurn();
            PreBuddyLastUpdate();
            TurnSetUp();
            SelectNextBuddy();
            TellWhoseTurn();
            BuddyChangeSetUp();
            checkPoint = TurnChangeStart;
            CheckDestroyToNextPhase(Phase.Prepared);
        }

        protected virtual void SaveTurn() => gm.UpdateInterruption();

        protected virtual void TellWhoseTurn() => ResetMessage();

        private void Prepare()
        {
            CreateEnemyAtTurnNextEnd();
            checkPoint = TurnChangeEnd;
            phase = currentBuddy is not { isFront: true } || currentBuddy.front.buff.isBind() ? Phase.Bind : Phase.Touch;
            UnitPreparation(phase == Phase.Touch);
            if (phase == Phase.Touch) TellOfPouches();
        }

        /// <summary>On the player's first day, explains how to pick up pouches as soon as there are some.</summary>
        private void TellOfPouches()
        {
            if (hasToldOfPouches || !selectPlayer || !ed.isFirstDay || !gm.itemMng.Any(static pouch => pouch.hasCome && pouch.isUseItem())) return;
            hasToldOfPouches = true;
            gm.container.helpMessage.ViewMessage(BattleHelpMessage.MessageType.Pouches);
        }

        private void Act()
        {
            gm.OtherInputUpdate();
            if (isAction) return;
            gm.markerMng.Clear();
            phase = Phase.TurnUpdate;
        }

        protected void EndEnemies(Phase next)
        {
            checkPoint = EnemyActionEnd;
            gm.markerMng.Clear();
            CheckDestroyToNextPhase(next);
            if (phase == Phase.RefreshWait) CreateEnemyAtTurnNextEnd();
            foreach (var enemy in gm.GetEmUnits()) enemy.AIRefresh();
        }

        private void FinishFirstBattle()
        {
            ResetMessage();
            if (inAppFinish || gm.finishEffect != null || gm.syncActions.Count > 0 || isAction || isEvent) return;
            inAppFinish = true;
            InAppFadeExit();
        }
    }
}

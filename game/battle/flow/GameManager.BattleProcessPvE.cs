using System.Collections;
using Net;
using static GameConfig;

public partial class GameManager
{
    /// <summary>
    /// The arena: a battle against another player's stored team. The units of each side share their HP. When the turns run out, the side with more HP left
    /// wins.
    /// </summary>
    public sealed class BattleProcessPvE : BattleProcessSolo
    {
        private static readonly Vector2 ToTheLeft = new(-1, 0);

        private readonly Counter pvpEmHP = new(), pvpEmMaxHP = new();
        private string PvPEnemyPlayerName = "";
        /// <summary>The opponent's units.</summary>
        private CharaData[] pvpDatas = [];
        /// <summary>The id of the opponent if it is a phantom.</summary>
        private ulong phantomId;
        private int pvpTurn, uniqueId;

        private static BattleNetworkTimer netTimer => instance.container.networkTimer;

        protected override bool hasNextMap => false;

        // ---- teams ----------------------------------------------------------------------------------------------

        public override void Initialize()
        {
            var container = gm.container;
            container.battleTowerManager.sceneObject.SetActive(false);
            CreatePlaces(false);
            if (!CheckInterruptedData(ImmediateInterruptedData)) gm.mapManager.SetRandomMap();
            pvpTurn = gm.interruptedData?.turn ?? ed.PvPParamData?.arenaTurn ?? new ArenaParamData().arenaTurn;
            container.vsLifeGauge.SetPvPMode(true, PvPEnemyPlayerName);
            container.vsLifeGauge.sceneObject.SetActive(true);
            container.vsLifeGauge.SetLife(pvpEmHP, pvpEmMaxHP);
            netTimer.sceneObject.SetActive(true);
            netTimer.ChangeClockLayout();
            netTimer.warningCount = GameUtility.cPvPWarningTurn;
            netTimer.UpdateCount(pvpTurn);
            foreach (var buddy in _deck) buddy.frame.SetPlayerNumber(0);
        }

        public override void InterruptedSetUp() { }

        /// <summary>Reads both teams, which were stored at the start of the battle.</summary>
        protected override void ImmediateInterruptedData(BattleInterruptedData saved)
        {
            (PvPEnemyPlayerName, myDeck, phantomId) = (saved.enemyPlayerName ?? "", saved.startUnits, saved.phantomId);
            pvpDatas = [.. saved.startEnemies.Where(static chara => chara is { chara_id: not 0 })];
        }

        public override void InterruptedInternal(BattleInterruptedData data) =>
            (data.turn, data.enemyPlayerName, data.startUnits, data.startEnemies, data.phantomId) = (pvpTurn, PvPEnemyPlayerName, myDeck, pvpDatas, phantomId);

        public override SpriteEffectController CreateShadowEffect(CharacterUnit unit) => CreateSideShadow(unit);

        public override IEnumerator StartUp()
        {
            gm.clearMng.clearEffectCall = gm.CreateVictoryEffect;
            gm.failedMng.FailedEffectCall = gm.CreateDefeatEffect;
            if (myDeck.Length == 0) myDeck = Array.ConvertAll(ed.getCurrentPvPTeamAddFriendCharaDatas, static chara => chara?.Clone());
            yield return SetUpTeam(gm.interruptedData, BattleMode.PvP);
            gm.unitPvPLength = pvpDatas.Length;
            AddPvPUnitMotionList();
        }

        /// <summary>Requests the figures of the opponent's units.</summary>
        private void AddPvPUnitMotionList()
        {
            foreach (var chara in pvpDatas)
            {
                var unit = ed.GetUnit(chara.chara_id, BattleMode.PvP);
                UnitSpriteCreate.instance.AddLoadList(GameUtility.OrderCreate(unit,
                    [ed.GetSkill(unit.skillIdPvP), ed.GetSkill(unit.sSkillIdPvP), ed.GetSkill(unit.getBattleLimitedIdPvP())]));
            }
        }

        public override void NextLoadMap() => pvpEmHP.value = pvpEmMaxHP.value = 0;

        public override void LoadEnd()
        {
            DeployFloorUnits(_deck);
            if (isInterruptedSetUp) BringBackEnemies();
            gm.SetupAutoPlayPlate();
        }

        private void BringBackEnemies()
        {
            var saved = gm.interruptedData.enemies;
            var enemies = pvpDatas.Take(saved.Length).Select(chara => EmitEmUnit(chara, default)).ToArray();
            ScaleLife();
            for (int i = 0; i < enemies.Length; i++) saved[i].Reflect(enemies[i], true, ref gm.unitCurrentUniqueId);
        }

        // ---- the opponent ---------------------------------------------------------------------------------------

        protected override void CreateEnemyAtTurnStart()
        {
            if (isInterruptedSetUp) return;
            for (int i = 0; i < pvpDatas.Length; i++) EmitEmUnit(pvpDatas[i], PlaceOf(i));
            ScaleLife();
        }

        protected override void CreateEnemyAtTurnNextStart() { }

        protected override void CreateEnemyAtTurnNextEnd() { }

        /// <summary>Returns the unit's entrance or, if there is none, the player's corresponding place on the other side.</summary>
        private Vector2 PlaceOf(int number)
        {
            var map = gm.container.map;
            if (map.GetEnterPositions(number + 1) is [var entrance, ..]) return Map.ToPosition(entrance);
            var own = Map.ToPosition(map.deployFloors[number]);
            return new(SystemConfig.virtualScreenWidth - own.x, own.y);
        }

        private CharacterEnemy EmitEmUnit(CharaData data, Vector2 place)
        {
            var enemy = new SceneObject("unit").Add<CharacterEnemy>();
            enemy.SetHPInt(GetPvPEmHP);
            enemy.SetMaxHPInt(GetPvPEmMaxHp);
            enemy.simulate = gm.EmSimulateHp;
            enemy.SetNumber(++uniqueId);
            gm.EmitEmUnit(data.Clone(), enemy);
            enemy.mapPosition = place;
            enemy.dir = ToTheLeft;
            enemy.SetHpBar(CreateHpBar, -1);
            return enemy;
        }

        private Counter GetPvPEmHP(int own)
        {
            pvpEmHP.value += own;
            return pvpEmHP;
        }

        private Counter GetPvPEmMaxHp(int own)
        {
            pvpEmMaxHP.value += own;
            return pvpEmMaxHP;
        }

        /// <summary>The HP of phantoms is already final, so it isn't scaled.</summary>
        private void ScaleLife()
        {
            if (!ed.IsPhantomDataId((long)phantomId)) SetPvPParamLife(pvpEmHP, pvpEmMaxHP);
        }

        public override bool BeatOffEnemy(CharacterUnit unit)
        {
            foreach (var other in gm.GetAllEmUnits().Where(other => other != unit).ToArray()) other.DeadAction();
            return true;
        }

        // ---- end of the battle ----------------------------------------------------------------------------------

        /// <summary>The last turn includes the enemies' response.</summary>
        protected override bool isTurnOverBeforeEnemies => false;

        protected override void MissionTurnIncrement() => netTimer.SetCount(--pvpTurn);

        protected override bool CheckAllDefenderDestroy() => gm.currentHP.value < 1 || pvpTurn < 1 && gm.currentHP.value < pvpEmHP.value;

        protected override bool CheckAllAttackerDestroy() => pvpEmHP.value < 1 || pvpTurn < 1 && pvpEmHP.value <= gm.currentHP.value;
    }
}

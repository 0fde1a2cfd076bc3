using Net;
using static CharacterBase;
using static GameConfig;

public partial class GameManager
{
    /// <summary>Creates the units and the field effects, either from the player's choice or from a saved battle.</summary>
    public abstract partial class BattleProcessSupport
    {
        private readonly List<int> thumbnailLoads = [];
        /// <summary>Whether a saved battle has been searched for.</summary>
        protected bool isInterruptedCheck;

        /// <summary>Whether a saved battle is being restored. This ends when the battle is saved again.</summary>
        protected bool isInterruptedSetUp => gm.waveMng.waveSkip;

        /// <param name="unit">If null, a new one is created.</param>
        protected CharacterUnit SetUnitData(CharacterUnit unit, CharaData data, BattleMode mode, bool isSupport)
        {
            if (unit == null) unit = new SceneObject("unit").Add<CharacterUnit>();
            unit.SetBattleMode(mode);
            gm.SettingUnit(data, unit, rules, isSupport);
            unit.StartUpBuff();
            unit.deadReceiveCall = DefeatUnit;
            unit.SetFieldBuff(gm.GetMyField(unit, true));
            unit.SetFieldBuffEnemy(gm.GetEmField(unit, false));
            unit.SetCurrentDeck(gm.GetMyUnits());
            unit.SetEnemyDeck(gm.GetEmUnits());
            unit.select = gm.GetMyTargetDeck;
            unit.SetComboSphere(() => gm.CreateComboSphereParticle(gm.container.panelCenter, gm.renderQueue_unitPanel));
            return unit;
        }

        protected static void LoadUnit(CharacterUnit unit) => UnitSpriteCreate.instance.AddLoadList(unit.order);

        /// <summary>Loads the thumbnails of a team, and ends when they are there.</summary>
        protected System.Collections.IEnumerator PreLoadThumbnailIconTexture(CharaData[] team)
        {
            thumbnailLoads.AddRange(ed.GetIconImageIds(team).Except(thumbnailLoads).ToList());
            bool isLoaded = false;
            ABRManager.instance.LoadUnitThumbnailTexture(thumbnailLoads, _ => isLoaded = true);
            while (!isLoaded) yield return null;
        }

        /// <summary>Restores the state of a saved battle. Returns false if there is none.</summary>
        /// <param name="read">Called with the record, even if it only contains the teams and no battle.</param>
        protected bool CheckInterruptedData(Action<BattleInterruptedData> read)
        {
            var saved = BattleInterruptedData.Load();
            if (saved.useInterruption && !ed.isInterrupted) saved = new(); // left over from another battle
            isInterruptedCheck = true;
            read?.Invoke(saved);
            gm.interruptedData = saved.useInterruption ? saved : null;
            if (!saved.useInterruption) return false;
            gm.ReflectDrops(saved);
            gm.gimmickDead = saved.gimmickDead;
            gm.turnRand = saved.turnRand;
            gm.maxDamage = saved.maxDamage;
            gm.maxjutu = saved.maxjutu;
            gm.interrputedTokkouList = saved.tokkouList;
            saved.BossBoostReflect(gm.friendBossBoost);
            (combo, index, _turn, _missionTurn) = (saved.maxCombo, saved.selectIndex, saved.currentTurn, saved.missionTurn);
            gm.mapManager.SetMapIndexInterruption(saved.map.mapIndex);
            gm.mapManager.SetBgMapIdInterruption((uint)saved.lastMapId);
            cachedChangeMapId = (uint)saved.lastMapId;
            return true;
        }

        /// <summary>Places the front units on the map. Those of a saved battle already have a position.</summary>
        protected void DeployFloorUnits(IEnumerable<BuddyUnit> buddies) => gm.DeployFloorUnits(buddies, !isInterruptedSetUp);

        protected void GimmickSetup()
        {
            if (isInterruptedSetUp)
            {
                foreach (var saved in gm.interruptedData.gimmicks) Add(saved.data, (gimmick, targets) => gimmick.Reflect(saved, targets));
            }
            else
            {
                foreach (var info in gm.container.map.mapGimmickList) Add(info.data, (gimmick, targets) => gimmick.MapInit(info, targets));
            }

            void Add(Gimmick.Data data, Action<Gimmick.IGimmick, IEnumerable<CharacterUnit>> begin)
            {
                var gimmick = Gimmick.Create.Get(data.type);
                if (gimmick == null) return;
                begin(gimmick, data.target switch
                {
                    Gimmick.Target.Defender => gm.GetMyUnits(),
                    Gimmick.Target.Attacker => gm.GetEmUnits(),
                    _ => gm.GetAliveAllUnits(),
                });
                gm.gimmicks.Add(gimmick);
            }
        }
    }
}

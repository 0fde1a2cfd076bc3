using static BattleItemLeagueData;
using static BattleItemManager;
using static GameUtility;

public partial class GameManager
{
    /// <summary>Potions move along the track, too, and appear on the field once they arrive.</summary>
    public sealed partial class BattleProcessLeague
    {
        private const float Percent = 0.01f;

        private List<Item> leagueItemList = [];
        /// <summary>The potion that is being taken. It says how long the effect lasts.</summary>
        private LeagueItemStatus getItemStatus;

        private BattleItemLeagueData itemData => tuning.itemData;
        private CharacterUnit taker => currentBuddy.front;

        private void SetUpItems()
        {
            var items = ed.GetLeagueItemDatas(ed.selectedSeasonId) ?? new();
            gm.itemMng.prevResultPvP = status => getItemStatus = status;
            SetUpExItem(items);
            leagueItemList = items.GetItemList(exTypeList.Count);
        }

        // ---- appearance on the field ----------------------------------------------------------------------------

        private void CheckEmitPotion()
        {
            for (int i = leagueItemList.Count - 1; i >= 0; i--)
            {
                if (leagueItemList[i].GetLeagueItemStatus() is { } status) Emit(status);
            }
        }

        private void Emit(LeagueItemStatus status)
        {
            bool isMystery = status.potionType == PotionType.ExRandom;
            if (isMystery && exTypeList.Count == 0) return;
            var potion = gm.itemMng.AddPotion(status);
            if (potion == null) return;
            speedMng.createIcon = () =>
            {
                var icon = CreateIcon(isMystery ? templates.exItemSpeedIcon : templates.itemSpeedIcon, tuning.sound.SpeedMeterGoalSE_Item, null);
                if (isMystery) icon.exCall = static place => instance.CreateOnSpeedGaugeEffect(place.transform);
                return icon;
            };
            speedMng.AddItemProcess(potion, status.speed, () => MountItem(status, potion));
        }

        private void MountItem(LeagueItemStatus status, BattleItemPotion potion)
        {
            status.wait = false;
            potion.TurnUpdate();
            if (status.item.info is { isGrowth: true, growth.isTime: true }) UpdateLeveUpItem(status.item.info.growth.getTime, potion);
        }

        private void UpdateLeveUpItem(float seconds, BattleItemPotion potion) => speedMng.AddTimerProcess(seconds, null, () =>
        {
            if (gm.itemMng.LevelUpItem(potion)) UpdateLeveUpItem(seconds, potion);
        });

        // ---- effects --------------------------------------------------------------------------------------------

        public override void UsePotion(PotionType type, ItemLevelType level)
        {
            switch (type)
            {
                case PotionType.AtkUp: SetItemBuff(StrengthenItemType.Attack, level, false); break;
                case PotionType.SpeedUp: SetItemBuff(StrengthenItemType.Speed, level, false); break;
                case PotionType.AtkDown: SetItemBuff(StrengthenItemType.Attack, level, true); break;
                case PotionType.SpeedDown: SetItemBuff(StrengthenItemType.Speed, level, true); break;
                case PotionType.Multiple: BoostUnseen(level); break;
                case PotionType.ChangeRange:
                    var time = getItemStatus.getTot;
                    ForPlaces(level, buddy => AddRangeItemTarget(buddy, time.getTurn, time.getTime));
                    break;
                case PotionType.ResetDebuff: ForPlaces(level, AddDispelItemTarget); break;
                case PotionType.Bind: BindOnTrack(level); break;
            }
        }

        /// <param name="inverse">Whether the other side is weakened instead.</param>
        private void SetItemBuff(StrengthenItemType what, ItemLevelType level, bool inverse)
        {
            var (side, status) = (isHostTurn != inverse ? hostItemBuff : guestItemBuff, getItemStatus);
            side.SetValue(what, status, itemData, level, inverse);
            RunOut(status, rest => side.UpdateStatus(status, rest), () => side.RemoveStatus(status));
        }

        /// <summary>Effects with a duration in seconds end on the track.</summary>
        private void RunOut(LeagueItemStatus status, Action<float> update, Action end)
        {
            if (!status.getTot.isTime) return;
            update(status.getTot.getTime); // the timer only reports the time while the track moves
            speedMng.AddTimerProcess(status.getTot.getTime, update, end);
        }

        /// <summary>Strengthens units without showing an icon.</summary>
        private void BoostUnseen(ItemLevelType level)
        {
            var status = getItemStatus;
            CharacterUnit[] boosted = level == ItemLevelType.Normal ? [taker] : [.. BuddyUnit.GetFrontUnits(FriendPlaces)];
            foreach (var unit in boosted)
            {
                unit.hide.itemAtkUp.SetValue(status, itemData.hideAtkUp.GetStatus(level) * Percent, 1);
                unit.hide.itemSpdUp.SetValue(status, itemData.hideSpdUp.GetStatus(level) * Percent, 1);
            }
            RunOut(status,
                rest => Array.ForEach(boosted, unit => unit.hide.UpdateItemStatus(status, rest)),
                () => Array.ForEach(boosted, unit => unit.hide.RemoveItemStatus(status)));
        }

        /// <summary>Sets a point on the track that binds the next unit to pass it. That of a normal potion can bind units of both sides.</summary>
        private void BindOnTrack(ItemLevelType level)
        {
            const int Hosts = 1, Guests = 2;
            int target = level == ItemLevelType.Normal ? Hosts | Guests : taker.isDefender ? Guests : Hosts;
            speedMng.AddBindPoint((int)(gm.RandomValue * tuning.goalPoint), target,
                level switch { ItemLevelType.Normal => 1, ItemLevelType.Rare => 2, _ => 4 });
        }

        // ---- what players see -----------------------------------------------------------------------------------

        public override void GetPotion(PotionType type, ItemLevelType level, Vector2 point)
        {
            switch (type)
            {
                case PotionType.Heal:
                    Play(SE_Type.SE_GET_HEAL_ITEM_AUDIO);
                    foreach (var unit in Receivers(level)) CalculateItemHeal(unit, itemData.healRate.GetStatus(level) * Percent, level);
                    break;
                case PotionType.AtkUp or PotionType.SpeedUp: ItemBuffEffect(gm.CreateStatusUpEffect, FriendsOf(taker)); break;
                case PotionType.AtkDown or PotionType.SpeedDown:
                    ItemBuffEffect(gm.CreateStatusDownEffect, isHostTurn ? gm.GetEmUnits() : gm.GetMyUnits());
                    break;
                case PotionType.ExChakra: taker.ChakraMax(); break;
                case PotionType.Multiple:
                    Play(SE_Type.SE_GET_HEAL_ITEM_AUDIO);
                    GiveChakra(taker, itemData.chakra, level, point);
                    break;
                case PotionType.ExRandom: DrawExItem(); break;
                default: base.GetPotion(type, level, point); break;
            }
        }

        private void CalculateItemHeal(CharacterUnit unit, float rate, ItemLevelType level)
        {
            if (!unit.isFieldMount || !unit.isAlive) return;
            int heal = Math.Min(unit.maxHp - unit.hp, (int)MathF.Ceiling(unit.maxHp * rate));
            unit.hp += heal;
            gm.EmitHealLabel(heal, true, unit);
            gm.PlayHealCharaEffect(unit, level, false);
        }

        private void ItemBuffEffect(Func<Transform, SpriteEffectController> create, IEnumerable<CharacterUnit> units)
        {
            foreach (var unit in units) PlayOnce(create(unit.ControllerTrans));
        }
    }
}

using GameBattle;
using Gimmick;
using Utility;
using static BattleItemLeagueData;
using static BattleItemManager;
using ExTarget = BattleItemLeagueData.Target;

public partial class GameManager
{
    /// <summary>Mystery scrolls, whose effect is only known when one is read. They have their own random numbers, which are the same on both devices.</summary>
    public sealed partial class BattleProcessLeague
    {
        private const string OpeningScroll = "ex_item_0001_hatenamakimono", TitlePart = "moji";

        /// <summary>The effects that a scroll may still have.</summary>
        private List<RandomExItem> exTypeList = [];
        private RandomMT exSeed;
        private Gimmick.Type? exGimmickType;
        private Vector2 exFieldPoint;
        /// <summary>The effect of the last scroll; null if it was empty.</summary>
        public RandomExItem selectExItem { get; private set; }
        private SpriteEffectController selectOpenExEffect;
        private readonly Controller gCtrl = new();

        private void SetUpExItem(LeagueItemInfo items)
        {
            exSeed = gm.CreateMT();
            gCtrl.SetArea(new(TouchArea.x - halfScreen.x, TouchArea.y - halfScreen.y, TouchArea.width, TouchArea.height));
            gCtrl.SetCreateUI(parent => gm.CreateUISprite(parent));
            exTypeList = [.. items.GetExTypes().Select(type => new RandomExItem(type, items.GetProbability(type))
            {
                effect = itemData.GetExContains((int)type).effect, oneSelect = type == RandomExType.RandomField,
            }).Where(item => item.prob > 0 && (item.type != RandomExType.RandomField || ChooseField(items)))];
        }

        /// <summary>Returns false if there is no field to choose from.</summary>
        private bool ChooseField(LeagueItemInfo items)
        {
            var fields = items.GetGimmickTypeList().Where(type => tuning.itemFields.Exists(field => field.data.type == type))
                .Select(type => (type, weight: items.GetProbability(type))).Where(static field => field.weight > 0).ToList();
            if (fields.Count == 0) return false;
            exGimmickType = fields[Draw(fields.ConvertAll(static field => field.weight))].type;
            return true;
        }

        /// <summary>Returns a random index according to the weights.</summary>
        private int Draw(List<int> weights)
        {
            int rest = exSeed.Next(weights.Sum());
            for (int i = 0; i < weights.Count; i++)
            {
                if (rest < weights[i]) return i;
                rest -= weights[i];
            }
            return -1;
        }

        /// <summary>Places the field on the map from the start. It is invisible until a scroll activates it.</summary>
        private void PlaceRandomField()
        {
            if (exGimmickType is not { } type) return;
            if (itemData.exParam.exItemPointList.Find(entry => entry.mapId == gm.container.map.mapId) is { points.Count: > 0 } found)
                exFieldPoint = found.points[exSeed.Next(found.points.Count)];
            var fields = tuning.itemFields.FindAll(field => field.data.type == type);
            var chosen = fields[exSeed.Next(fields.Count)];
            foreach (var wave in chosen.waves)
            {
                var gimmick = Gimmick.Create.Get(type);
                gimmick.WaveInit(chosen.data, wave, exFieldPoint, wave == chosen.waves[^1], gCtrl);
                EffectSpriteCreate.instance.AddLoadGimmick(wave.map);
                gm.gimmicks.Add(gimmick);
            }
        }

        // ---- reading a scroll -----------------------------------------------------------------------------------

        /// <summary>A unit whose move ends on a scroll reads it before it attacks.</summary>
        private void ExItemAction(Vector2 point)
        {
            foreach (var potion in gm.itemMng.Where(potion => potion.potionType == PotionType.ExRandom && potion.isUseItem() && potion.IsHit(point)).ToList())
            {
                gm.actionMng.SetInfo(taker, new ItemActionInfo
                {
                    selectPos = point, item = potion, effectCreate = GetExEffect, waitCall = WaitExEffect, labelPointCall = LabelPointCallback,
                    endCall = ExCommit,
                    targetCall = () => selectExItem?.target ?? [],
                });
            }
        }

        /// <summary>Draws the scroll's effect. If another scroll took the last one, this one is empty.</summary>
        private void DrawExItem()
        {
            selectExItem = exTypeList.Count == 0 ? null : SelectExItem();
            if (selectExItem is not { } drawn) return;
            var about = itemData.GetExContains((int)drawn.type);
            (drawn.user, drawn.target, drawn.pointType) = (taker, [.. TargetsOf(about)], (EffectPoint)about.effectPoint);
            if (drawn.type == RandomExType.RandomField) gCtrl.SetTargetList(TargetsOf(about));
            if (drawn.type == RandomExType.PointChange) Scatter([.. drawn.target]);
            foreach (var unit in drawn.target) unit.SetExImpact(drawn, itemData.exParam);
            OpenScroll(drawn.type);
        }

        private RandomExItem SelectExItem()
        {
            var drawn = exTypeList[^(1 + Draw([.. exTypeList.Select(static item => item.prob).Reverse()]))]; // counted from the end of the list
            if (drawn.oneSelect) exTypeList.Remove(drawn);
            return drawn;
        }

        /// <summary>
        /// Returns the targets from the current reader's point of view. They are searched at each enumeration, because a field also affects units that appear
        /// later.
        /// </summary>
        private IEnumerable<CharacterUnit> TargetsOf(ExTypeContains about)
        {
            var (reader, place, isHost) = (taker, currentBuddy, isHostTurn);
            return Find();

            IEnumerable<CharacterUnit> Find()
            {
                var units = (ExTarget)about.selectType switch
                {
                    ExTarget.Self => [reader],
                    ExTarget.Friend => FriendsOf(reader),
                    ExTarget.Foe => isHost ? gm.GetEmUnits() : gm.GetMyUnits(),
                    _ => gm.GetAliveAllUnits(),
                };
                foreach (var unit in units)
                    if (!about.IsInoreSelf || unit.currentBuddy != place) yield return unit;
            }
        }

        /// <summary>Shuffles the units' positions.</summary>
        private void Scatter(CharacterUnit[] units)
        {
            for (int i = units.Length; i > 1; i--)
            {
                var (one, other) = (units[i - 1], units[exSeed.Next(i)]);
                (one.mapPosition, other.mapPosition) = (other.mapPosition, one.mapPosition);
            }
        }

        private void OpenScroll(RandomExType type)
        {
            selectOpenExEffect = gm.CreateExItemEffect(OpeningScroll, true);
            if (selectOpenExEffect == null) return;
            var label = gm.CreateUILabel(gm.container.panelHudUnder);
            if (label != null)
            {
                itemData.exParam.titleSetting.SettingUILabel(label);
                (label.color, label.effect, label.effectColor) = (Color.black, LabelEffect.Outline, Color.white);
                label.text = type == RandomExType.RandomField ? itemData.GetExFieldString((int)exGimmickType) : itemData.GetExTitleString((int)type, true);
                gm.AddTask(new FollowLabel(label, selectOpenExEffect, TitlePart));
            }
            selectOpenExEffect.SetPlayEndDestroy(true);
            selectOpenExEffect.PlayEffect();
        }

        private bool WaitExEffect() => selectOpenExEffect != null && selectOpenExEffect.isPlay;

        private SpriteEffectController GetExEffect()
        {
            if (selectExItem is not { } item) return null;
            var effect = gm.CreateExItemEffect(item.effect, false);
            if (effect == null) return null;
            var point = item.pointType != EffectPoint.User ? Vector2.zero : item.type == RandomExType.RandomField ? exFieldPoint : item.user.viewPosition;
            effect.transform.localPosition = new(GameUtility.mirrorWorld ? -point.x : point.x, -point.y);
            effect.SetTarget([.. item.target.Select(static unit => unit.callObject).Where(static target => target != null)]);
            effect.SendConstroller(found =>
            {
                gm.SSControllerMapTransfer(found);
                var camera = found == null ? null : found.sceneObject.FindBelow("C_camera");
                if (camera != null) gm.SafeTargetFollowRoot(camera.transform, camera.transform);
            });
            return effect;
        }

        private void LabelPointCallback()
        {
            if (selectExItem == null) return;
            foreach (var unit in selectExItem.target) unit.ExImpactSimulate();
            StartField();
        }

        private void ExCommit()
        {
            gm.itemMng.ItemRefresh();
            if (selectExItem is not { } item) return;
            if (item.type == RandomExType.Damage && isHostTurn == isStartHost) lbr.exUseDamageCount++;
            foreach (var unit in item.target) unit.ExImpactCommit();
            foreach (var unit in item.target) unit.CheckAlive();
            StartField();
        }

        private void StartField()
        {
            if (selectExItem.type == RandomExType.RandomField) gCtrl.Start();
        }
    }

    /// <summary>A title that follows a part of its effect, and ends with it.</summary>
    private sealed class FollowLabel(UILabel label, SpriteEffectController target, string nodeName) : ITask
    {
        private SSPart node;

        public bool isEnd => label == null || target == null;

        public void Setup() => label.sceneObject.SetActive(false);

        public void UpdateReset() { }

        public void Update()
        {
            if (isEnd || !target.isRoot) return;
            if (node == null && target.sceneObject.FindBelow(nodeName) is var found && found != null) node = found.Get<SSPart>();
            if (node == null) return;
            label.sceneObject.SetActive(true);
            label.transform.position = node.transform.position;
            label.transform.localScale = node.transform.localScale;
            label.alpha = node.getOpacity;
        }

        public void Final()
        {
            if (label != null) Destroy(label.sceneObject);
        }
    }
}

using System.Collections;
using Net;
using static TransitMode;

public partial class HomeManager
{
    /// <summary>The cards of the team. The leader's card is loaded at once, the others when the table is first turned.</summary>
    private sealed class PageHome(HomeManager manager, Transform root) : PageBase(manager, root)
    {
        private static readonly Vector3 InfoHidden = new(-2000, 450, 0), InfoShown = new(-630, 450, 0);

        private readonly DataPageHome data = manager.dataPageHome;
        private int selectId = -1;
        /// <summary>Changes when the page ends, so that cards that are still loading are discarded.</summary>
        private int run;
        /// <summary>Kept, because a new delegate in each frame would allocate memory.</summary>
        private Action showVisitors;

        public override bool isOnTransitMode(TransitMode mode) => mode is Home_Home or Home_Image or Home_MissionStoryCommonTop or Home_AchievementCommonTop;

        public override void Start()
        {
            base.Start();
            selectId = -1;
            ed.userInfo.TransitHomeReset();
            data.rollListAdviser.SetIListItem();
            data.homeCharaInfo.transform.localPosition = InfoHidden;
            data.homeGuideIconManager.Initialize(data.rollListAdviser);
            ed.isDisableTelop = ed.isDisableBeginnerAchievement = false;
            manager.UpdateBadges();
            manager.AnnounceFirstTask();
            manager.StartRoutine(LoadLeaderCardTextrue());
            OnDemandManager.FetchGashaAhead();
            LockModes();
            if (TutorialManager.isInstance) tutorial.PlayTutorialEvent(true);
        }

        /// <summary>During a lesson, locks all modes except the one that the lesson needs.</summary>
        private void LockModes()
        {
            var step = TutorialManager.isInstance ? sm.getNowPlayTutorialData : null;
            bool isLed = step is { category: (ushort)TutorialDataAsset.Categorys.StartEvent };
            foreach (var mode in data.rollListAdviser.homeListItems)
            {
                mode.isOn = !isLed || mode.index == step.reelButtonId;
                if (mode.isOn) Destroy(mode.Get<TutorialEventDelete>());
                else mode.sceneObject.GetOrAdd<TutorialEventDelete>(); // the player could move it to the middle and tap it
            }
            data.rollListAdviser.wanted = isLed ? step.reelButtonId : -1;
        }

        public override void End()
        {
            base.End();
            run++;
            data.Clear();
            data.turnTable.ClosePage();
        }

        public override void Update()
        {
            base.Update();
            if (isOn) nm.LookForVisitors(showVisitors ??= ShowVisitors);
            if (isOn && isOnChanged && !ed.isNowTutorialPlay) um.POPUP_StartQueues();
            ArrangeCards();
        }

        private void ShowVisitors()
        {
            if (CommonManager.isInstance) cm.FooterIconRequestCount();
            if (manager != null) manager.ShowNewMail();
        }

        private static UIManager um => UIManager.instance;

        private static List<CharaData> Team => [.. (ed.getCurrentTeamCharaDatas ?? []).Where(static chara => chara is { chara_id: not 0 })];

        private IEnumerator LoadLeaderCardTextrue()
        {
            var (table, begun) = (data.turnTable, run);
            table.SetCardLoading(true);
            table.ResetTurnTable();
            table.DestroyChild();
            data.turnCharas.Clear();
            foreach (var chara in Team.Take(1)) yield return LoadCardTextrue(chara, begun);
            if (begun != run) yield break;
            table.SetHoldCallback(HomeCardLongPressCallback);
            table.SetSelectCallback(HomeCardSelectCallback);
            table.SetLoadCallback(turn => manager.StartRoutine(LoadMemberCardTextrue(turn)));
            table.FinishLoadLeader();
            HomeCardSelectCallback(0);
            table.SetCardLoading(false);
        }

        private IEnumerator LoadMemberCardTextrue(Action loaded)
        {
            var (table, team, begun) = (data.turnTable, Team, run);
            table.SetCardLoading(true);
            if (table.GetChildCount < 2 && team.Count > 1)
            {
                if (CommonManager.isInstance) cm.ConnectOpen(); // the player is waiting for the table to turn
                foreach (var chara in team.Skip(1)) yield return LoadCardTextrue(chara, begun);
                if (CommonManager.isInstance) cm.ConnectClose();
            }
            if (begun != run) yield break;
            table.SetCardLoading(false);
            loaded();
        }

        private IEnumerator LoadCardTextrue(CharaData chara, int begun)
        {
            Texture picture = null;
            var unit = ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal);
            yield return ABRManager.instance.LoadUnitCardTextureCoroutine(unit.cardImageId, loaded => picture = loaded);
            if (begun != run) yield break;
            var place = new SceneObject("card") { layer = data.turnTable.sceneObject.layer };
            place.transform.parent = data.turnTable.transform;
            var shadow = Stand(picture, unit, place.transform, "Shadow");
            shadow.cardTexture.color = Color.black;
            shadow.sceneObject.Add<UIWidget>().alpha = 0.3f;
            shadow.transform.localPosition += new Vector3(-7, 1);
            Stand(picture, unit, place.transform, "Card").Initialize(picture, unit);
            data.turnCharas[data.turnTable.GetChildCount] = chara;
            data.turnTable.AddTrans(place.Add<UIWidget>());
        }

        private UnitCardBase Stand(Texture picture, Unit unit, Transform place, string name)
        {
            var card = data.unitCardBase.Copy(place).Get<UnitCardBase>();
            card.name = name;
            card.Initialize(picture);
            card.ReflectTrimming(ExternalData.rm.GetCardTrimming((int)unit.id, TrimmingCardType.HomeTop));
            data.unitCardBases.Add(card);
            return card;
        }

        /// <summary>Gives the cards the shade of their place, and draws them over those further back. Only the first one has sparks.</summary>
        private void ArrangeCards()
        {
            foreach (var card in data.unitCardBases)
            {
                if (card == null) continue;
                var place = card.transform.parent.Get<UIWidget>();
                bool isShadow = card.cardTexture.color == Color.black;
                if (!isShadow) card.cardTexture.color = place.color;
                // However many cards there are, the first one is drawn below home's buttons.
                card.cardTexture.depth = (isShadow ? 22 : 23) - 2 * ((place.depth + data.turnTable.GetChildCount) / 2);
                var sparks = card.Get<PixelPerUnit>();
                if (isShadow || sparks == null) continue;
                if (place.color == Color.white) sparks.Play();
                else sparks.Stop();
            }
        }

        private void HomeCardSelectCallback(int slot)
        {
            if (slot == selectId) return;
            selectId = slot;
            if (data.turnCharas.TryGetValue(slot, out var chara)) data.homeCharaInfo.SetData(ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal));
            SetCharaInfo();
        }

        /// <summary>Slides in the name and the stars.</summary>
        private void SetCharaInfo()
        {
            var slide = data.uiOperator;
            (slide.animeTimeIn, slide.animeTimeOut) = (0.1f, 0.1f);
            (slide.equationsIn, slide.equationsOut) = (Easing.Equations.CircEaseIn, Easing.Equations.CircEaseOut);
            slide.Initialize(UIOperator.eAnime.Slide, InfoHidden, InfoShown, null, null);
            slide.Open();
        }

        private void HomeCardLongPressCallback(int slot)
        {
            if (!data.turnCharas.TryGetValue(slot, out var chara)) return;
            ed.SetSelectCharaData(chara);
            Play(SE_Type.SE_SELECT);
            sm.Go(UnitDetail_Status);
        }
    }
}

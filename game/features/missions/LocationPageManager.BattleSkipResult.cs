using System.Collections;
using static BattleSkipDropInfoListItem;
using static TransitMode;

/// <summary>Shows the rewards of the skipped battles one by one, then in total, while the sky changes from morning to night.</summary>
public partial class LocationPageManager
{
    [Serializable]
    public class DataPageLocationBattleSkipResult
    {
        public InfiniteScrollBattleSkipDropInfoList infiniteScrollList;
        public UILabel dropInfoIndexLabel, okLabel;
        public UIButton okButton;
        public UISprite maskBgSprite;
        public TweenColor skipBgTweener;
        /// <summary>While the button is grey, a tap anywhere speeds up the animation.</summary>
        public SceneObject skipColliderObj;
    }

    public DataPageLocationBattleSkipResult dataPageLocationBattleSkipResult = new();

    private PageLocationBattleSkipResult skipResult;

    public void OnClickBattleSkipResultOk() => skipResult.OnClickOk();

    public void OnClickBattleSkipResultEffectSkip()
    {
        Play(SE_Type.SE_SELECT);
        dataPageLocationBattleSkipResult.infiniteScrollList.TotalRewardInfo.SkipAction();
    }

    private sealed class PageLocationBattleSkipResult(LocationPageManager manager, Transform root) : PageBase(manager, root)
    {
        private enum Step { Result, TotalResult_Exp, Finish }

        private const int RESULT_SCROLL_WAIT_FRAME = 20;

        private static readonly Color Morning = Color.white, Evening = new(0.996f, 0.668f, 0.469f), Night = new(0.211f, 0.379f, 0.727f);

        private readonly DataPageLocationBattleSkipResult data = manager.dataPageLocationBattleSkipResult;
        private Step nowState;
        /// <summary>Whether to skip to the last page.</summary>
        private bool isDropDown;

        public override bool isOnTransitMode(TransitMode mode) => mode == Location_BattleSkip_Result;

        public override void Start()
        {
            base.Start();
            LockBars(true);
            (nowState, isDropDown) = (Step.Result, false);
            SetMask(false);
            ChangeGrayOutMode(false);
            data.skipBgTweener.value = data.skipBgTweener.to = Morning;
            data.okLabel.text = ed.GetLanguageData("system_1254");
            data.infiniteScrollList.Initialize(ed.battleSkipRewards, InListItemChangeState, SetMask, ChangeGrayOutMode);
            data.infiniteScrollList.IsEnableScroll = false;
            manager.StartRoutine(TurnSheets());
        }

        public override void End()
        {
            base.End();
            LockBars(false);
        }

        private void SetMask(bool isOn) => data.maskBgSprite.enabled = isOn;

        private void ChangeGrayOutMode(bool isShut)
        {
            data.okButton.isEnabled = !isShut;
            data.skipColliderObj.SetActive(isShut);
        }

        private IEnumerator TurnSheets()
        {
            var list = data.infiniteScrollList;
            while (!IsTweensOpen) yield return null;
            while (!list.IsTotalIndex)
            {
                for (int wait = 0; wait < RESULT_SCROLL_WAIT_FRAME && !isDropDown; wait++) yield return null;
                bool isThere = false;
                list.SetAutoScroll(isDropDown ? list.max - 1 : list.NowIndex + 1, () => isThere = true);
                Play(SE_Type.SE_BATTLESKIP_CHANGEBG_AUDIO);
                while (!isThere) yield return null;
            }
            nowState = Step.TotalResult_Exp;
            data.okLabel.text = ed.GetLanguageData("common_name_372");
        }

        public override void Update()
        {
            base.Update();
            if (!isOn) return;
            var list = data.infiniteScrollList;
            if (nowState == Step.Finish) list.Settle();
            data.dropInfoIndexLabel.text = list.IsTotalIndex ? ed.GetLanguageData("system_1255")
                : ed.GetLanguageData("system_1253", list.NowIndex + 1);
        }

        private void InListItemChangeState(State state)
        {
            if (state == State.Exp) StartChangeBgColor(Evening);
            if (state != State.Result) return;
            StartChangeBgColor(Night);
            nowState = Step.Finish;
            data.infiniteScrollList.IsEnableScroll = true;
        }

        private void StartChangeBgColor(Color colour)
        {
            var sky = data.skipBgTweener;
            (sky.from, sky.to) = (sky.to, colour);
            sky.ResetToBeginning();
            sky.PlayForward();
            Play(SE_Type.SE_FLICK_AUDIO);
        }

        public void OnClickOk()
        {
            switch (nowState)
            {
                case Step.Result: isDropDown = true; break;
                case Step.TotalResult_Exp: data.infiniteScrollList.TotalRewardInfo.NextAction(); break;
                case Step.Finish: manager.StartRoutine(Leave()); break;
            }
        }

        private IEnumerator Leave()
        {
            SetMask(true);
            yield return BattleResultPageManager.Grant(ExternalData.PaymentItemType.DropComplete,
                ed.battleSkipDropCompleteRewards.ConvertAll(static line => new Net.BoxData(line)));
            SetMask(false);
            BackSelectMissionPage(isStageList: ed.GetLimitedMission(ed.missionId) is { count: < 1 });
        }
    }
}

using Net;
using static CommonPageManager.NextStepWindowType;
using static GameConfig;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>Suggests the next step of growth when a unit has grown and the player has seen the result.</summary>
public partial class CommonPageManager
{
    /// <summary>Values that combine two steps, such as <see cref="EvolveExceed"/>, let the player choose between them.</summary>
    public enum NextStepWindowType { Non, ExceedLimitMix, EvolveMix, Evolve, Evolve2, Deg, ExceedLimit, DegExceed, Evolve2Exceed, EvolveExceed, Exception }

    [Serializable]
    public sealed class DataPageCharaNextStepWindow : DataPageCharaListConfirm
    {
        /// <summary>Shown between the unit and its next form.</summary>
        public UISprite arrow;
        /// <summary>Describes the limit break, next to the unchanged unit.</summary>
        public UILabel exceedText;

        [NotKept] public Action onEvolve, onExceed;
        [NotKept] public bool isTwoBranch;

        public override void CreateButton(Action onYesClick, Action onNoClick)
        {
            if (isTwoBranch) CreateWays(onNoClick, onEvolve, onExceed);
            else base.CreateButton(onYesClick, onNoClick);
        }

        public override void UpdateUI()
        {
            base.UpdateUI();
            if (isTwoBranch)
            {
                string[] texts = ["system_1067", "system_1068", "system_1071"];
                for (int i = 0; i < texts.Length; i++) window.buttons[i].setting.SetLabelText(ed.GetLanguageData(texts[i]));
                grid.transform.localPosition += new Vector3(0, MakeRoomForWays(air: 24));
            }
            arrow.sceneObject.SetActive(grid.transform.childCount > 1);
            arrow.transform.localPosition = grid.transform.localPosition;
            exceedText.sceneObject.SetActive(isTwoBranch);
            if (!isTwoBranch) return;
            exceedText.text = PageCharaNextStepWindow.GetCharaNextStepWindowText(ExceedLimit);
            exceedText.transform.localPosition = exceedText.transform.localPosition with { y = grid.transform.localPosition.y - grid.cellHeight };
        }
    }

    public Transform rootPageCharaNextStepWindow;
    public DataPageCharaNextStepWindow dataPageCharaNextStepWindow = new();

    public PageCharaNextStepWindow pageCharaNextStepWindow { get; private set; }

    private void AddGrowthPages() => pages.AddPage(pageCharaNextStepWindow = new(this, rootPageCharaNextStepWindow));

    public sealed class PageCharaNextStepWindow : DialogPage
    {
        private readonly DataPageCharaNextStepWindow data;
        private NextStepWindowType nextStepWindowType;

        public PageCharaNextStepWindow(CommonPageManager manager, Transform root)
            : base(manager, root, Common_CharaNextStepWindow, manager.dataPageCharaNextStepWindow, manager.dataPageCharaNextStepWindow.windowLabel)
        {
            data = manager.dataPageCharaNextStepWindow;
            (data.onEvolve, data.onExceed) = (OnClickYes, OnClickCharaNextStepSecondYesButton);
        }

        private void OnClickCharaNextStepSecondYesButton()
        {
            Play(SE_Type.SE_SELECT);
            Leave(ExceedLimit_Top);
        }

        public void Open(NextStepWindowType type, CharaData chara)
        {
            bool isTwoBranch = type is DegExceed or Evolve2Exceed or EvolveExceed;
            if (data.isTwoBranch != isTwoBranch) data.DestoryWindow();
            (nextStepWindowType, data.isTwoBranch) = (type, isTwoBranch);
            var unit = ed.GetUnit(chara.chara_id, BattleMode.Normal);
            if (GetNextId(type, unit) is not (> 0 and var next)) data.CreateIconForGrid([chara], SortType.NextStepDialog_ExLimit);
            else
            {
                var grown = new CharaData
                {
                    chara_id = next, exlimit_count = chara.exlimit_count, skill_level = 1, grade = 1,
                    chara_level = type is Evolve or EvolveExceed ? 1 : chara.chara_level, // only an evolution starts again at level 1
                };
                data.CreateIconForGrid(isTwoBranch ? [chara, grown, chara] : [chara, grown], SortType.NextStepDialog, type switch
                {
                    Evolve or EvolveExceed => SortType.NextStepDialog_Evolve,
                    Evolve2 or Evolve2Exceed => SortType.NextStepDialog_Evolve_Glimmax,
                    _ => SortType.NextStepDialog_Evolve_Deg,
                }, SortType.NextStepDialog_ExLimit);
            }
            data.SetState(ed.GetFullName(unit.id), GetCharaNextStepWindowText(type), "", "", _ => Go(), FreeBackKey(null), false);
            Open(isScroll: false, closesPage: false);
            backKey = _ => OnClickNo();
        }

        private static uint GetNextId(NextStepWindowType type, Unit unit) => type switch
        {
            Evolve or EvolveExceed => unit.evoId,
            Evolve2 => unit.evo2Id,
            Deg => unit.degId,
            Evolve2Exceed or DegExceed => unit.IsDegEnabled() ? unit.degId : unit.evo2Id,
            _ => 0,
        };

        public static string GetCharaNextStepWindowText(NextStepWindowType type) => ed.GetLanguageData(type switch
        {
            ExceedLimitMix => "system_1066",
            EvolveMix => "system_1064",
            Evolve => "system_1062",
            Evolve2 or Deg => "system_1063",
            ExceedLimit => "system_1065",
            EvolveExceed => "system_1249",
            _ => "system_1072",
        });

        private void Go() => Leave(nextStepWindowType switch
        {
            ExceedLimitMix or EvolveMix => Mix_Top,
            Evolve or EvolveExceed => Evolve_Top,
            Evolve2 or Evolve2Exceed => GlimmaxEvolve_Top,
            Deg or DegExceed => RevertEvolve_Top,
            _ => ExceedLimit_Top,
        });

        private void Leave(TransitMode page)
        {
            Close();
            sm.Go(page);
        }
    }
}

public partial class CommonManager
{
    /// <summary>Called by pages that open after the result of a unit's growth. Suggests the next step, if there is one.</summary>
    public void CharaNextStepWindow()
    {
        if (!isReady || ed.selectCharaData is not { chara_id: not 0 } chara || TutorialManager.isInstance
            && TutorialManager.instance.IsOpenDescriptionPage()) return;
        var unit = ed.GetUnit(chara.chara_id, BattleMode.Normal);
        var type = (TransitMode)(sm.tempScene?.to ?? 0) switch
        {
            UnitDetail_Status_ExceedLimit => ExceedLimitMix,
            UnitDetail_Status_Evolve when chara.chara_level == 1 && unit.IsBattleUnit() => EvolveMix,
            UnitDetail_Status_Mix => FindMixNextStep(chara, unit),
            _ => Non,
        };
        if (type != Non) pageManager.pageCharaNextStepWindow.Open(type, chara);
    }

    /// <summary>Returns the next step for a unit at its highest level: its next form, or a limit break first.</summary>
    public static CommonPageManager.NextStepWindowType FindMixNextStep(CharaData chara, Unit unit)
    {
        bool canExceed = unit.IsExLimitEnabled(chara), isAtEnd = chara.chara_level >= unit.GetMaxLevel(chara);
        if (unit.IsEvoEnabled()) return !isAtEnd ? Non : canExceed ? EvolveExceed : Evolve;
        if ((unit.IsEvo2Enabled() || unit.IsDegEnabled()) && chara.chara_level == unit.GetMaxLevel(0))
        {
            if (!canExceed) return unit.IsEvo2Enabled() ? Evolve2 : Deg;
            // A unit that has broken a limit grows to its new highest level first.
            return unit.GetMaxLevel(chara) > unit.GetMaxLevel(0) ? Non : unit.IsEvo2Enabled() ? Evolve2Exceed : DegExceed;
        }
        return isAtEnd && canExceed ? ExceedLimit : Non;
    }
}

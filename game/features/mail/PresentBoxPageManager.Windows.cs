using static GameConfig;
using static TransitMode;

/// <summary>The windows that show which gifts were received.</summary>
public partial class PresentBoxPageManager
{
    [Serializable]
    public class DataPagePresentBoxConfirm : CommonDialogSetting
    {
        public SceneObject UnitIconAnchor, PresentItemIconAnchor;
        public UnitIconBase unitIconBase;
        public PresentIconBase presentItemIconBase;
        public UILabel detailLabel;
    }

    [Serializable]
    public class DataPagePresentBoxAllConfirm : CommonDialogSetting
    {
        public PaymentItemDialog gifts;
        public UILabel detailValue;
    }

    public DataPagePresentBoxConfirm dataPagePresentBoxConfirm = new();
    public DataPagePresentBoxAllConfirm dataPagePresentBoxAllConfirm = new();
    public CommonDialogSetting dataPagePresentBoxError = new();

    /// <summary>A window in place of the list. Its button returns there.</summary>
    private abstract class PageWindow(PresentBoxPageManager manager, Transform root, TransitMode own, CommonDialogSetting dialog) : PageBase(manager, root)
    {
        protected readonly CommonDialogSetting dialog = dialog;

        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        public override void Start()
        {
            base.Start();
            backKey = static _ => Close();
            if (dialog.window == null) Make();
            Fill();
            LockBars(true);
        }

        public override void End()
        {
            base.End();
            LockBars(false);
        }

        protected virtual void Make() => dialog.CreateWindow(activateRoot.transform, Close, null);

        protected abstract void Fill();

        protected void Write(string title, string body)
        {
            dialog.SetState(title, body, ed.GetLanguageData("common_name_257"), null, false);
            dialog.UpdateUI();
        }

        protected static void Close()
        {
            Play(SE_Type.SE_SELECT);
            sm.Go(PresentBox_Top);
            TutorialManager.Tell(); // a lesson waits until the player has seen the gift
        }
    }

    private sealed class PagePresentBoxConfirm(PresentBoxPageManager manager, Transform root)
        : PageWindow(manager, root, PresentBox_Confirm, manager.dataPagePresentBoxConfirm)
    {
        private readonly DataPagePresentBoxConfirm data = manager.dataPagePresentBoxConfirm;
        private float iconY;

        protected override void Make()
        {
            data.CreateWindow(activateRoot.transform, Close, null, data.detailLabel);
            iconY = data.UnitIconAnchor.transform.localPosition.y;
        }

        protected override void Fill()
        {
            if (ed.getPresentBoxData is not { } present) return;
            bool isUnit = present.ItemType == PresentItemType.Charactor;
            data.UnitIconAnchor.SetActive(isUnit);
            data.PresentItemIconAnchor.SetActive(!isUnit);
            if (isUnit) data.unitIconBase.EditUnitData(new Net.CharaData(present));
            else data.presentItemIconBase.EditItemDataExceptNum(present);
            string name = isUnit ? $"{ed.GetUnitNameLanguageData(present.chara_id)}\n{ed.GetUnitCodeNameLanguageData(present.chara_id)}"
                : ed.GetItemLanguage(present);
            string title = present.message_title is { Length: > 0 } own ? own : ed.GetLanguageData("ui_present_0006");
            Write(title, (TakeExpired() ?? $"{ed.GetNameAndNumber(name, present.num)}\n\n{present.message_detail}").TrimEnd());
            // The window has grown in both directions.
            float y = iconY + (data.windowBg.height - data.originalHeight) / 2;
            foreach (var icon in (SceneObject[])[data.UnitIconAnchor, data.PresentItemIconAnchor])
                icon.transform.localPosition = icon.transform.localPosition with { y = y };
        }

        /// <summary>If the gift has expired before the player could receive it, returns the notice about that. Otherwise null.</summary>
        private static string TakeExpired()
        {
            var lost = ed.GetPresent(nm.GetBoxExpired());
            if (nm.GetBoxExpired() is { Length: > 0 }) nm.ClearBoxExpired();
            return lost is { Length: > 0 } ? ed.GetItemExpireLanguage(lost) : null;
        }
    }

    private sealed class PagePresentBoxAllConfirm(PresentBoxPageManager manager, Transform root)
        : PageWindow(manager, root, PresentBox_AllConfirm, manager.dataPagePresentBoxAllConfirm)
    {
        private readonly DataPagePresentBoxAllConfirm data = manager.dataPagePresentBoxAllConfirm;
        private string text;
        private readonly Vector3 picturesPlace = manager.dataPagePresentBoxAllConfirm.gifts.transform.localPosition,
            textPlace = manager.dataPagePresentBoxAllConfirm.detailValue.transform.localPosition;
        private readonly int heightWithPictures = manager.dataPagePresentBoxAllConfirm.windowBg.height;

        /// <summary>A few kinds are shown as pictures, in a window of matching height. A long list can be scrolled.</summary>
        protected override void Make()
        {
            text = (ed.allPresentBoxListData?.message ?? "").Trim(); // the property also removes expired gifts
            var gifts = ed.allPresentBoxListData?.gifts.ToList() ?? [];
            bool isShort = gifts.Count <= PaymentItemDialog.DIALOG_ITEM_ICON_MAX, hasPictures = isShort && gifts.Count > 0;
            data.gifts.sceneObject.SetActive(hasPictures);
            data.detailValue.enabled = hasPictures;
            if (!isShort)
            {
                dialog.CreateScrollWindow(activateRoot.transform, Close, null);
                return;
            }
            data.detailValue.transform.localPosition = textPlace;
            dialog.CreateWindow(activateRoot.transform, Close, null, hasPictures ? data.detailValue : null);
            dialog.originalHeight = hasPictures ? heightWithPictures : dialog.windowPrefab.Get<UIWidget>().height;
            data.gifts.SetPaymentItemDialog(gifts);
        }

        protected override void Fill()
        {
            Write(ed.GetLanguageData("ui_present_0006"), text);
            // The window has grown in both directions.
            data.gifts.transform.localPosition = picturesPlace + new Vector3(0, (data.windowBg.height - data.originalHeight) / 2);
        }

        public override void End()
        {
            base.End();
            dialog.DestoryWindow(); // the next list may need another kind of window
        }
    }

    private sealed class PagePresentBoxError(PresentBoxPageManager manager, Transform root)
        : PageWindow(manager, root, PresentBox_Error, manager.dataPagePresentBoxError)
    {
        protected override void Fill()
        {
            string text = ed.GetLanguageData("system_272");
            if (ed.getPresentBoxData is { } present) text += "\n" + ed.GetLanguageData("system_277", ed.GetItemLanguage(present));
            Write(ed.GetLanguageData("ui_present_0009"), text);
        }
    }
}

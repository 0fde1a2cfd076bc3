using static TransitMode;

/// <summary>A window in which the player chooses a number.</summary>
public partial class CommonPageManager
{
    /// <summary>Shows two texts, with the counter between them. The texts can depend on the chosen number.</summary>
    [Serializable]
    public sealed class DataPageMultiSelectWindow : CommonDialogSetting
    {
        private const int Frame = 175, TitleToText = 70, TextToCounter = 60, CounterToText = 103;

        private string body1st, body2nd;
        private Func<int, string, string> updateBody1st, updateBody2nd;
        private int maxPossibleCnt;

        private MultiSelectDialog own => (MultiSelectDialog)window;

        public int count => window == null ? 0 : own.multiSelectCounter.currentCnt;

        internal void SetBodies(string first, string second, Func<int, string, string> updateFirst, Func<int, string, string> updateSecond, int most) =>
            (body1st, body2nd, updateBody1st, updateBody2nd, maxPossibleCnt) = (first, second, updateFirst, updateSecond, most);

        public override void UpdateUI()
        {
            base.UpdateUI();
            own.multiSelectCounter.Initialize(maxPossibleCnt, 1);
            bodyLabel.overflow = own.bodyLabel2nd.overflow = LabelOverflow.ResizeHeight;
            WriteBodies();
            int first = HeightOf(bodyLabel, body1st), second = HeightOf(own.bodyLabel2nd, body2nd);
            windowBg.height = originalHeight + first + second + Frame;
            headerLabel.UpdateAnchors();
            own.titleBg.UpdateAnchors();
            float y = Place(bodyLabel.transform, window.transform.ToLocal(headerLabel.transform.position).y - TitleToText) - first;
            y = Place(own.multiSelectCounter.transform, y - TextToCounter);
            Place(own.bodyLabel2nd.transform, y - CounterToText);
        }

        private static int HeightOf(UILabel label, string text) => string.IsNullOrEmpty(text) ? 0 : label.height;

        private static float Place(Transform piece, float y)
        {
            piece.localPosition = piece.localPosition with { y = y };
            return y;
        }

        private void WriteBodies()
        {
            bodyLabel.text = "[000000]" + (updateBody1st == null ? body1st : updateBody1st(count, body1st));
            own.bodyLabel2nd.text = "[000000]" + (updateBody2nd == null ? body2nd : updateBody2nd(count, body2nd));
        }

        /// <summary>Updates the texts if the player has chosen another number.</summary>
        internal void Follow()
        {
            var counter = own.multiSelectCounter;
            if (counter.isUpdateOnButton) counter.UpdateSliderOnButton();
            else if (counter.isUpdateOnSlider) counter.UpdateCountOnSlider();
            else return;
            counter.isUpdateOnButton = counter.isUpdateOnSlider = false;
            WriteBodies();
        }
    }

    public Transform rootPageMultiSelectWindow;
    public DataPageMultiSelectWindow dataPageMultiSelectWindow = new();

    public PageMultiSelectWindow pageMultiSelectWindow { get; private set; }

    /// <summary>The caller has to close the window. The number stays available until the window opens again.</summary>
    public sealed class PageMultiSelectWindow(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_MultiselectWindow, manager.dataPageMultiSelectWindow)
    {
        private readonly DataPageMultiSelectWindow data = manager.dataPageMultiSelectWindow;

        public int count => data.count;

        /// <param name="updateBody1st">Returns the text for a number.</param>
        public void Open(string title, string body1st, string body2nd, string yesButton, string noButton, Action<int> yesCallback, Action noCallback,
            Func<int, string, string> updateBody1st, Func<int, string, string> updateBody2nd, int maxPossibleCnt)
        {
            data.SetBodies(body1st, body2nd, updateBody1st, updateBody2nd, maxPossibleCnt);
            string yes = string.IsNullOrEmpty(yesButton) ? ed.GetLanguageData("common_name_372") : yesButton;
            data.SetState(title, "", yes, noButton, FreeBackKey(_ => yesCallback?.Invoke(count)), FreeBackKey(_ => noCallback?.Invoke()), false);
            Open(isScroll: false, closesPage: false);
            backKey = _ => OnClickNo();
        }

        public override void Update()
        {
            base.Update();
            if (isOn && data.window != null) data.Follow();
        }
    }
}

/// <summary>The layout of the window in which the player chooses a number.</summary>
public sealed class MultiSelectDialog : CommonDialogBase
{
    public UILabel bodyLabel2nd;
    public MultiSelectCounter multiSelectCounter;
}

public partial class CommonManager
{
    public enum MultiSelectDialogType { ShopCharaListExtend, ShopFriendListExtend }

    /// <summary>Asks how many times a list should be extended.</summary>
    public void OpenMultiSelectDialog(MultiSelectDialogType dialogType, Action<int> yesCallback, Action noCallback)
    {
        if (!isReady) return;
        var (title, first, second, size, limit) = dialogType == MultiSelectDialogType.ShopCharaListExtend
            ? ("system_503", "system_1190", "system_1192", ed.getCharaListMax, ed.getCharaListLimit)
            : ("system_505", "system_1191", "system_1193", ed.getFriendListMax, nm.startUpData?.friend_list_max_cap ?? 0);
        int most = (int)Math.Min(ed.getPlayerJewel, ((int)limit - (int)size) / GameConfig.PlacesForJewel);
        pageManager.pageMultiSelectWindow.Open(Say(title), Say(first), Say(second), Say("ui_other_0053"), Say("ui_other_0052"), yesCallback, noCallback,
            (count, text) => Fill(text, count, count * GameConfig.PlacesForJewel, size, limit), null, most);
    }
}

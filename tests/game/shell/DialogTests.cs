using Viewer;
using static CommonManager;

namespace Tests.Games;

/// <summary>Windows over the scenes, pressed where a player would.</summary>
public sealed class DialogTests : WorldTest
{
    private static CommonManager cm => CommonManager.instance;
    private static TransitMode Shown => cm.pageManager.transitMode;

    public DialogTests()
    {
        SceneManager.GoWithoutOverlay();
        ProjectManager.Create().CreateCommonManager();
        World.Step(3);
    }

    private static void Press(string name)
    {
        World.Step(15);
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step();
    }

    [Fact]
    public void EveryNoticeOpensByItsNumberAndClosesByItsButton()
    {
        foreach (var type in Enum.GetValues<ConfirmDialogType>())
        {
            int answers = 0;
            cm.OpenConfirmDialog(type, close =>
            {
                answers++;
                close();
            }, "a", "b");
            Assert.Equal((TransitMode.Common_ConfirmDialogWindow, 0), (Shown, answers));
            cm.pageManager.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
            Assert.Equal((TransitMode.Common_In, 1), (Shown, answers));
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void EveryQuestionHearsYesNoAndTheBackKey()
    {
        foreach (var type in Enum.GetValues<CommonDialogType>())
        {
            if (type == CommonDialogType.SettingChangeVoice) continue;
            List<string> answers = [];
            foreach (Action answer in new Action[] { () => Buttons()[1].OnClick(), () => Buttons()[0].OnClick(), SceneManager.instance.UseBackKeyCallback })
            {
                cm.OpenCommonDialog(type, close => Hear("yes", close), close => Hear("no", close), "a", "b", "c");
                answer();
                Assert.False(cm.isOpenCommonDialogOpen);
                Assert.False(SceneManager.instance.IsExistBackKeyCallback());
            }
            Assert.Equal(["yes", "no", "no"], answers);

            void Hear(string said, Action close)
            {
                answers.Add(said);
                close();
            }
        }
        Assert.Empty(errors);

        static CommonButton[] Buttons() => (Shown == TransitMode.Common_DialogWindow
            ? cm.pageManager.dataPageDialogWindow : cm.pageManager.dataPageCustumDialogWindow).window.buttons;
    }

    [Fact]
    public void ALostCallIsRepeatedOnceForAPress()
    {
        int calls = 0;
        cm.ConnectOpen();
        World.Step(5);
        Assert.True(SceneManager.instance.isConnectOpen);
        cm.OpenNetwokError(() => calls++);
        Press("rootPageNetworkError/CommonButton(Clone)");
        Assert.Equal((1, false), (calls, cm.isOpenNetworkErrorDialog));
        Assert.NotNull(Finger.Click("rootPageNetworkError/CommonButton(Clone)", World.Step));
        Assert.Equal(1, calls);
        Assert.Empty(errors);
    }

    [Fact]
    public void AWindowIsAsHighAsItsTextAndLongTextsAreScrolled()
    {
        var page = cm.pageManager.pageDialogWindow;
        var dialog = cm.pageManager.dataPageDialogWindow;
        page.Open("Title", "one", "", "", null, null);
        Assert.Equal(288, dialog.windowBg.height);
        page.Open("Title", "one\ntwo\nthree", "", "", null, null);
        Assert.Equal(368, dialog.windowBg.height);
        page.Open("", "one", "", "", null, null);
        Assert.Equal(254, dialog.windowBg.height);
        string law = string.Join('\n', Enumerable.Repeat("A line.", 60));
        page.Open("Title", law, "", "", null, null);
        Assert.Equal((888, 640), (dialog.windowBg.height, dialog.bodyLabel.height));
        page.OpenScrollDialog("Title", law, "", "", null, null);
        Assert.Equal((670, 2400), (dialog.windowBg.height, dialog.bodyLabel.height));
        page.Open("Title", "one", "", "", null, null);
        Assert.Equal(288, dialog.windowBg.height);
        Press("rootPageDialogWindow/CommonButton(Clone)");
        Assert.False(cm.isOpenCommonDialogOpen);
        Assert.Empty(errors);
    }

    [Fact]
    public void WhoReadsATextComesBackToTheWindowThatLedThere()
    {
        int answers = 0;
        cm.AgreementConfirmOpen("Shop", () => answers++);
        Press("purchases");
        Assert.Equal(TransitMode.Common_Agreement, Shown);
        Press("rootPageAgreement/ok");
        Assert.Equal((TransitMode.Common_AgreementConfirm, "Shop"), (Shown, cm.pageManager.dataPageAgreementConfirm.titleLabel.text));
        Press("rootPageAgreementConfirm/CommonButton(Clone)");
        Assert.Equal((TransitMode.Common_In, 1, false), (Shown, answers, SceneManager.instance.IsExistBackKeyCallback()));
        Assert.Empty(errors);
    }
}

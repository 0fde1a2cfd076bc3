using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>Developers change a player from within the game.</summary>
public sealed class DeveloperDeskTests : VisitorTest
{
    private static ExternalData store => ExternalData.instance;
    private static DebugAPIPageManager desk => SceneManager.instance.GetPageManager<DebugAPIPageManager>();

    private static void Choose(string line)
    {
        var rows = desk.menuList.GetAllBelow<DebugMenuListItem>();
        Touch($"row(Clone):{rows.FindIndex(row => row.title.text == line) + 1}");
    }

    private static void Touch(string name)
    {
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(40);
    }

    /// <summary>The notice after a call leads back to a menu.</summary>
    private static void Read(string notice)
    {
        AnsweringServer.StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmFrameWindow);
        World.Step(40);
        Assert.EndsWith(notice, CommonManager.instance.pageManager.dataPageConfirmFrameWindow.bodyLabel.text);
        Touch("rootPageConfirmFrameWindow/CommonButton(Clone)");
    }

    private static void Enter(string number)
    {
        desk.form.GetAllBelow<DebugField>()[0].input.value = number;
        Touch("rootPageForm/form/ok");
    }

    [Fact]
    public void ThePlayerGetsWhatIsEntered()
    {
        visitor.Go(SceneList.SceneDebugAPI, Debug_PlayerAPI);
        Choose("スタミナ入力");
        Enter("");
        Assert.Equal(Debug_StaminaInput, desk.transitMode); // no number
        Enter("77");
        Read("スタミナを更新しました");
        Assert.Equal((77u, Debug_PlayerAPI), (store.getStamina, desk.transitMode));

        Choose("アイテム所持数更新");
        Choose("両");
        Assert.Equal($"{store.getPlayerCoin}", desk.form.GetAllBelow<DebugField>()[0].input.value);
        Enter("123456");
        Read("アイテムの所持数を更新しました");
        Assert.Equal(123456u, store.getPlayerCoin);

        visitor.Go(SceneList.SceneDebugAPI, Debug_SystemAPI);
        Choose("プレゼントボックス追加");
        uint presents = NetworkManager.instance.box_count;
        Choose("両");
        Enter("5");
        Read("プレゼントボックスに追加しました");
        Assert.Equal((presents + 1, Debug_SystemAPI), (NetworkManager.instance.box_count, desk.transitMode));

        visitor.Go(SceneList.SceneDebugAPI, Debug_FriendAPI);
        Choose("ダミーフレンドを3人追加");
        Read("ダミーフレンドを3人追加しました");
        Assert.Empty(errors);
    }
}

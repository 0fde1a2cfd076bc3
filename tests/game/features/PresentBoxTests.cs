using Net;
using Viewer;
using static GameConfig;
using static TransitMode;

namespace Tests.Games;

/// <summary>The gift box, with a server that gives only what the player has room for.</summary>
public sealed class PresentBoxTests : VisitorTest
{
    private static ExternalData store => ExternalData.instance;

    private void Await(Action<Action<CommonData>> call)
    {
        bool hasAnswered = false;
        call(_ => hasAnswered = true);
        StepUntil(() => hasAnswered);
    }

    private string ReadAndClose()
    {
        World.Step(40);
        string said = string.Join("\n", SceneManager.instance.GetNowSceneCache().GetAllBelow<UILabel>()
            .Where(static label => label.sceneObject.isActive).Select(static label => label.text));
        Assert.Null(Finger.Click("CommonButton(Clone)", World.Step));
        StepUntil(static () => (TransitMode)store.transitParamTo == PresentBox_Top && !SceneManager.instance.isConnectOpen);
        World.Step(40);
        return said;
    }

    [Fact]
    public void GiftWithoutRoomStaysInTheBoxWithANotice()
    {
        Await(heard => ExternalData.nm.AddBox(new()
        {
            ["1"] = new() { type = (uint)PresentItemType.Gem, num = 50_000 },
            ["2"] = new() { type = (uint)PresentItemType.Coin, num = 99_999_999 },
        }, heard));
        visitor.Go(PresentBox_Top);
        var scene = SceneManager.instance.GetPageManager<PresentBoxPageManager>();
        StepUntil(() => scene.allGetButton.isEnabled && store.getPresentBoxCount > 0);

        scene.Receive(store.userInfo.boxListData.u_box.Values.Last(static present => present.ItemType == PresentItemType.Coin && present.num > 99_000_000));
        StepUntil(static () => (TransitMode)store.transitParamTo == PresentBox_Error);
        Assert.Contains("Left in your gift box: Coins", ReadAndClose());

        scene.OnClickAllGetButton();
        StepUntil(static () => (TransitMode)store.transitParamTo == PresentBox_AllConfirm);
        string said = ReadAndClose();
        Assert.Contains("Coins: you can't hold any more.", said);
        Assert.DoesNotContain("99,999,999", said);
        scene.OnClickAllGetButton(); // nothing of it fits any more
        StepUntil(static () => (TransitMode)store.transitParamTo == PresentBox_AllConfirm);
        Assert.False(scene.dataPagePresentBoxAllConfirm.gifts.sceneObject.isActive);
        Assert.Contains("Coins: not collected", ReadAndClose());
        Assert.Equal((1u, 50_000u), (store.getPresentBoxCount, store.getPlayerConsumePointUnlimit(PresentItemType.Gem, 0)));
        Assert.Empty(errors);
    }

    [Fact]
    public void GiftThatAnotherWindowHasReceivedIsNotSaidToBeLeft()
    {
        Await(static heard => ExternalData.nm.AddBox(new() { ["1"] = new() { type = (uint)PresentItemType.Coin, num = 10 } }, heard));
        visitor.Go(PresentBox_Top);
        var scene = SceneManager.instance.GetPageManager<PresentBoxPageManager>();
        StepUntil(() => scene.allGetButton.isEnabled && store.getPresentBoxCount > 0);
        var gift = store.userInfo.boxListData.u_box.Values.Last();
        Await(heard => ExternalData.nm.BoxGet([gift.box_no], heard));
        store.userInfo.boxListData.u_box[$"{gift.box_no}"] = gift; // this window doesn't know yet
        scene.Receive(gift);
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Assert.Contains(store.GetLanguageData("system_507"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
    }

    [Fact]
    public void SheetIsCompleteAgainWhenTheBoxIsEmpty()
    {
        Await(static heard => ExternalData.nm.AddBox(new() { ["1"] = new() { type = (uint)PresentItemType.Coin, num = 10 } }, heard));
        visitor.Go(PresentBox_Top);
        var scene = SceneManager.instance.GetPageManager<PresentBoxPageManager>();
        StepUntil(() => scene.allGetButton.isEnabled && store.getPresentBoxCount > 0);
        int cut = scene.presentBoxList.sheet.height;
        scene.OnClickAllGetButton();
        StepUntil(static () => (TransitMode)store.transitParamTo == PresentBox_AllConfirm);
        ReadAndClose();
        Assert.Equal(0u, store.getPresentBoxCount);
        Assert.True(scene.presentBoxList.sheet.height > cut);
    }
}

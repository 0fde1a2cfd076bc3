namespace Tests.Games;

/// <summary>A list of numbers whose rows slide in.</summary>
public sealed class ListTests : WorldTest
{
    private sealed class Numbers : InfiniteScrollCommonListBase<int, InfiniteScrollItemBase>
    {
        public void Fill(int count, bool isNew = true) => SetRecords([.. Enumerable.Range(0, count)], isNew);
        protected override void ShowRecord(InfiniteScrollItemBase row, int record) { }
    }

    private readonly Numbers list;
    private readonly SceneObject mask;

    public ListTests()
    {
        mask = new SceneObject("mask");
        var window = new SceneObject("window");
        window.Add<UIPanel>().clipSize = new Vector2(600, 500);
        var table = new SceneObject("table");
        table.transform.parent = window.transform;
        var row = new SceneObject("row").Add<InfiniteScrollItemBase>();
        row.transform.localPosition = new Vector3(20, 0);
        list = window.Add<Numbers>();
        (list.table, list.slideIn, list.listItemPrefab, list.autoScrollMaskRoot) = (table.Add<EndlessScroller>(),
            table.Add<PageMenuSlideIn>(), row.sceneObject, mask);
        mask.SetActive(false);
        World.Step(5);
    }

    private float[] places => [.. Enumerable.Range(0, list.table.transform.childCount)
        .Select(i => list.table.transform.GetChild(i).localPosition.x + list.table.transform.localPosition.x)];

    [Fact]
    public void RowsSlideInAndReachTheirPlacesEvenIfInterrupted()
    {
        list.Fill(10);
        World.Step(8);
        Assert.True(places[0] > places[^1]);
        Assert.Equal(-1000, places[^1]);
        list.Fill(4); // while the others are still on their way
        World.Step(60);
        Assert.All(places, static x => Assert.Equal(20, x));

        list.Fill(10);
        World.Step(3);
        list.sceneObject.SetActive(false);
        Assert.All(places, static x => Assert.Equal(20, x));
        list.Fill(3); // the list is hidden
        list.sceneObject.SetActive(true);
        World.Step(2);
        Assert.All(places, static x => Assert.Equal(20, x));
    }

    [Fact]
    public void RefilledListKeepsItsScrollPosition()
    {
        list.Fill(30);
        list.table.MovePosition(0.5f);
        float place = list.table.y;
        list.Clear(false); // as when the server is asked again
        World.Step(30);
        list.Fill(29, isNew: false);
        World.Step(5);
        Assert.Equal(place, list.table.y);
        list.Fill(2, isNew: false);
        Assert.Equal(0, list.table.y); // the list is too short to scroll
    }

    [Fact]
    public void NewListDoesNotContinueTheOldScrolling()
    {
        list.Fill(30);
        list.MoveWindowBottom(29);
        World.Step(3);
        list.Fill(30);
        World.Step(30);
        Assert.Equal(0, list.table.y);
    }

    [Fact]
    public void ListIgnoresTouchesWhileItScrollsByItself()
    {
        bool isThere = false;
        list.Fill(30);
        list.SetAutoScroll(29, () => isThere = true);
        World.Step(2);
        Assert.True(mask.isActive && list.IsAutoScroll);
        World.Step(120);
        Assert.True(isThere && !mask.isActive && !list.IsAutoScroll);
        Assert.InRange(list.table.y, list.table.maxY - 5, list.table.maxY);

        list.table.SetMoving(false);
        list.table.MovePosition(0);
        Assert.NotEqual(0, list.table.y);
    }
}

namespace Tests.Core;

public class CollectionTests
{
    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void HistoryKeepsTheLatestEntries(int size)
    {
        var history = new HistoryBuffer<int>(size);
        for (int i = 1; i <= 9; i++) history.Add(i);
        Assert.Equal((size, 10 - size, 9, 8), (history.Count(), history.Head(0), history.Tail(0), history.Tail(-1)));
        history.Remove();
        Assert.Equal(11 - size, history[0]);
    }

    [Fact]
    public void CopiedRangeCanOverlapItself()
    {
        var array = new ResizableArray<char>(2, 1);
        array.Add('A');
        array.Add('B');
        array.AddCopy(0, 4);
        array.AddCopy(5, 3);
        Assert.Equal("ABABABBBB", new string(array.ToArray()));
    }

    [Fact]
    public void RemaindersGoToTheLargestFractions()
    {
        var parts = new DistributeFraction<int>();
        parts.Set(0, 1.5f);
        parts.Set(1, 2.5f);
        parts.Set(2, 3.25f);
        parts.Set(0, 100);
        parts.Distribute();
        Assert.Equal((2, 3, 3, 8, 5, 0), (parts[0], parts[1], parts[2], parts.Sum(), parts.Sum(0, 2), parts[9]));

        parts.Clear();
        parts.Set(0, 10);
        parts.Mul(1, 0);
        parts.Mul(2, 1500);
        Assert.Equal((10, 0, 5), (parts[0], parts[1], parts[2]));
    }

    private enum Season { Spring = 1, Summer, Autumn = 9 }

    [Fact]
    public void EnumIterationWrapsAround()
    {
        Assert.Equal([Season.Spring, Season.Spring], new[] { Season.Autumn, (Season)5 }.Select(Enum<Season>.Iterator.GetNext));
        Assert.Equal([Season.Autumn, Season.Summer], new[] { Season.Spring, (Season)5 }.Select(Enum<Season>.Iterator.GetPreview));
        Assert.Equal(Season.Summer, Enum<Season>.SafeParse("Winter", Season.Summer));
    }

    [Fact]
    public void FirstElementWinsTies()
    {
        var words = new List<string> { "aaa", "x", "bbb", "y" };
        Assert.Equal(("aaa", "x"), (words.FindMax(word => word.Length), words.FindMin(word => word.Length)));
        Assert.Equal((0, 1), (words.FindBestIndex(word => word.Length, true), words.FindBestIndex(word => word.Length, false)));
        Assert.Equal(3, words.FindBestPriority(word => word.Length, true));
        Assert.Equal(1, words.FindBestInfo(word => word.Length, false).index);

        var none = new List<string>();
        Assert.Equal((null, null), (none.FindMin(word => word.Length), none.FindBest(word => word.Length, true)));
        Assert.Equal((null, -1), (none.FindBestInfo(word => word.Length, true), none.FindBestIndex(word => word.Length, true)));
        Assert.Equal([[1, 2], [3]], new[] { 1, 2, 3 }.Chunks(2));
    }

    private sealed class Wave : GameUtility.CloneObject<Wave>
    {
        public List<int> enemies = [1];
        public List<Wave> later = [];

        protected override void DeepCopy(Wave clone)
        {
            CloneListStruct(enemies, out clone.enemies);
            CloneList(later, out clone.later);
        }
    }

    [Fact]
    public void ClonedRecordIsIndependent()
    {
        var wave = new Wave { later = [new Wave()] };
        var clone = wave.Clone;
        clone.enemies.Add(2);
        clone.later[0].enemies.Add(3);
        Assert.Equal((1, 1), (wave.enemies.Count, wave.later[0].enemies.Count));
        Assert.Null(Wave.ExpandClone((Wave)null));
    }
}

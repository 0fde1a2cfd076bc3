/// <summary>An enemy that drops a unit: the index of its wave entry, and its own index within the entry.</summary>
public class DistributeEggs
{
    public int waveIndex, index;
}

public class DistributeMapEggs
{
    public List<DistributeEggs> eggs = [];

    public DistributeEggs Search(int waveIndex, int index) => eggs.Find(egg => egg.waveIndex == waveIndex && egg.index == index);
}

/// <summary>An enemy that drops a token.</summary>
public class DistributeGems
{
    public int waveIndex, index, rarity;
}

public class DistributeMapGems
{
    public List<DistributeGems> gems = [];

    public DistributeGems Search(int waveIndex, int index) => gems.Find(gem => gem.waveIndex == waveIndex && gem.index == index);
}

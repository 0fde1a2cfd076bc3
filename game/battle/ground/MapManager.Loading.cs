using System.Collections;

/// <summary>Fetches maps and puts them up. They are there at once, and empty, until it is built.</summary>
public partial class MapManager
{
    public bool isFinishedLoadMap { get; private set; } = true;

    /// <summary>Fetches all that the mission needs.</summary>
    public IEnumerator StartMap(uint missionId, Action success, Action<string> failure)
    {
        this.missionId = missionId;
        success?.Invoke();
        return null;
    }

    public void StartLoadMap() { }

    /// <summary>Another background in the midst of the battle.</summary>
    public void ChangeLoadMap(uint mapBgId) { }

    public void SetRandomMap() { }

    public void SetMapIndexInterruption(int index) => mapIndex = index;

    public void SetBgMapIdInterruption(uint mapBgId) => changeBgId = mapBgId;

    public void DeleteMapObject() { }

    public void DeleteMap() { }

    /// <summary>The map brings more than others.</summary>
    public bool IsBonusMap() => false;

    public MapObjSort GetBossMapObjSort(BossBase.Camp camp) => null;
}

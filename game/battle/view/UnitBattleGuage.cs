/// <summary>A unit's picture on its plate, with the ring of its skill power. Empty until it is built.</summary>
public partial class UnitBattleGuage : Component
{
    /// <summary>Nobody is on it: who should be counts as absent.</summary>
    public bool cover { get; protected set; }

    /// <summary>The skill power that one technique costs: as many as the ring has parts.</summary>
    public int Initialize(Net.CharaData data, int offset) =>
        Math.Max(1, ExternalData.instance.GetUnit(data.chara_id, GameManager.instance.battleMode).chakuraMax + offset);

    /// <summary>Where the picture rests, and a drag begins.</summary>
    public Vector3 iconPosition => Vector3.zero;

    public void UpdateGauge(int chakra) { }

    /// <summary>How bright the picture glows while it is the unit's turn; below 0 it doesn't.</summary>
    public void SetAddition(float alpha) { }
}

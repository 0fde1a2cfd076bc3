using static GameUtility;

/// <summary>How units come onto the field, leave it, and what they do once they are there.</summary>
public partial class GameManager
{
    private const float PastEdge = 0.7f, FarthestStart = -0.6f;

    /// <summary>The first map begins: everybody tells what he has.</summary>
    public void StartUpStatus()
    {
        foreach (var unit in GetMyUnits())
        {
            unit.CreateBuddyStatus();
            unit.StartUpBuffEffect();
        }
    }

    /// <summary>The player's units run off to the right.</summary>
    public void ExitUnit()
    {
        foreach (var unit in GetMyUnits())
            unitAction.Add(new CharacterUnit.ExitUnitData(unit, unit.mapPosition, new(ScreenHeight * PastEdge * screenRate, unit.mapPosition.y)));
    }

    /// <summary>A unit runs in from the left, after those before it.</summary>
    public void MoveInUnit(CharacterUnit unit)
    {
        unit.MountController();
        float width = ScreenHeight * screenRate;
        var from = new Vector2(Math.Max(unit.mapPosition.x - width, FarthestStart * width), unit.mapPosition.y);
        moveUnits.Enqueue(new(unit, from, unit.mapPosition, false, arrived =>
        {
            AddPushUnit(arrived);
            arrived.AnimIdle();
        }));
    }

    /// <summary>Two have changed places; after the last ones all partners find each other anew.</summary>
    public void ChangeEndMotion(CharacterUnit unit, bool last)
    {
        unit.CreateBuddyStatus();
        SelectStandMotion(unit);
        if (!last) return;
        connectMng.Reset();
        foreach (var buddy in process.deck.Concat(process.deck2 ?? []))
        {
            if (!buddy.isFront || !buddy.front.isAlive) continue;
            buddy.front.UpdateConnectBuff();
            if (buddy.isBack) buddy.back.ResetConnectBuff();
            connectMng.Add(buddy.front);
        }
    }
}

using static GameUtility;

/// <summary>How units come onto the field, leave it, and what they do once they are there.</summary>
public partial class GameManager
{
    private const float PastEdge = 0.7f, FarthestStart = 0.6f;
    private const float LineHeight = -92, WidestLine = 680, WidestGap = 190;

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

    /// <summary>After a victory the player's units stand side by side on the word that says so, before all rocks.</summary>
    public void LineUp()
    {
        var team = GetMyUnits().OrderBy(static unit => unit.mapPosition.x).ToList();
        float gap = Math.Min(WidestLine / team.Count, WidestGap);
        for (int i = 0; i < team.Count; i++) team[i].mapPosition = new((i - (team.Count - 1) / 2f) * gap, LineHeight);
        ViewMapSetCharacter();
    }

    /// <summary>Those who are running in, in the order in which they came.</summary>
    private readonly List<CharacterUnit> arrivals = [];

    /// <summary>A unit runs in from the left, beside the others; an opponent's from the right.</summary>
    public void MoveInUnit(CharacterUnit unit, bool isFromRight = false)
    {
        unit.MountController();
        float width = ScreenHeight * screenRate, farthest = FarthestStart * width, to = unit.mapPosition.x;
        var from = new Vector2(isFromRight ? Math.Min(to + width, farthest) : Math.Max(to - width, -farthest), unit.mapPosition.y);
        moveUnits.Add(new(unit, from, unit.mapPosition, false, static arrived => arrived.AnimIdle()));
        arrivals.Add(unit);
    }

    /// <summary>They make room for each other when all are there: who runs faster must not change where they stand.</summary>
    private void UpdateMoves()
    {
        moveUnits.RemoveAll(static move => move.Update());
        if (moveUnits.Count > 0) return;
        arrivals.ForEach(AddPushUnit);
        arrivals.Clear();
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

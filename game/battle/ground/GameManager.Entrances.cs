using static GameUtility;

/// <summary>How units enter and leave the field, and what they do after they have entered.</summary>
public partial class GameManager
{
    private const float PastEdge = 0.7f, FarthestStart = 0.6f;
    private const float LineHeight = -92, WidestLine = 680, WidestGap = 190;

    /// <summary>Called when the first map begins. All units show the bonuses with which they start.</summary>
    public void StartUpStatus()
    {
        foreach (var unit in GetMyUnits())
        {
            unit.CreateBuddyStatus();
            unit.StartUpBuffEffect();
        }
    }

    /// <summary>Lets the player's units run off to the right.</summary>
    public void ExitUnit()
    {
        foreach (var unit in GetMyUnits())
            unitAction.Add(new CharacterUnit.ExitUnitData(unit, unit.mapPosition, new(ScreenHeight * PastEdge * screenRate, unit.mapPosition.y)));
    }

    /// <summary>After a victory, places the player's units side by side on the victory text, in front of all rocks.</summary>
    public void LineUp()
    {
        var team = GetMyUnits().OrderBy(static unit => unit.mapPosition.x).ToList();
        float gap = Math.Min(WidestLine / team.Count, WidestGap);
        for (int i = 0; i < team.Count; i++) team[i].mapPosition = new((i - (team.Count - 1) / 2f) * gap, LineHeight);
        ViewMapSetCharacter();
    }

    /// <summary>The units that are running in, in the order in which they started.</summary>
    private readonly List<CharacterUnit> arrivals = [];

    /// <summary>Lets a unit run in from the left. An opponent's unit comes from the right.</summary>
    public void MoveInUnit(CharacterUnit unit, bool isFromRight = false)
    {
        unit.MountController();
        float width = ScreenHeight * screenRate, farthest = FarthestStart * width, to = unit.mapPosition.x;
        var from = new Vector2(isFromRight ? Math.Min(to + width, farthest) : Math.Max(to - width, -farthest), unit.mapPosition.y);
        moveUnits.Add(new(unit, from, unit.mapPosition, false, static arrived => arrived.AnimIdle()));
        arrivals.Add(unit);
    }

    /// <summary>Units only push each other apart after all have arrived, so that their positions don't depend on who runs faster.</summary>
    private void UpdateMoves()
    {
        moveUnits.RemoveAll(static move => move.Update());
        if (moveUnits.Count > 0) return;
        MakeWay(arrivals);
        arrivals.Clear();
    }

    /// <summary>Called when two partners have swapped places. After the last swap, the bonds of all units are updated.</summary>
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

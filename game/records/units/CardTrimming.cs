public enum TrimmingCardType { HomeTop, Gasha, CharaDetail, PanelMission, Max }

/// <summary>The position of a unit's card in the window of a screen, and its scale in percent.</summary>
public class DataCardTrimming
{
    public Rect rect;
    public int scale;

    public DataCardTrimming() { }

    public DataCardTrimming(float x, float y, float width, float height, int scale)
    {
        rect = new Rect(x, y, width, height);
        this.scale = scale;
    }

    public Vector3 GetPosition() => new(-rect.x, rect.y, 0);

    public Vector3 GetScalef() => new(scale / 100f, scale / 100f, 1);
}

public class DataCardHomeTopTrimming() : DataCardTrimming(0, 0, 750, 1134, 130);

public class DataCardGashaTrimming() : DataCardTrimming(-150, -32, 750, 1134, 100);

public class DataCardPanelMissionTrimming() : DataCardTrimming(0, -190, 750, 1134, 100);

public class DataCardDetailTrimming() : DataCardTrimming(0, 92, 750, 1134, 95);

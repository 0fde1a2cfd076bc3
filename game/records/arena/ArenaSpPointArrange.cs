/// <summary>How long skill power takes to fill, by recovery speed. The time is interpolated between the points of a list, which is sorted by speed.</summary>
public class ArenaSpPointArrange
{
    public enum PointType { Bottom, Middle, Top, Max }

    public List<Point> m_PointList = [];

    public int Count => m_PointList.Count;

    public Point this[int index] => m_PointList[index];

    public void Create() => m_PointList.AddRange(Enumerable.Range(0, (int)PointType.Max).Select(_ => new Point()));

    public void Copy(ArenaSpPointArrange other) => m_PointList = other.m_PointList.Select(point => point.Clone()).ToList();

    public ArenaSpPointArrange Clone()
    {
        var clone = new ArenaSpPointArrange();
        clone.Copy(this);
        return clone;
    }

    public int GetSecond(int rsp)
    {
        rsp = Math.Clamp(rsp, m_PointList[0].m_RSP, m_PointList[^1].m_RSP);
        var at = m_PointList.FindIndex(Math.Min(1, Count), point => point.m_RSP >= rsp);
        if (at < 0) return m_PointList[0].m_Sec;
        var (from, to) = (m_PointList[at - 1], m_PointList[at]);
        var way = Math.Clamp((float)(rsp - from.m_RSP) / (to.m_RSP - from.m_RSP), 0, 1);
        return (int)(from.m_Sec + (to.m_Sec - from.m_Sec) * way);
    }

    /// <summary>Moves the points so that the speed rises, and the time falls, from each point to the next.</summary>
    public void Clamp()
    {
        m_PointList[0].m_RSP = Math.Clamp(m_PointList[0].m_RSP, 0, 999);
        m_PointList[^1].m_Sec = Math.Clamp(m_PointList[^1].m_Sec, 1, 99);
        foreach (var (before, point) in m_PointList.Zip(m_PointList.Skip(1)))
        {
            if (before.m_RSP >= point.m_RSP) point.m_RSP = before.m_RSP + 1;
            if (before.m_Sec <= point.m_Sec) before.m_Sec = point.m_Sec + 1;
        }
    }

    public class Point
    {
        public int m_RSP, m_Sec;

        public Point Clone() => (Point)MemberwiseClone();
    }
}

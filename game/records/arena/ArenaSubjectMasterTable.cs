/// <summary>The table of the arenas' tasks.</summary>
public class ArenaSubjectMasterTable
{
    public List<Arena.SubjectMasterData> m_DB = [];

    public static string GetBinLoadPath() => "ArenaDataBin/ArenaSubject";

    public List<Arena.SubjectMasterData> GetDB() => m_DB;

    public Arena.SubjectMasterData this[int index] { get => m_DB[index]; set => m_DB[index] = value; }

    public Arena.SubjectMasterData FindDB(int id) => m_DB.Find(row => row.m_SeqId == id);
}

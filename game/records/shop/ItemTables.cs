/// <summary>The kinds of draw tickets.</summary>
public class GashaTicketList
{
    public List<GashaTicketData> tables = [];

    public GashaTicketData Find(int seqid) => tables.Find(ticket => ticket.id == seqid);
}

public class GashaTicketData(int seqid)
{
    public int id = seqid;
    public string nameLangId = "_";
    public int iconId;
    public string strTexName = "_", dialogName = "_";

    public GashaTicketData() : this(0) { }

    public string GetNameLangId() => nameLangId;

    public int GetIconId() => iconId;

    public string GetStringTextureName() => strTexName;

    public string GetStringDialogName() => dialogName;

    public GashaTicketData Clone() => (GashaTicketData)MemberwiseClone();
}

/// <summary>The kinds of event tokens.</summary>
public class GemLimitedList
{
    public List<GemLimitedData> tables = [];

    public GemLimitedData Find(int seqid) => seqid < 0 ? null : tables.Find(gem => gem.id == seqid);
}

public class GemLimitedData(uint seqid)
{
    public uint id = seqid;
    public string nameLangId = "_";
    public uint iconId;

    public GemLimitedData() : this(0) { }

    public string GetNameLangId() => nameLangId;

    public uint GetIconId() => iconId;

    public GemLimitedData Clone() => (GemLimitedData)MemberwiseClone();
}

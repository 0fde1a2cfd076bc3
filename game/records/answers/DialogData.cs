namespace Net;

/// <summary>A dialog that the server asks the client to show.</summary>
public class DialogData : ServerRecord
{
    public string header = "", body = "";

    public DialogData() { }

    public DialogData(IDictionary<string, object> values) => Read(values);
}

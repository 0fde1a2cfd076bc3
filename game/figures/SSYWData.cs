/// <summary>The data of a motion: its clip, labels for points in time, and timed commands.</summary>
public class SSYWData : Component
{
    public LabelData[] labels = [];
    public UserData[] userdata = [];
    public Clip controller;
    public float length;

    [Serializable]
    public class LabelData
    {
        public string label;
        public float time;
    }

    [Serializable]
    public class UserData
    {
        public string data;
        public float time;
    }

    /// <summary>Returns the time of a label in seconds, ignoring case. Returns -1 if there is none.</summary>
    public float GetLabelTime(string label)
    {
        foreach (var entry in labels)
            if (string.Equals(entry.label, label, StringComparison.OrdinalIgnoreCase)) return entry.time;
        return -1;
    }

    /// <summary>Does nothing, because the data stays until its asset is unloaded.</summary>
    public void Free() { }
}

/// <summary>Works like its base class, because the tutorial detects touches by itself.</summary>
[Offered]
public sealed class UIEventTriggerEx : UIEventTrigger;

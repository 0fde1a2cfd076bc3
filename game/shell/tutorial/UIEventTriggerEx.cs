/// <summary>Hears the same as any other: the guide sees by itself what was touched.</summary>
[Offered]
public sealed class UIEventTriggerEx : UIEventTrigger;

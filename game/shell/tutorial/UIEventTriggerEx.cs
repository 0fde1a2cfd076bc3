/// <summary>Hears the same as any other: the guide sees by itself what was touched.</summary>
[Awaiting("objects that tell the guide of more than clicks")]
public sealed class UIEventTriggerEx : UIEventTrigger;

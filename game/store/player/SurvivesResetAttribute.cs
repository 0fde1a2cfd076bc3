/// <summary>Marks fields that are kept when another player uses the device: tables, the device's settings and consents. All other fields are reset.</summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class SurvivesResetAttribute : Attribute;

using System.Collections;
using System.Reflection;
using System.Text;

namespace Speed;

/// <summary>Loads a table of units with all fields set, from its scrambled form to the records that the game stores.</summary>
internal sealed class UnitTable : SpeedCase
{
    private const int Units = 200;
    private const double BytesPerMillisecond = 40_000;

    private readonly DataAsset table;
    private readonly double size;

    public UnitTable()
    {
        var units = Enumerable.Range(1, Units).Select(_ => (Unit)Filled(typeof(Unit))).ToList();
        byte[] json = Encoding.UTF8.GetBytes(Json.Write(new SerializeListData<Unit> { datas = units }));
        size = json.Length;
        table = new DataAsset(ObfuscatedText.EncodeFromBin(json, 1));
    }

    public int count { get; private set; }

    public override string name => $"a table of {size / 1e6:0.0} MB";

    public override double mostBesideDrawing => size / BytesPerMillisecond;

    public override void Begin(SceneObject canvas) { }

    public override void Move(int frame) => count += ResourceManager.LoadUnit(table).Select(unit => unit.CloneInitialize()).ToList().Count;

    private static object Filled(Type type)
    {
        if (type == typeof(string)) return "a few words";
        if (type.IsPrimitive) return Convert.ChangeType(101, type);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType(), 5);
            for (int i = 0; i < array.Length; i++) array.SetValue(Filled(type.GetElementType()), i);
            return array;
        }
        object filled = Activator.CreateInstance(type);
        if (filled is IList list)
        {
            for (int i = 0; i < 5; i++) list.Add(Filled(type.GetGenericArguments()[0]));
            return filled;
        }
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance)) field.SetValue(filled, Filled(field.FieldType));
        return filled;
    }
}

using System.Text.Json;

namespace Tests.Engines;

public class JsonTests
{
    public enum Kind { None, Sword, Bow }

    public class Base
    {
        public int first = 1;
    }

    public class Record : Base
    {
        public ulong id;
        public bool open;
        public byte seen;
        public Kind kind;
        public int[] list = [1, 2, 3];
        public string absent = "constructor's";
        public DateTime date;
        public Vector3 place;
        public Color tint;
        public OrderedDictionary<string, int> byText;
        public OrderedDictionary<int, int> byNumber;
        public object any;
        public LiveObject helper;
        public Action handler = () => { };
        public readonly int constant = 5;
        public int both { get; set; }
        public int half { get; private set; }
        public Record copy => (Record)MemberwiseClone();
    }

    [Fact]
    public void RecordKeepsAllItsDataInJson()
    {
        const string json = """
            {"first":7,"both":3,"id":18446744073709551615,"open":true,"seen":1,"kind":2,"list":[4],"absent":"constructor's","date":"2026-04-01T12:30:00Z","place":{"x":1,"y":-2.5,"z":0},"tint":{"r":1,"g":0.5,"b":0,"a":1},"byText":{"9":1,"1":2},"byNumber":{"9":1,"1":2},"any":{"a":[1,0.5,"x",true,null]}}
            """;
        var record = Json.Read<Record>(json);
        Assert.Equal(DateTimeKind.Utc, record.date.Kind);
        Assert.Equal(new Vector3(1, -2.5f, 0), record.place);
        Assert.Equal([9, 1], record.byNumber.Keys);
        Assert.Equal(json.Trim(), Json.Write(record));
        Assert.Equal(json.Trim(), Json.Write((object)record));
        Assert.Equal(json.Trim(), Json.Write(Json.Read<Record>(System.Text.Encoding.UTF8.GetBytes(json))));
    }

    [Fact]
    public void BooleansAndNumbersAreConvertedIntoEachOther()
    {
        var record = Json.Read<Record>("""{"open":1,"seen":true,"both":false,"half":4,"constant":4,"unknown":{"a":[]}}""");
        Assert.Equal((true, 1, 0, 0, 5), (record.open, record.seen, record.both, record.half, record.constant));
        Assert.Equal("constructor's", record.absent);
        Assert.Null(record.byText);
    }

    [Theory]
    [InlineData("")]
    [InlineData(null)]
    [InlineData("[1]")]
    [InlineData("""{"absent":"secret","seen":256}""")]
    [InlineData("""{"absent":"secret","id":-1}""")]
    [InlineData("""{"absent":"secret","open":"secret"}""")]
    [InlineData("""{"absent":"secret","date":"0000-00-00"}""")]
    [InlineData("""{"absent":"secret" secret}""")]
    public void InvalidJsonIsLoggedWithoutItsText(string json)
    {
        Assert.Throws<JsonException>(() => Json.Read<Record>(json));
        var lines = new System.Collections.Concurrent.ConcurrentBag<string>();
        void Hear(LogLevel level, string text) => lines.Add(text);
        Log.heard += Hear;
        Assert.Null(Json.ReadOrDefault<Record>(json));
        Log.heard -= Hear;
        Assert.Contains(lines, line => line.Contains(nameof(Record)));
        Assert.DoesNotContain(lines, line => line.Contains("secret"));
    }
}

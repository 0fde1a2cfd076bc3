using Net;
using Server;
using Viewer;

namespace Speed;

/// <summary>Measures how fast a long list of units scrolls.</summary>
internal sealed class PulledUnitList : SpeedCase
{
    private const int Units = 60;

    private EndlessScroller table;

    public override string name => "unit list pulled";

    public override double mostBesideDrawing => 2;

    public override void Begin(SceneObject canvas)
    {
        var visitor = new Visitor(LocalServer.Start(Directory.CreateTempSubdirectory("players").FullName, hasEditors: true).address);
        visitor.Arrive("Hana");
        var cast = ExternalData.instance.albumUnits.Values.Where(static unit => unit.CanBattle).ToList();
        var more = new OrderedDictionary<string, EventInfoData>();
        for (int i = 1; i <= Units; i++)
            more[$"{i}"] = new EventInfoData { chara_id = cast[i % cast.Count].id, type = (uint)GameConfig.PresentItemType.Charactor, num = 1 };
        bool hasCome = false;
        NetworkManager.instance.AddChara(more, _ => hasCome = true);
        while (!hasCome) World.Step();
        visitor.Go(TransitMode.Unit_Top);
        table = World.FindAll<EndlessScroller>().First(static list => list.sceneObject.isActive);
    }

    public override void Move(int frame) => table.MovePosition(frame % 200 / 200f);
}

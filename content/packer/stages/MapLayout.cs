namespace Content;

/// <summary>
/// The layout of a battle field: 11 lines of 11 characters. "#" is a wall, "." the floor, "o" a rock, "1" to "6" are the starting points of the player's units,
/// and "a" to "j" the entrances of enemies.
/// </summary>
internal sealed record MapLayout(MapArray chips, IReadOnlyList<int> entrances)
{
    public static MapLayout Read(Node source)
    {
        var chips = new MapArray();
        var entrances = new List<int>();
        if (source.Children.Count != MapArray.Size) throw source.Error($"{source.Word} has {source.Children.Count} lines, not {MapArray.Size}");
        for (int y = 0; y < MapArray.Size; y++)
        {
            var line = source.Children[y];
            if (line.Word.Length != MapArray.Size) throw line.Error($"this line has {line.Word.Length} signs, not {MapArray.Size}");
            for (int x = 0; x < MapArray.Size; x++)
            {
                char sign = line.Word[x];
                chips[x, y] = sign switch
                {
                    '#' => 0,
                    '.' => 1,
                    'o' => 4,
                    >= '1' and <= '6' => 8 + (sign - '1'),
                    >= 'a' and <= 'j' => 16 + (sign - 'a'),
                    _ => throw line.Error($"the sign {sign} is unknown in layouts"),
                };
                if (sign is >= 'a' and <= 'j') entrances.Add(1 + (sign - 'a'));
            }
        }
        if (entrances.Count == 0) throw source.Error("the map has no entrance for enemies");
        return new MapLayout(chips, entrances.Order().ToList());
    }
}

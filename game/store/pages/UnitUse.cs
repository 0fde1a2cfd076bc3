/// <summary>What the units on a page are there for. It decides what their icons show, who can be chosen, and what a tap does.</summary>
public enum UnitUse
{
    Nobody,

    // ---- lists from which units are chosen
    Album, Owned, Helper,
    /// <summary>For one place of a team, or for all of them.</summary>
    MissionPlace, MissionTeam, ArenaPlace, ArenaTeam, TowerPlace, TowerTeam, LeaguePlace, LeagueTeam,

    // ---- growth
    Learner, Food, ChosenFood, FavoriteFood, Evolving, LimitBreaking, Leaving,
    /// <summary>Those among the chosen ones whom the player might miss.</summary>
    Valuables,
    /// <summary>What it takes; a tap tells where it can be found.</summary>
    Materials,

    // ---- teams
    /// <summary>One's own and those of others.</summary>
    Team,
    OwnTeam,
    /// <summary>They change places.</summary>
    Carried, CarriedInArena,
    /// <summary>Whoever sets out for the goals of a mission.</summary>
    Goals,

    // ---- other players' units
    Friends, Letters, Others, Rivals, Opponents, Met,

    // ---- what was won or bought
    Rewards, Goods, Gifts,

    /// <summary>Nothing but the unit, its picture, or the picture and the level.</summary>
    Plain, Pictures, Levels,
}

/// <summary>Whether one sees the empty places of a team, and can move units there.</summary>
public enum EmptyPlaces { Hidden, Seen, Open }

/// <summary>Where units must be worth more for their icons to say so.</summary>
public enum BonusUnits
{
    Nowhere, Anywhere,
    /// <summary>In the chosen mission.</summary>
    Here,
    /// <summary>In the mission of the room that is shown.</summary>
    OfRoom,
    /// <summary>Whoever was invited knows the mission; whoever looks for a room may get into any.</summary>
    OfGuest,
}

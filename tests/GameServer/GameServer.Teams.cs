/*
 * Keeps the teams in memory and lets players found them, join them and score for them. Reading
 * needs no token; whatever changes a team goes through ForSomebody, which finds the member by her
 * token, and those that name a team then through ForTeam, which finds it by id. Both take the same
 * lock, one inside the other. Join keeps a player in one team at a time, and AddScore raises her
 * score and the team's together.
 */
using System.Text.Json.Nodes;

namespace SnowTown.Serving;

// Teams and who belongs to them.
public sealed partial class GameServer
{
    /// <summary>
    /// Score is a sum of its own, not worked out from Players: what a player has scored stays with
    /// the team after she leaves.
    /// </summary>
    sealed class Team(string id, string name, string country)
    {
        public string Id => id;
        public string Name => name;
        public string Country => country;
        public int Score { get; set; }
        public Dictionary<long, Player> Players { get; } = [];

        /// <summary>
        /// Built anew at each call, because a JsonNode can have only one parent and both Data and
        /// Membership put one into their own object.
        /// </summary>
        public JsonObject Info => new()
        {
            ["id"] = id, ["name"] = name, ["fansCount"] = Players.Count, ["countryId"] = country, ["assets"] = new JsonArray(),
        };

        public JsonObject Data => new()
        {
            ["id"] = id, ["teamInfo"] = Info, ["fansCount"] = Players.Count, ["score"] = Score, ["rankChange"] = 0,
            ["properties"] = new JsonArray(new JsonObject { ["id"] = "gold", ["type"] = 3, ["value"] = "2" }),
        };
    }

    sealed record Player(long Id, string Name, string Image)
    {
        public int Score { get; set; }
    }

    /// <summary>
    /// Ids must run from 1 without gaps, since Add takes the count plus one for the next: the first
    /// new team is "4".
    /// </summary>
    readonly Dictionary<string, Team> _teams = new[]
    {
        new Team("1", "Ice Bears", "DE"), new Team("2", "Igloo Penguins", "DE"), new Team("3", "Snow Foxes", "FR"),
    }.ToDictionary(team => team.Id);

    void MapTeams()
    {
        // Upper and lower case count: "I" finds Ice Bears and Igloo Penguins, "i" neither. An
        // empty query finds all.
        _app.MapGet("/teams", (string query) => Locked(() => List(_teams.Values.Where(team => team.Name.StartsWith(query)))));
        _app.MapGet("/teams/leaderboard", (string rankChange) =>
            Locked(() => List(_teams.Values.OrderByDescending(team => team.Score))));
        _app.MapGet("/teams/{id}", (string id) => ForTeam(id, team => Json(team.Data)));
        _app.MapGet("/teams/{id}/leaderboard", (string id) => ForTeam(id, team =>
            Json(new JsonArray([.. team.Players.Values.OrderByDescending(player => player.Score)
                .Select(player => Membership(team, player))]))));
        // The players are those of this team, but the teams are ranked among all, or within one
        // country: DE leaves teams 1 and 2.
        _app.MapGet("/teams/{id}/top", (string id, string? country) => ForTeam(id, team => Json(new JsonObject
        {
            ["topPlayers"] = Texts(team.Players.Values.OrderByDescending(player => player.Score)
                .Select(player => $"{player.Id}")),
            ["topTeams"] = Texts(_teams.Values.Where(other => country is null or "" || other.Country == country)
                .OrderByDescending(other => other.Score).Select(other => other.Id)),
        })));
        _app.MapPost("/teams", async (HttpRequest request) =>
        {
            // Read before the lock is taken, as no await may stand inside it. Add is called within
            // the answer, so a request without a known token founds no team.
            var info = (await JsonNode.ParseAsync(request.Body))?["teamInfo"];
            return ForSomebody(request, member => Join(Add(info), member, request.Query));
        });
        // The team is looked up before Join runs, so an unknown id gives 404 and she stays where
        // she was.
        _app.MapPost("/teams/{id}/players", (HttpRequest request, string id) =>
            ForSomebody(request, member => ForTeam(id, team => Join(team, member, request.Query))));
        _app.MapPost("/teams/{id}/score", (HttpRequest request, string id, int score) =>
            ForSomebody(request, member => ForTeam(id, team => AddScore(team, member, score))));
    }

    /// <summary>Whoever has a player's token acts as that player.</summary>
    IResult ForSomebody(HttpRequest request, Func<Member, IResult> answer) => Locked(() =>
        _members.Values.FirstOrDefault(member => member.Tokens.Contains(request.Headers["token"].ToString())) is { } member
            ? answer(member)
            : Results.Unauthorized());

    /// <summary>
    /// When ForSomebody has already taken the lock, this takes it a second time on the same thread,
    /// which the lock allows.
    /// </summary>
    IResult ForTeam(string id, Func<Team, IResult> answer) =>
        Locked(() => _teams.TryGetValue(id, out var team) ? answer(team) : Results.NotFound());

    /// <summary>
    /// Missing info gives a team with an empty name and country, not an error.
    /// </summary>
    Team Add(JsonNode? info)
    {
        var team = new Team($"{_teams.Count + 1}", $"{info?["name"]}", $"{info?["countryId"]}");
        return _teams[team.Id] = team;
    }

    IResult Join(Team team, Member member, IQueryCollection query)
    {
        // She leaves her own team too if she joins it again, and so starts over with a score of 0.
        // The teams' scores stay as they are.
        foreach (var other in _teams.Values)
            other.Players.Remove(member.Id);
        // The new player is stored while the arguments are worked out, so the fansCount in the
        // team's info already includes her.
        return Json(Membership(team, team.Players[member.Id] = new(member.Id, query["playerName"].ToString(),
            query["playerImage"].ToString())));
    }

    static IResult AddScore(Team team, Member member, int score)
    {
        // Points count only for the team she is in, and can't be negative; 0 passes and changes
        // nothing.
        if (score < 0 || !team.Players.TryGetValue(member.Id, out var player))
            return Results.BadRequest();
        // With 10 points of her own and 50 of the team's, a score of 5 makes 15 and 55, and the
        // answer is 55.
        player.Score += score;
        team.Score += score;
        return Json(new JsonObject { ["score"] = team.Score });
    }

    /// <summary>
    /// The id is the player's; the team's own is inside teamInfo.
    /// </summary>
    static JsonObject Membership(Team team, Player player) => new()
    {
        ["teamInfo"] = team.Info, ["id"] = player.Id, ["score"] = player.Score, ["fansCount"] = 0,
        ["playerName"] = player.Name, ["playerImage"] = player.Image,
    };

    /// <summary>
    /// The teams are run through here and not later, so callers must be inside Locked, even with a
    /// query that hasn't been evaluated yet.
    /// </summary>
    static IResult List(IEnumerable<Team> teams) => Json(new JsonArray([.. teams.Select(team => team.Data)]));
    static JsonArray Texts(IEnumerable<string> texts) => new([.. texts.Select(text => JsonValue.Create(text))]);
}

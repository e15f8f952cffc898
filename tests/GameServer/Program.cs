/*
 * Starts the server on the port given as the only argument, or on 8080, and prints requests and
 * games' logs until it is stopped.
 */
using SnowTown.Serving;

// dotnet run --project tests/GameServer [-- PORT]
var port = args is [var given] ? int.Parse(given) : 8080;
await using var server = await GameServer.Start(port);
server.Announce("Winter Cup");
server.Heard += request => Console.WriteLine(request);
Console.WriteLine($"The game's server listens on {server.Address}, only for this computer. Ctrl+C ends it.");
Console.WriteLine($"To make trouble: curl -X POST {server.Address}trouble/cutoff/3 (or refused, unheard, broken, foreign, senseless, slow, held)");
Console.WriteLine($"A game with the settings serverLogger.json {{ \"ip\": \"127.0.0.1\", \"port\": {LogLines.Port} }} writes its log here too.");
// Not awaited, as it goes on listening and WaitForEnd would never be reached.
_ = LogLines.Listen(Console.WriteLine);
await server.WaitForEnd();

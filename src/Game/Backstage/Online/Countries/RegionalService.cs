/*
 * Finds the player's country by asking the server and keeps the code for later calls.
 * GetCountryName builds on GetCountryCode, which answers from _countryCode or passes on to
 * RefreshCountryCode; that one sends the request and lets Read pick the code out of the JSON.
 * Callers get a promise, and it is rejected when the request fails or the answer holds no usable
 * code.
 */
using System.IO;
using System.Text.Json;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;
using SnowTown.Foundation.Tasks;

namespace SnowTown.Backstage.Online.Countries;

/// <summary>In which country the player is, as the game's server sees it. Asked once a run.</summary>
public sealed class RegionalService
{
    const int ShortName = 12;

    string _countryCode = "";

    [Inject] public ConnectionHandler connectionHandler { get; set; } = null!;
    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;
    [Inject] public ILogger logger { get; set; } = null!;

    /// <summary>Two capitals.</summary>
    public Promise<string> GetCountryCode()
    {
        // Empty means that no code has been kept yet. A failed request leaves it so, and the next
        // call asks again.
        if (_countryCode == "")
            return RefreshCountryCode();
        var known = new Promise<string>();
        known.Resolve(_countryCode);
        return known;
    }

    public Promise<string> RefreshCountryCode()
    {
        var code = new Promise<string>();
        routineRunner.StartCoroutine(connectionHandler.SendRequest(RequestType.GetCountry, (result, response) =>
        {
            // An Ok result isn't enough: Read gives an empty string for text that isn't valid
            // JSON, and then the promise is rejected with the response as its message.
            if (result == RequestResult.Ok && Read(response) is { Length: > 0 } found)
                code.Resolve(_countryCode = found);
            else
                code.Reject(new IOException(response));
        }));
        return code;
    }

    public Promise<string> GetCountryName(bool limitedLength)
    {
        var name = new Promise<string>();
        GetCountryCode().OnError(name.Reject).Then(code =>
        {
            // A code that ISO3166 doesn't know rejects only the name; the code itself stays in
            // _countryCode.
            if (ISO3166.FromAlpha2(code) is not { } country)
            {
                name.Reject(new KeyNotFoundException($"No country has the code {code}"));
                return;
            }
            logger.Log(LogKind.Info, nameof(RegionalService), $"Code :{country.Name}");
            name.Resolve(limitedLength ? country.Name.SSubstring(ShortName) : country.Name);
        });
        return name;
    }

    sealed class Answer
    {
        public string country = "";
    }

    static string Read(string response)
    {
        try
        {
            return ((Answer)SavedJson.ReadForeign(response, typeof(Answer))).country;
        }
        catch (JsonException)
        {
            return "";
        }
    }
}

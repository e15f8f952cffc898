using System.IO;
using System.Text.Json.Nodes;
using System.Threading;
using System.Threading.Tasks;

namespace SnowTown.Serving;

public enum Trouble
{
    None,

    /// <summary>Answers with a fault of its own.</summary>
    Refused,

    /// <summary>The connection breaks before the request is read.</summary>
    Unheard,

    /// <summary>Does what was asked, but the answer is lost.</summary>
    CutOff,

    /// <summary>Half an answer.</summary>
    Broken,

    /// <summary>Somebody else answers, as a hotel's login page does.</summary>
    Foreign,

    /// <summary>Well-formed nonsense.</summary>
    Senseless,

    /// <summary>Takes three seconds.</summary>
    Slow,

    /// <summary>Answers only once the server is released.</summary>
    Held,

    /// <summary>All is well, it says, and nothing else.</summary>
    Empty,
}

/// <summary>What can go wrong between a game and its server, on demand.</summary>
sealed class Troublemaker
{
    readonly Lock _lock = new();
    readonly Random _chance = new(1);
    Trouble _next;
    int _times;
    readonly TaskCompletionSource _released = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public void Make(Trouble trouble, int times)
    {
        lock (_lock)
            (_next, _times) = (trouble, times);
    }

    /// <summary>Whoever waits gets an answer.</summary>
    public void Release() => _released.TrySetResult();

    public async Task Meet(HttpContext context, Func<Task> answer)
    {
        switch (Take())
        {
            case Trouble.Refused:
                context.Response.StatusCode = StatusCodes.Status500InternalServerError;
                break;
            case Trouble.Unheard:
                context.Abort();
                break;
            case Trouble.CutOff:
                await AnswerInto(new MemoryStream(), context, answer);
                context.Abort();
                break;
            case Trouble.Broken:
                var whole = new MemoryStream();
                await AnswerInto(whole, context, answer);
                context.Response.ContentLength = null;
                await context.Response.Body.WriteAsync(whole.ToArray().AsMemory(0, (int)whole.Length / 2));
                break;
            case Trouble.Senseless:
                var sense = new MemoryStream();
                await AnswerInto(sense, context, answer);
                context.Response.ContentLength = null;
                if (sense.Length > 0)
                    await context.Response.WriteAsync(Nonsense.Of(JsonNode.Parse(sense.ToArray()), _chance)?.ToJsonString()
                        ?? "null");
                break;
            case Trouble.Foreign:
                context.Response.ContentType = "text/html";
                await context.Response.WriteAsync("<html><body>Welcome to Hotel Edelweiss! Please log in.</body></html>");
                break;
            case Trouble.Slow:
                await Task.Delay(TimeSpan.FromSeconds(3), context.RequestAborted);
                await answer();
                break;
            case Trouble.Held:
                await _released.Task.WaitAsync(context.RequestAborted);
                await answer();
                break;
            case Trouble.Empty:
                break;
            default:
                await answer();
                break;
        }
    }

    Trouble Take()
    {
        lock (_lock)
            return _times-- > 0 ? _next : Trouble.None;
    }

    static async Task AnswerInto(Stream body, HttpContext context, Func<Task> answer)
    {
        var real = context.Response.Body;
        context.Response.Body = body;
        await answer();
        context.Response.Body = real;
    }
}

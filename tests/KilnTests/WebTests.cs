/*
 * Sends WebRequest questions to an HttpListener on this computer, and to addresses that can't be
 * asked, and checks what comes back. A request moves on as the engine steps, so each test sends,
 * calls Steps(2) and only then reads the outcome. Listen starts the server and gives its address.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using WebRequest = Kiln.WebRequest;

public sealed class WebTests : EngineTest
{
    [Fact]
    public void AQuestionToThisComputerIsAnsweredWithStatusHeadersAndBody()
    {
        using var server = new HttpListener();
        var address = Listen(server);
        // Waits for the question in a callback, so this thread stays free to step the engine while
        // the answer is made.
        server.BeginGetContext(request =>
        {
            var context = server.EndGetContext(request);
            using var reader = new System.IO.StreamReader(context.Request.InputStream);
            context.Response.StatusCode = 404;
            context.Response.Headers["X-Town"] = context.Request.Headers["X-Town"];
            context.Response.Close(Encoding.UTF8.GetBytes("got " + reader.ReadToEnd()), willBlock: true);
        }, null);

        var question = new WebRequest("POST", address, "snow"u8.ToArray()).Header("X-Town", "Snow").Send();
        // Send returns before there is an answer; Done is still false until the engine has
        // stepped.
        Assert.False(question.Done);
        Steps(2);
        Assert.Null(question.Error);
        Assert.Equal((404, "Snow", "got snow"),
            (question.Status, question.Headers["x-town"], Encoding.UTF8.GetString(question.Bytes)));
    }

    [Fact]
    public void AnEndlessAnswerIsBrokenOff()
    {
        using var server = new HttpListener();
        var address = Listen(server);
        server.BeginGetContext(request =>
            server.EndGetContext(request).Response.Close(new byte[100_000], willBlock: false), null);
        // 100,000 bytes come against a limit of 1000: the request ends with an error and keeps
        // none of them, not even the first 1000.
        var question = new WebRequest("GET", address) { Largest = 1000 }.Send();
        Steps(2);
        Assert.NotNull(question.Error);
        Assert.Empty(question.Bytes);
    }

    [Theory]
    [InlineData("http://example.com/")]
    [InlineData("file:///etc/passwd")]
    [InlineData("nonsense")]
    [InlineData("http://localhost:1/")]   // nobody listens
    public void WhatCannotBeAskedEndsWithAnError(string address)
    {
        var question = new WebRequest("GET", address).Send();
        Steps(2);
        Assert.True(question.Done);
        Assert.NotNull(question.Error);
    }

    static string Listen(HttpListener server)
    {
        // Port 0 lets the system pick a free port, whose number the prefix needs. The probe has to
        // stop before the server starts, or the port would still be taken.
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        var address = $"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        server.Prefixes.Add(address);
        server.Start();
        return address;
    }
}

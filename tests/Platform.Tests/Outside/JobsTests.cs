/*
 * Checks work done outside the game's thread: queued jobs and web requests, whose answers come
 * back in a later frame. Jobs run with JobsInline on and off and must behave alike. Server stands
 * in for the network and chooses its answer by path. Because real threads may take any time,
 * RunUntil keeps running frames until a condition holds.
 */
using System.Diagnostics;
using System.Net;

namespace Velmarin.Platform.Tests;

public sealed class JobsTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Jobs_answer_on_the_games_thread_at_the_start_of_a_later_frame(bool inline)
    {
        using var driver = new Driver(seams => seams with { JobsInline = inline });
        var thread = Environment.CurrentManagedThreadId;
        var answers = new List<string>();
        // One queue keeps its order, whatever each job takes.
        for (var i = 0; i < 20; i++)
        {
            var number = i;
            // The first job spins longest, so without the shared queue "one" later jobs could
            // overtake it. The copy in number is needed because the lambda would otherwise see the
            // loop variable's later value.
            driver.World.Jobs.Run(_ => Spin(20 - number), Note, "one");
        }

        driver.World.Jobs.Run<int>(_ => throw new IOException("broken"), job => answers.Add(job.Error!), "one");
        // World.Current cannot be used inside a job, so this one ends with an error, which the
        // answer reports as "no world".
        driver.World.Jobs.Run(_ => World.Current.Random.Value(), job => answers.Add(job.Error is null ? "has a world" : "no world"), "one");
        var cancelled = driver.World.Jobs.Run(_ => 1, _ => answers.Add("never"), "one");
        cancelled.Cancel();
        Assert.True(cancelled.IsDone);
        // Holds for inline jobs too: no answer may arrive inside the call to Run.
        Assert.Empty(answers);
        // Twenty spins, the broken job and the one without a world make 22; the cancelled one
        // never answers.
        RunUntil(driver, () => answers.Count == 22);
        Assert.Equal([.. Enumerable.Range(0, 20).Select(i => $"{20 - i}"), "broken", "no world"], answers);

        void Note(Job<int> job)
        {
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
            answers.Add($"{job.Result}");
        }

        static int Spin(int turns)
        {
            Thread.SpinWait(turns * 1000);
            return turns;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_finished_job_holds_on_to_nothing(bool inline)
    {
        using var driver = new Driver(seams => seams with { JobsInline = inline });
        var token = default(CancellationToken);
        var job = driver.World.Jobs.Run(own => token = own);
        RunUntil(driver, () => job.IsDone);
        // WaitHandle throws this once the token's source is disposed, which shows that the
        // finished job released it.
        Assert.Throws<ObjectDisposedException>(() => token.WaitHandle);
        job.Cancel(); // too late, and harmless
    }

    /// <summary>
    /// Status 0 goes with requests that end without a usable answer, while an oversized one keeps
    /// its 200 beside the error. The downgraded row shows that the target of a redirect is checked
    /// like the first address.
    /// </summary>
    [Theory]
    [InlineData("", 0, "Not an address")]
    [InlineData("picture.png", 0, "Not an address")]
    [InlineData("http://a.test/ok", 0, "Only https addresses are read")]
    [InlineData("file:///etc/hosts", 0, "Only https addresses are read")]
    [InlineData("https://a.test/ok", 200, null)]
    [InlineData("https://a.test/moved", 200, null)]
    [InlineData("https://a.test/downgraded", 0, "Only https addresses are read")]
    [InlineData("https://a.test/round", 0, "Too many redirects")]
    [InlineData("https://a.test/large", 200, "The answer is too large")]
    [InlineData("https://a.test/missing", 404, "Status 404")]
    [InlineData("https://a.test/down", 0, "no road")]
    public void The_web_is_read_over_https_only(string url, int status, string? error)
    {
        using var server = new Server();
        using var driver = new Driver(seams => seams with { Http = server });
        WebAnswer? answer = null;
        driver.World.Web.Get(url, it => answer = it);
        // The same address is asked twice, and cancelling the second request must not touch the
        // first.
        driver.World.Web.Get(url, _ => Assert.Fail("cancelled")).Cancel();
        // Refused addresses also answer in a later frame, so callers meet one order of events.
        Assert.Null(answer);
        RunUntil(driver, () => answer is not null);
        Assert.Equal((status, error), (answer!.Status, answer.Error));
        Assert.Equal(error is null ? "hello" : "", answer.Text);
    }

    // Real threads need real time: frames run until the answer is there. The limit only ends a test that hangs.
    private static void RunUntil(Driver driver, Func<bool> holds)
    {
        driver.FramesLeft = int.MaxValue; // empty frames take next to no time
        for (var clock = Stopwatch.StartNew(); !holds() && clock.Elapsed.TotalMinutes < 10;)
            driver.Run();
        Assert.True(holds());
        // One more frame gives a surplus or cancelled answer the chance to show itself.
        driver.Run();
    }

    /// <summary>
    /// Redirects go back as plain 302 answers, so following them, and giving up on /round, is left
    /// to the code under test. The body of /large has 5 &lt;&lt; 20 = 5,242,880 bytes.
    /// </summary>
    private sealed class Server : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(request.RequestUri!.AbsolutePath switch
            {
                "/ok" => new HttpResponseMessage { Content = new StringContent("hello") },
                "/moved" => To("/ok"),
                "/downgraded" => To("http://a.test/ok"),
                "/round" => To("/round"),
                "/large" => new HttpResponseMessage { Content = new ByteArrayContent(new byte[5 << 20]) },
                "/down" => throw new HttpRequestException("no road"),
                _ => new HttpResponseMessage(HttpStatusCode.NotFound),
            });

        private static HttpResponseMessage To(string place)
        {
            var answer = new HttpResponseMessage(HttpStatusCode.Found);
            answer.Headers.Location = new Uri(place, UriKind.RelativeOrAbsolute);
            return answer;
        }
    }
}

using System.Diagnostics;
using System.Net;
using System.Net.Http;
using System.Net.Http.Headers;
using System.Text;

namespace Orvane.Engine;

/// <summary>
/// Requests over HTTP, all through one client, off the main thread. Whatever goes wrong (no answer, a bad status, too late, too much)
/// comes as one <see cref="HttpRequestException"/> with the reason. The limits cover the body as well.
/// </summary>
public static class Web
{
    const int MOST_BYTES = 32 << 20, BUFFER = 1 << 16;
    const double LONGEST_QUIET = 20;

    static readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    public static Task<byte[]> GetBytes(string address, double seconds = 15, int mostBytes = MOST_BYTES) =>
        Ask(() => new(HttpMethod.Get, address), seconds, (answer, limit) => ReadBody(answer, mostBytes, limit.Token));

    public static Task<string> GetText(string address, double seconds = 15, int mostBytes = MOST_BYTES) =>
        Ask(() => new(HttpMethod.Get, address), seconds, async (answer, limit) => TextOf(await ReadBody(answer, mostBytes, limit.Token)));

    /// <summary>Gives the answer's text.</summary>
    public static Task<string> PostJson(string address, string json, double seconds = 15) => Post(address, json, "application/json", seconds);

    /// <summary>Gives the answer's text.</summary>
    public static Task<string> PostText(string address, string text, double seconds = 15) => Post(address, text, "text/plain; charset=utf-8", seconds);

    /// <summary>
    /// Saves the body in a file; what an earlier attempt left there is continued. Every few kilobytes, on another thread,
    /// the caller hears how many bytes came, or a negative number when the server began anew. A file that grows beyond the given
    /// size is given up, as is a line that stays quiet for too long.
    /// </summary>
    public static Task Download(string address, string file, Action<long> onBytes, double seconds, long mostBytes = long.MaxValue,
        double quietSeconds = LONGEST_QUIET, CancellationToken stop = default) => Ask(() =>
    {
        var request = new HttpRequestMessage(HttpMethod.Get, address);
        if (File.Exists(file) && new FileInfo(file).Length is > 0 and var have)
            request.Headers.Range = new RangeHeaderValue(have, null);
        return request;
    }, Math.Min(seconds, quietSeconds), (answer, limit) => SaveBody(answer, file, onBytes, mostBytes, new(limit, seconds, quietSeconds)), stop);

    static Task<string> Post(string address, string text, string kind, double seconds) =>
        Ask(() => new(HttpMethod.Post, address) { Content = new StringContent(text, Encoding.UTF8, MediaTypeHeaderValue.Parse(kind)) }, seconds, async (answer, limit) =>
        {
            string said = TextOf(await ReadBody(answer, MOST_BYTES, limit.Token));
            // A server that refuses a request says why; a page about it helps nobody.
            if (!answer.IsSuccessStatusCode && said != "" && answer.Content.Headers.ContentType?.MediaType != "text/html")
                throw new HttpRequestException(said, null, answer.StatusCode);
            answer.EnsureSuccessStatusCode();
            return said;
        });

    static Task<T> Ask<T>(Func<HttpRequestMessage> make, double seconds, Func<HttpResponseMessage, CancellationTokenSource, Task<T>> read, CancellationToken stop = default) => Worker.Run(async () =>
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        limit.CancelAfter(TimeSpan.FromSeconds(seconds));
        try
        {
            using var request = make();
            using var answer = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            if (request.Method == HttpMethod.Get)
                answer.EnsureSuccessStatusCode();
            return await read(answer, limit);
        }
        catch (OperationCanceledException)
        {
            throw new HttpRequestException($"sin respuesta completa en {seconds} s");
        }
        catch (Exception error) when (error is IOException or InvalidOperationException or NotSupportedException or UriFormatException)
        {
            throw new HttpRequestException(error.Message, error);
        }
    });

    static async Task<byte[]> ReadBody(HttpResponseMessage answer, int mostBytes, CancellationToken stop)
    {
        using var body = await answer.Content.ReadAsStreamAsync(stop);
        using var content = new MemoryStream();
        var buffer = new byte[BUFFER];
        for (int read; (read = await body.ReadAsync(buffer, stop)) > 0;)
        {
            content.Write(buffer, 0, read);
            if (content.Length > mostBytes)
                throw new HttpRequestException($"la respuesta pasa de {mostBytes} bytes");
        }
        return content.ToArray();
    }

    /// <summary>Without the mark that some editors put in front.</summary>
    static string TextOf(byte[] body) => Encoding.UTF8.GetString(body).TrimStart('\uFEFF');

    /// <summary>Ends a transfer that takes too long in all, or in which nothing comes for a while.</summary>
    sealed class Patience(CancellationTokenSource limit, double seconds, double quietSeconds)
    {
        readonly long start = Stopwatch.GetTimestamp();

        public CancellationToken Token => limit.Token;

        public void Renew() => limit.CancelAfter(TimeSpan.FromSeconds(Math.Clamp(seconds - Stopwatch.GetElapsedTime(start).TotalSeconds, 0, quietSeconds)));
    }

    static async Task<bool> SaveBody(HttpResponseMessage answer, string path, Action<long> onBytes, long mostBytes, Patience patience)
    {
        var stop = patience.Token;
        bool continues = answer.StatusCode == HttpStatusCode.PartialContent;
        if (!continues && File.Exists(path))
            onBytes(-new FileInfo(path).Length);

        using var body = await answer.Content.ReadAsStreamAsync(stop);
        using var file = new FileStream(path, continues ? FileMode.Append : FileMode.Create, FileAccess.Write, FileShare.None, BUFFER, useAsync: true);
        var buffer = new byte[BUFFER];
        for (int read; (read = await body.ReadAsync(buffer, stop)) > 0;)
        {
            if (file.Position + read > mostBytes)
                throw new HttpRequestException($"la respuesta pasa de {mostBytes} bytes");
            await file.WriteAsync(buffer.AsMemory(0, read), stop);
            onBytes(read);
            patience.Renew();
        }
        return true;
    }
}

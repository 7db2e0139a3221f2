/*
 * Answers plain HTTP requests: it stores logs from clients, runs commands and serves the update
 * files. AnswerWeb chooses by method and path, and what fits no case gets 404, as does a command
 * that names an origin. Files come from Updates.Find and go out through SendFile, which applies
 * the range, speed and cut that Updates orders.
 */
using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Orvane.Practice;

partial class PracticeServer
{
    /// <summary>
    /// Requests run side by side, so this is used only under Gate.
    /// </summary>
    readonly List<string> logs = [];

    public UpdateSite Updates { get; } = new();

    /// <summary>The log documents that clients sent, oldest first.</summary>
    public string[] Logs()
    {
        lock (Gate)
            return [.. logs];
    }

    async Task AnswerWeb(HttpContext context)
    {
        string path = context.Request.Path.Value!.TrimStart('/');
        switch (context.Request.Method, path)
        {
            case ("POST", "log"):
                string document = await ReadBody(context);
                lock (Gate)
                    logs.Add(document);
                break;
            // A page in a browser may not command the server; browsers always name the page's origin.
            case ("POST", "command") when context.Request.Headers.Origin.Count == 0:
                string? problem = Run(await ReadBody(context));
                context.Response.StatusCode = problem is null ? 200 : 400;
                await context.Response.WriteAsync(problem ?? "");
                break;
            case ("GET", "n.png"):
                await context.Response.Body.WriteAsync(NoticePicture.Png, context.RequestAborted);
                break;
            case ("GET", _) when Updates.Find(path) is { } content:
                await SendFile(context, content);
                break;
            default:
                context.Response.StatusCode = 404;
                break;
        }
    }

    static async Task<string> ReadBody(HttpContext context)
    {
        using var reader = new StreamReader(context.Request.Body);
        return await reader.ReadToEndAsync(context.RequestAborted);
    }

    /// <summary>A whole file, or its rest from "Range: bytes=N-" on, as slowly and as incompletely as ordered.</summary>
    async Task SendFile(HttpContext context, byte[] content)
    {
        int start = 0;
        string range = context.Request.Headers.Range.ToString();
        if (range.StartsWith("bytes=", StringComparison.Ordinal) && Updates.Range != RangeAnswer.Ignored)
        {
            // Only an open range fits: "bytes=400-" gives 400, while "bytes=400-900" does not
            // parse and gets 416, as does a start at or behind the end.
            bool isGood = int.TryParse(range["bytes=".Length..].TrimEnd('-'), CultureInfo.InvariantCulture, out start) && start < content.Length;
            if (!isGood || Updates.Range == RangeAnswer.Refused)
            {
                context.Response.StatusCode = 416;
                return;
            }
            context.Response.StatusCode = 206;
            context.Response.Headers.ContentRange = $"bytes {start}-{content.Length - 1}/{content.Length}";
        }
        // Announces the whole rest even if the cut comes sooner, so that the client can tell that
        // bytes are missing.
        context.Response.ContentLength = content.Length - start;

        using var timer = new PeriodicTimer(tick);
        // The cut counts from the start of this answer: from 400 with CutAfter 100 it ends at 500.
        // The sum is a long because CutAfter may be int.MaxValue.
        int end = (int)Math.Min(content.Length, (long)start + Updates.CutAfter);
        while (start < end)
        {
            int count = end - start;
            if (Updates.BytesPerSecond > 0)
            {
                // At 10,000 bytes a second each tick sends 500. At least one byte goes out, or the
                // loop would never end. The speed is read anew each round, so a change reaches
                // running downloads.
                count = Math.Min(count, Math.Max(1, (int)(Updates.BytesPerSecond * tick.TotalSeconds)));
                await timer.WaitForNextTickAsync(context.RequestAborted);
            }
            await context.Response.Body.WriteAsync(content.AsMemory(start, count), context.RequestAborted);
            start += count;
        }
        if (end < content.Length)
        {
            // Pushes out what was written before the abort, which could otherwise discard it.
            await context.Response.Body.FlushAsync(context.RequestAborted);
            context.Abort();
        }
    }
}

/*
 * Stands in for a game client on the practice server: tests send messages as hexadecimal text and
 * read the replies in the same form. What the server delivers waits in one queue until Take or
 * TakeAll fetches it. Ask and Strike empty that queue first, so that old messages can't pass for
 * answers.
 */
using System.Text;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>A client that speaks in bytes, written as in a capture.</summary>
sealed class ServerClient : IClientEnd
{
    readonly Queue<string> received = [];
    readonly Connection? connection;

    public ServerClient(PracticeServer server, string path) => connection = server.Connect(path, this);

    public bool IsClosed { get; private set; }
    public bool IsDropped { get; private set; }

    /// <summary>Somebody who has just come into the world.</summary>
    public static ServerClient Enter(PracticeServer server, string character, string account = "orvane", bool extended = false)
    {
        var client = new ServerClient(server, "/ws?port=55900");
        client.Say(Login(account, account, extended));
        // Ten bytes of name after four of header make the 14 that 0E announces; a longer name
        // would break this.
        client.Say("C1 0E F3 03" + Convert.ToHexString(Encoding.ASCII.GetBytes(character.PadRight(10, '\0'))));
        client.TakeAll();
        return client;
    }

    public static string Login(string account, string password, bool extended)
    {
        var fields = new byte[56];
        Encoding.ASCII.GetBytes(account, fields);
        Encoding.ASCII.GetBytes(password, fields.AsSpan(10));
        // The key starts again at the password: byte 10 takes key byte 0, where 10 % 3 would give
        // 1. The two fields fill 10 and 20 bytes.
        for (int i = 0; i < 30; i++)
            fields[i] ^= Operator.Xor3[(i < 10 ? i : i - 10) % 3];
        if (extended)
            "10603"u8.CopyTo(fields.AsSpan(34));
        return "C33CF101" + Convert.ToHexString(fields);
    }

    public void Say(string hex) => connection!.Receive(Convert.FromHexString(hex.Replace(" ", "")));

    /// <summary>A line of the chat.</summary>
    public void Speak(string text)
    {
        byte[] line = Encoding.UTF8.GetBytes(text);
        // The length counts 3 bytes of header, 10 empty ones, the text and a closing 0. One byte
        // holds it up to 241 bytes of text.
        connection!.Receive([0xC1, (byte)(14 + line.Length), 0x00, .. new byte[10], .. line, 0]);
    }

    public string Take() => received.Dequeue();

    public string[] TakeAll()
    {
        string[] all = [.. received];
        received.Clear();
        return all;
    }

    /// <summary>The first answer to a message that begins so.</summary>
    public string Ask(string hex, string beginning)
    {
        TakeAll();
        Say(hex);
        return TakeAll().FirstOrDefault(message => message.StartsWith(beginning.Replace(" ", ""))) ?? "nothing";
    }

    /// <summary>Strikes somebody, and gives what is told until the blow has landed.</summary>
    public string[] Strike(PracticeServer server, string id)
    {
        TakeAll();
        Say($"C1 07 11 {id} 78 01");
        // The blow lands some time after it is struck, so the clock must move before the messages
        // are read.
        server.Advance(0.6);
        return TakeAll();
    }

    void IClientEnd.Deliver(byte[] message) => received.Enqueue(Convert.ToHexString(message));
    void IClientEnd.Close() => IsClosed = true;
    void IClientEnd.Drop() => IsDropped = true;
}

namespace Orvane;

/// <summary>Builds the requests to the game server. Each call gives a packet of its own.</summary>
static partial class PacketBuilder
{
    public static byte[] Login(string account, string password) => [];
    public static byte[] RequestCharacterList() => [];
    public static byte[] SelectCharacter(string name) => [];
    public static byte[] CreateCharacter(string name, int classNumber) => [];
    public static byte[] DeleteCharacter(string name, string? securityCode) => [];

    public static byte[] Ping(uint milliseconds) => [];

    public static byte[] Walk(int sourceX, int sourceY, ReadOnlySpan<byte> directions, int rotation) => [];
    public static byte[] Hit(ushort targetId, int attackAnimation, int lookingDirection) => [];
    /// <summary>0xFFFF is no extra target.</summary>
    public static byte[] AreaSkill(int skill, int x, int y, int rotation, ushort extraTarget, int counter) => [];
    public static byte[] AreaSkillHit(int skill, int x, int y, int hitCounter, ReadOnlySpan<ushort> targets, int animCounter) => [];

    public static byte[] ItemMove(int fromStorage, int fromSlot, byte[]? item12, int toStorage, int toSlot) => [];
    public static byte[] SellItem(int slot) => [];
    public static byte[] DropItem(int x, int y, int slot) => [];
    public static byte[] PickupItem(ushort id) => [];
    public static byte[] ConsumeItem(int slot, int target) => [];
    public static byte[] VaultMoveMoney(int direction, uint amount) => [];
    public static byte[] PetCommand(int mode, ushort target) => [];
}

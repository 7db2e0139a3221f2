using System.Buffers.Binary;
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// The ten quick slots, one for each digit. The server keeps them, and so does this computer, which wins.
partial class SkillBar
{
    public const int KEY_BLOCK = 30, NONE = 0xFFFF, RAVEN_TARGET = 3, FIRST_COMMAND = 120;
    const double ASSIGN_WITHIN = 6;

    static readonly string[] ravenCommands = ["descansar", "atacar al azar", "atacar con el dueño", "atacar al objetivo"];

    /// <summary>The block received or sent last: two of its bytes are not ours and go back as they came.</summary>
    static byte[]? keyBlock;

    // Until somebody has set a slot they show the learned skills in their order.
    static bool areSlotsSet, areSlotsStored;
    static int assignedSkill = -1;
    static double assignUntil;

    /// <summary>Skill numbers on the ten quick slots, -1 for none.</summary>
    public static int[] HotSkill { get; } = [-1, -1, -1, -1, -1, -1, -1, -1, -1, -1];

    /// <summary>A skill was chosen for a slot and waits for the slot.</summary>
    public static bool AssignPending => assignedSkill > 0 && Clock.Game < assignUntil;

    static string? PrefsOwner => Hero.Name != "" ? $"zk.slots.{ServerListClient.SelectedId}.{Hero.Name}" : null;

    /// <summary>The skill on a square of the bar, -1 for none. The first square is slot 1.</summary>
    public static int SquareSkill(int square) => SlotSkill(square + 1);

    public static void BeginAssign(int skill)
    {
        (assignedSkill, assignUntil) = (skill, Clock.Game + ASSIGN_WITHIN);
        Status.Show($"Skill: {RynGameData.SkillName(skill)} — toca un cuadro de la barra para fijarla ahí.");
    }

    public static void AssignSquare(int square, int skill)
    {
        // The other squares keep what they showed.
        for (int slot = 1; !areSlotsSet && slot <= 5; slot++)
            HotSkill[slot] = slot <= Hero.Skills.Count ? Hero.Skills[slot - 1].Number : -1;
        areSlotsSet = true;
        HotSkill.AsSpan().Replace(skill, -1);
        HotSkill[square + 1] = skill;
        assignedSkill = -1;
        SaveKeyConfiguration();
        Status.Show($"{RynGameData.SkillName(skill)} fijada en el cuadro {square + 1}.");
    }

    public static void OnSquareTap(int square)
    {
        if (AssignPending)
        {
            int skill = assignedSkill;
            AssignSquare(square, skill);
            if (!IsCastAtOnce(skill))
                SelectSkill(SkillIndexOf(skill));
            return;
        }
        Choose(SquareSkill(square));
    }

    /// <summary>The classic look has no button to cast with, so the key or the square of what needs no enemy does it.</summary>
    static bool IsCastAtOnce(int skill) => !MobileHud.On && (PacketBuilder.SelfSkills.Contains(skill) || IsRavenCommand(skill));

    static bool IsRavenCommand(int skill) => skill is >= FIRST_COMMAND and <= FIRST_COMMAND + RAVEN_TARGET;

    /// <summary>True for the raven's commands, which no attack uses.</summary>
    public static bool TryPetCommand(int skill)
    {
        if (!IsRavenCommand(skill))
            return false;
        int mode = skill - FIRST_COMMAND;
        if (NetworkManager.Instance is not { } network)
            return true;
        int target = mode == RAVEN_TARGET ? Hero.Figure?.PreyId ?? -1 : NONE;
        if (target < 0)
        {
            Status.Show("Cuervo: primero ataca o elige un objetivo.");
            return true;
        }
        network.Send(RavenOrder(mode, target));
        Status.Show($"Cuervo: {ravenCommands[mode]}.");
        return true;
    }

    internal static Request RavenOrder(int mode, int target) => Request.Of(0xA7, 0x00).Byte(mode).Id(target);

    /// <summary>The slots that this character had last time, as far as he still knows the skills.</summary>
    public static void LoadSlotPrefs()
    {
        if (PrefsOwner is not { } key || Preferences.GetText(key) is not { Length: > 0 } stored)
            return;
        string[] parts = stored.Split(',');
        for (int i = 0; i < HotSkill.Length; i++)
            HotSkill[i] = i < parts.Length && int.TryParse(parts[i], CultureInfo.InvariantCulture, out int skill) && SkillIndexOf(skill) >= 0 ? skill : -1;
        areSlotsSet = areSlotsStored = true;
        Log.Info($"[Skill] ranuras guardadas ({key}): {string.Join(',', HotSkill)} ({HotSkill.Count(static skill => skill > 0)} vigentes)");
    }

    /// <summary>Tells the server all keys, and remembers the slots here.</summary>
    public static void SaveKeyConfiguration()
    {
        keyBlock ??= PotionKeys.DefaultKeyBlock();
        for (int i = 0; i < HotSkill.Length; i++)
            BinaryPrimitives.WriteUInt16BigEndian(keyBlock.AsSpan(2 * i), HotSkill[i] < 1 ? (ushort)NONE : (ushort)HotSkill[i]);
        string slots = string.Join(',', HotSkill);
        if (PrefsOwner is { } key)
        {
            Preferences.Set(key, slots);
            Preferences.Save();
            areSlotsStored = true;
        }
        NetworkManager.Instance?.Send(Request.Of(0xF3, 0x30).Bytes(keyBlock));
        Log.Info("[Skill] SaveKeyConfiguration: " + slots);
    }

    public static void OnHotKeyNumber(int digit) => Choose(SlotSkill(digit));

    static int SlotSkill(int slot) =>
        areSlotsSet ? HotSkill[slot] : slot >= 1 && slot <= Hero.Skills.Count ? Hero.Skills[slot - 1].Number : -1;

    /// <summary>Choosing the chosen skill again leaves the plain hit, or casts in the classic look what strikes all around the hero.</summary>
    static void Choose(int skill)
    {
        int place = SkillIndexOf(skill);
        if (TryCastAtOnce(skill))
            return;
        if (place != SelectedSkill)
            SelectSkill(place);
        else if (MobileHud.On || Hero.Figure?.CastAroundByKey() != true)
            SelectSkill(-1);
    }

    /// <summary>True for what needs no enemy, also when it could not be cast now.</summary>
    static bool TryCastAtOnce(int skill)
    {
        if (TryPetCommand(skill))
            return true;
        if (!IsCastAtOnce(skill) || SkillIndexOf(skill) < 0)
            return false;
        Hero.Figure?.CastWhenFree(skill, Target.Instance?.Friend);
        PlayerMenu.Player = null;
        return true;
    }

    public static void ReadSkillKeys(ReadOnlySpan<byte> keyConfiguration)
    {
        keyBlock = keyConfiguration.Slice(4, KEY_BLOCK).ToArray();
        if (!areSlotsStored)
        {
            for (int i = 0; i < HotSkill.Length; i++)
                HotSkill[i] = keyConfiguration.U16BE(4 + 2 * i) is var skill and not (0 or NONE) ? skill : -1;
            areSlotsSet = HotSkill.AsSpan().ContainsAnyExcept(-1);
        }
        Log.Info("[Skill] atajos del servidor: " + string.Join(',', HotSkill));
    }

    static void ForgetHeroSkillKeys()
    {
        Array.Fill(HotSkill, -1);
        keyBlock = null;
        areSlotsSet = areSlotsStored = false;
        assignedSkill = -1;
    }

    static void ResetSkillKeys() => ForgetHeroSkillKeys();
}

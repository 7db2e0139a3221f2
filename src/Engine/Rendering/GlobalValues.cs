using System.Numerics;
using Silk.NET.OpenGL;

namespace Orvane.Engine;

/// <summary>The uniform block of <see cref="ShaderValues.Global"/>: every name that some shader declares has its place in it.</summary>
static class GlobalValues
{
    /// <summary>In vectors. 8 KB, half of what every driver offers.</summary>
    internal const int CAPACITY = 512;

    /// <summary>Stands for "no colour of its own"; the shaders look at x only.</summary>
    internal static readonly Vector4 UNSET = new(-3e38f);

    static readonly Dictionary<int, int> slots = [];
    static readonly List<(ValueId Id, int Slot, int Length)> entries = [];
    static readonly Vector4[] block = new Vector4[CAPACITY], standards = new Vector4[CAPACITY];
    static readonly bool[] isSet = new bool[CAPACITY];
    static int used, sentVersion = -1;
    static bool sentNeutral;
    static GpuName? buffer;

    /// <summary>Changes with what <see cref="TryGet"/> answers.</summary>
    internal static int Version { get; private set; }

    /// <summary>The place of a name, the same for all shaders.</summary>
    internal static int SlotOf(ValueId id, int length)
    {
        if (slots.TryGetValue(id.Number, out int slot))
            return slot;
        if (used + length > CAPACITY)
            throw new InvalidOperationException("The shaders declare too many values.");
        slots.Add(id.Number, slot = used);
        entries.Add((id, slot, length));
        used += length;
        sentVersion = -1;
        return slot;
    }

    /// <summary>What shaders see while nothing sets the value. All that declare it should agree.</summary>
    internal static void SetStandard(int slot, Vector4 value)
    {
        standards[slot] = value;
        sentVersion = -1;
    }

    /// <summary>What the next camera sees in a slot; false when nothing sets it.</summary>
    internal static bool TryGet(int slot, out Vector4 value)
    {
        value = block[slot];
        return isSet[slot];
    }

    internal static bool IsOn(ValueId id) => block[SlotOf(id, 1)].X != 0;

    /// <summary>Brings the block up to date, before the looks are written. Neutral: as if nothing were set.</summary>
    internal static unsafe void Bind(bool neutral)
    {
        if (buffer is not { IsValid: true })
        {
            buffer = GpuName.NewBuffer();
            sentVersion = -1;
        }
        Graphics.BindUniforms(Graphics.GLOBALS_BLOCK, buffer.Id, 0, CAPACITY * 16);
        int version = ShaderValues.Global.Version;
        if (sentVersion == version && sentNeutral == neutral)
            return;
        (sentVersion, sentNeutral) = (version, neutral);
        Version++;

        standards.CopyTo(block, 0);
        Array.Clear(isSet);
        if (!neutral)
            Collect();
        Graphics.Gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer.Id);
        fixed (Vector4* data = block)
            Graphics.Gl.BufferData(BufferTargetARB.UniformBuffer, CAPACITY * 16, data, BufferUsageARB.DynamicDraw);
    }

    static void Collect()
    {
        var values = ShaderValues.Global;
        foreach (var (id, slot, length) in entries)
        {
            if (values.TryGet(id, out Vector4 value))
            {
                block[slot] = value;
                isSet[slot] = true;
            }
            else if (length > 1 && values.TryGet(id, out Vector4[]? array))
            {
                array.AsSpan(0, Math.Min(length, array.Length)).CopyTo(block.AsSpan(slot));
            }
        }
    }
}

/*
 * Carries the public values of a tree's components over to its copy and turns references into the
 * old tree towards the new one. Originals and copies are first entered in pairs through Add; then
 * CopyValues sets the members by reflection. All pairs must be in by then, since an object not
 * entered counts as outside and stays shared. An instance serves once, because its table goes back
 * for the next copy.
 */
using System.Collections;
using System.Reflection;

namespace Orvane.Engine;

/// <summary>Marks a public field or property that the copy of a component doesn't take over.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotCopiedAttribute : Attribute;

/// <summary>Knows the originals and copies of one tree, and carries the components' values over.</summary>
sealed class TreeCopy(SceneObject top)
{
    static readonly Dictionary<Type, MemberInfo[]> membersByType = [];

    // A map places thousands of copies, one after the other: they share one table.
    static Dictionary<object, object>? spare;

    /// <summary>
    /// Taking the table leaves null behind, so a copy begun before this one ends gets its own.
    /// </summary>
    readonly Dictionary<object, object> copies = Interlocked.Exchange(ref spare, null) ?? new(ReferenceEqualityComparer.Instance);
    readonly List<(Component Original, Component Copy)> components = [];

    /// <summary>The uppermost object of the copy.</summary>
    internal SceneObject Top { get; } = top;

    internal void Add(object original, object copy) => copies.Add(original, copy);

    /// <summary>
    /// Only pairs entered as components get values; through the other overload they would merely be
    /// known as targets of references.
    /// </summary>
    internal void Add(Component original, Component copy)
    {
        copies.Add(original, copy);
        components.Add((original, copy));
    }

    /// <summary>The last step: the copy is whole after it.</summary>
    internal void CopyValues()
    {
        foreach (var (original, copy) in components)
        {
            foreach (var member in MembersOf(original.GetType()))
            {
                if (member is FieldInfo field)
                    field.SetValue(copy, CopyOf(field.GetValue(original)));
                else if (member is PropertyInfo property)
                    property.SetValue(copy, CopyOf(property.GetValue(original)));
            }
        }
        copies.Clear();
        spare = copies;
    }

    /// <summary>
    /// With A copied as A2 and B outside the tree, a list [A, B] becomes a new list [A2, B].
    /// </summary>
    object? CopyOf(object? value)
    {
        if (value is null or ValueType or string)
            return value;
        if (copies.TryGetValue(value, out var known))
            return known;
        switch (value)
        {
            case BoneList bones when copies.TryGetValue(bones.Pose, out var pose):
                var list = new BoneList((SkeletonPose)pose, bones.Bones);
                // Remembered, so that members sharing one bone list share one in the copy too.
                copies.Add(bones, list);
                return list;
            case Array { Rank: 1 } array:
                var items = (Array)array.Clone();
                // The clone is shallow: elements that are references still point at the originals.
                if (!array.GetType().GetElementType()!.IsValueType)
                    CopyItems(items);
                return items;
            case IList when value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>):
                var copy = (IList)Activator.CreateInstance(type, value)!;
                CopyItems(copy);
                return copy;
            default:
                return value;
        }
    }

    void CopyItems(IList items)
    {
        for (int i = 0; i < items.Count; i++)
            items[i] = CopyOf(items[i]);
    }

    static MemberInfo[] MembersOf(Type type)
    {
        if (!membersByType.TryGetValue(type, out var members))
        {
            members = type.GetMembers(BindingFlags.Instance | BindingFlags.Public).Where(IsCopied).ToArray();
            membersByType.Add(type, members);
        }
        return members;
    }

    /// <summary>
    /// Leaves out what Component and its bases declare, readonly fields, indexers, and properties
    /// without both a public getter and setter.
    /// </summary>
    static bool IsCopied(MemberInfo member) =>
        !member.DeclaringType!.IsAssignableFrom(typeof(Component)) && !member.IsDefined(typeof(NotCopiedAttribute)) && member switch
        {
            FieldInfo field => !field.IsInitOnly,
            PropertyInfo property => property.GetGetMethod() is not null && property.GetSetMethod() is not null && property.GetIndexParameters().Length == 0,
            _ => false,
        };
}

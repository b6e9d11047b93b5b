using System.Reflection;

namespace Velmarin.Game.Screens;

/// <summary>Names the template of a view class. A class without one takes that of its nearest base class.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ScreenViewPathAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    /// <summary>Every path that a view names.</summary>
    public static IEnumerable<string> All =>
        typeof(ScreenView).Assembly.GetTypes().Select(type => type.GetCustomAttribute<ScreenViewPathAttribute>(inherit: false)?.Path).OfType<string>();

    public static string Of(Type view) => view.GetCustomAttribute<ScreenViewPathAttribute>(inherit: true)!.Path;
}

using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Events;

/// <summary>The boosters that are on: one of each class. Both ends are announced on the message bus.</summary>
public sealed class ModificatorService : IService
{
    private readonly Dictionary<Type, IModificator> modificators = [];

    /// <summary>None before the services start.</summary>
    public static ModificatorService? Instance => World.Current.Peek<ModificatorService>();

    public void Initialize(IGameContext context) => World.Current.Set(this);

    /// <summary>A second booster of a class is refused.</summary>
    public void Register(IModificator modificator)
    {
        if (!modificators.TryAdd(modificator.GetType(), modificator))
        {
            World.Current.Log.Error(
                $"Modificator of type {modificator.GetType().Name} is already exist. This is not implemented. "
                + "We have ti implemented to be able have 2 same modificators active.");
            return;
        }

        Messages<IModificator>.Publish(ChannelID.NEW_MODIFICATOR, modificator);
    }

    /// <summary>Switches off the booster of that class; the end is announced in any case.</summary>
    public void UnRegister(IModificator modificator)
    {
        modificators.Remove(modificator.GetType());
        Messages<IModificator>.Publish(ChannelID.END_MODIFICATOR, modificator);
    }

    /// <summary>The booster of exactly this class; none when it is off.</summary>
    public T? Get<T>()
        where T : class, IModificator => (T?)modificators.GetValueOrDefault(typeof(T));
}

namespace Velmarin.Later.Foundation;

/// <summary>A value that remembers whether it has changed. Writing an equal one changes nothing.</summary>
public sealed class ChangeVariableWrapper<T>
{
    private T? m_Value;

    public ChangeVariableWrapper()
    {
    }

    public ChangeVariableWrapper(T initialValue) => m_Value = initialValue;

    public bool IsChanged { get; private set; }

    public T? Value
    {
        get => m_Value;
        set
        {
            if (EqualityComparer<T>.Default.Equals(m_Value, value))
                return;
            m_Value = value;
            IsChanged = true;
        }
    }

    public void ResetChangedFlag() => IsChanged = false;
}

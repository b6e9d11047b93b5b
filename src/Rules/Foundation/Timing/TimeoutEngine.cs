namespace Velmarin.Rules.Foundation;

/// <summary>Runs actions once their game time has come: the earliest first, at equal times the one that joined last.</summary>
public sealed class TimeoutEngine
{
    // The latest due stands first, so the next one is taken from the end.
    private readonly List<TimeoutElement> m_sortedList = [];

    // Repeats that fired in this tick join at the next one: no entry fires twice in a frame.
    private readonly List<TimeoutElement> m_Wait = [];
    private long lastId;

    private static double Now => World.Current.Clock.Time;

    public TimeoutElement Add(float delay, Action callBack, int repeatTimes)
    {
        var element = new TimeoutElement
        {
            _CallBack = callBack,
            _Delay = delay,
            _RepeatTimes = repeatTimes,
            _ExecuteTime = Now + delay,
            Id = ++lastId,
        };
        Insert(element);
        return element;
    }

    public void Remove(TimeoutElement timeoutElement)
    {
        if (timeoutElement.Id != 0 && !RemoveFrom(m_sortedList, timeoutElement.Id))
            RemoveFrom(m_Wait, timeoutElement.Id);
    }

    /// <summary>Removes one entry with the action, the one due last.</summary>
    public void Remove(Action action)
    {
        var sorted = m_sortedList.FindIndex(element => element._CallBack == action);
        var waiting = m_Wait.FindIndex(element => element._CallBack == action);
        if (waiting >= 0 && (sorted < 0 || m_Wait[waiting]._ExecuteTime >= m_sortedList[sorted]._ExecuteTime))
            m_Wait.RemoveAt(waiting);
        else if (sorted >= 0)
            m_sortedList.RemoveAt(sorted);
    }

    /// <summary>Runs what is due. An action that fails ends the tick; the rest runs in the next frame.</summary>
    public void Update()
    {
        foreach (var element in m_Wait)
            Insert(element);
        m_Wait.Clear();

        var now = Now;
        var newest = lastId; // what actions schedule from here on waits for the next tick
        while (NextDue(now, newest) is var index and >= 0)
        {
            var element = m_sortedList[index];
            m_sortedList.RemoveAt(index);
            if (element._RepeatTimes >= 1)
                m_Wait.Add(element with { _RepeatTimes = element._RepeatTimes - 1, _ExecuteTime = now + element._Delay });
            element._CallBack();
        }
    }

    private int NextDue(double now, long newest)
    {
        for (var i = m_sortedList.Count - 1; i >= 0 && m_sortedList[i]._ExecuteTime <= now; i--)
        {
            if (m_sortedList[i].Id <= newest)
                return i;
        }

        return -1;
    }

    private void Insert(TimeoutElement element)
    {
        var index = m_sortedList.Count;
        while (index > 0 && m_sortedList[index - 1]._ExecuteTime < element._ExecuteTime)
            index--;
        m_sortedList.Insert(index, element);
    }

    private static bool RemoveFrom(List<TimeoutElement> list, long id)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i].Id == id)
            {
                list.RemoveAt(i);
                return true;
            }
        }

        return false;
    }
}

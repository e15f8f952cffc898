/*
 * Checks who hears a signal when listeners come, go, fail or send it again while it runs. The
 * _heard list keeps the order in which listeners were called, and xUnit makes a new instance, with
 * a fresh signal and list, for each test.
 */
namespace InjectionTests;

public class SignalTests
{
    readonly Signal<int> _signal = new();
    readonly List<string> _heard = [];

    [Fact]
    public void WhoIsRemovedWhileTheSignalRunsIsSkippedAndWhoIsAddedWaits()
    {
        void Last(int value) => _heard.Add($"last {value}");
        _signal.Add(value =>
        {
            _heard.Add($"first {value}");
            // This makes a new delegate from Last, which still finds the added one: delegates are
            // equal by target and method.
            _signal.Remove(Last);
            _signal.AddUnique(Late);
        });
        _signal.Add(Last);

        _signal.Dispatch(1);
        _signal.Dispatch(2);

        Assert.Equal(["first 1", "first 2", "late 2"], _heard);
    }

    [Fact]
    public void OneFailingListenerDoesNotSilenceTheOthers()
    {
        _signal.Add(_ => throw new InvalidOperationException("broken"));
        _signal.Add(value => _heard.Add($"second {value}"));
        _signal.Dispatched += values => _heard.Add($"command {values[0]}");

        // The failure is thrown on only after the second listener and Dispatched have been called.
        var error = Assert.Throws<InvalidOperationException>(() => _signal.Dispatch(5));

        Assert.Equal("broken", error.Message);
        Assert.Equal(["second 5", "command 5"], _heard);
    }

    [Fact]
    public void AOnceListenerHearsOnceEvenWhenItSendsTheSignalItself()
    {
        _signal.AddOnce(value =>
        {
            _heard.Add($"once {value}");
            // The listener must be removed before it is called, or this would call it again
            // without end.
            _signal.Dispatch(value + 1);
        });

        _signal.Dispatch(1);

        Assert.Equal(["once 1"], _heard);
    }

    [Fact]
    public void ASenderThatKnowsTheSignalOnlyFromDataReachesTheSameListeners()
    {
        var signal = new Signal<string, int>();
        signal.Add((text, count) => _heard.Add($"{text} {count}"));

        ((ISignal)signal).DispatchUntyped("stars", 3);

        Assert.Equal(["stars 3"], _heard);
        Assert.Throws<ArgumentException>(() => signal.DispatchUntyped("stars"));
    }

    void Late(int value) => _heard.Add($"late {value}");
}

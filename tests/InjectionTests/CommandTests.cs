/*
 * Checks how signals run the commands bound to them: in sequence, once, with arguments, and after
 * a signal is bound again. Each test binds commands in a fresh context, dispatches a signal and
 * compares the diary, which the injector hands to the commands, with the expected lines. A step
 * that retains itself is left in Diary.Waiting, so the test can release or fail it later.
 */
[assembly: CollectionBehavior(DisableTestParallelization = true)] // all contexts of a process know the first one

namespace InjectionTests;

public sealed class CommandTests : IDisposable
{
    sealed class Diary : List<string>
    {
        public Step? Waiting;
    }

    sealed class StartSignal : Signal;
    sealed class SnowSignal : Signal<int, int>;

    abstract class Step : Command
    {
        [Inject] public Diary Diary { get; set; } = null!;
        public new void Release() => base.Release();
        public new void Fail() => base.Fail();
    }

    sealed class WaitingStep : Step
    {
        public override void Execute()
        {
            Diary.Add("wait");
            Retain();
            Diary.Waiting = this;
        }
    }

    sealed class HastyStep : Step
    {
        public override void Execute()
        {
            // Releasing inside Execute runs the next command at once, so LastStep writes before
            // this one does; the Retain that follows must not repeat or hold up anything.
            Release();
            Diary.Add("hasty");
            Retain();
        }
    }

    sealed class LastStep(Diary diary) : Command
    {
        public override void Execute() => diary.Add("last");
    }

    sealed class SnowCommand(int depth) : Command
    {
        /// <summary>
        /// The constructor and the properties are each filled from the first argument on: 30 goes
        /// to depth and Depth, 200 to Width.
        /// </summary>
        [Inject] public int Depth { get; set; }
        [Inject] public int Width { get; set; }
        [Inject] public Diary Diary { get; set; } = null!;
        public override void Execute() => Diary.Add($"{depth} {Depth} x {Width}");
    }

    readonly Context _context;
    readonly Diary _diary = [];

    public CommandTests()
    {
        Context.Reset();
        _context = new Context();
        _context.Injector.Bind<Diary>().ToValue(_diary);
    }

    public void Dispose() => Context.Reset();

    [Fact]
    public void ASequenceWaitsForEachReleaseAndRunsOnce()
    {
        _context.Commands.Bind<StartSignal>().To<WaitingStep>().To<HastyStep>().To<LastStep>().InSequence().Once();
        var start = _context.Injector.Get<StartSignal>()!;

        start.Dispatch();
        Assert.Equal(["wait"], _diary);

        _diary.Waiting!.Release();
        // A second release and a second dispatch must change nothing: the step is already done and
        // Once has ended the binding.
        _diary.Waiting.Release();
        start.Dispatch();
        Assert.Equal(["wait", "last", "hasty"], _diary);
    }

    [Fact]
    public void AFailedCommandEndsItsSequence()
    {
        _context.Commands.Bind<StartSignal>().To<WaitingStep>().To<LastStep>().InSequence();
        _context.Injector.Get<StartSignal>()!.Dispatch();

        _diary.Waiting!.Fail();
        _diary.Waiting.Release();

        Assert.Equal(["wait"], _diary);
    }

    [Fact]
    public void TheSignalsArgumentsFillTheCommandInOrder()
    {
        _context.Commands.Bind<SnowSignal>().To<SnowCommand>();
        _context.Injector.Get<SnowSignal>()!.Dispatch(30, 200);
        Assert.Equal(["30 30 x 200"], _diary);
    }

    [Fact]
    public void BindingASignalAgainAddsToItAndFollowsANewInstance()
    {
        _context.Commands.Bind<StartSignal>().To<LastStep>();
        // Bound twice, the command still runs once per dispatch.
        _context.Commands.Bind<StartSignal>().To<LastStep>();
        _context.Injector.Get<StartSignal>()!.Dispatch();
        Assert.Equal(["last"], _diary);

        // After this the next Get gives another signal, and the binding made in between must
        // follow that one.
        _context.Injector.Unbind<StartSignal>();
        _context.Commands.Bind<StartSignal>().To<LastStep>();
        _context.Injector.Get<StartSignal>()!.Dispatch();
        Assert.Equal(["last", "last"], _diary);
    }
}

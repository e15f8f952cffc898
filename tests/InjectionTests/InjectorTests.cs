/*
 * Checks how the injector builds, shares, names and replaces bindings, and what it says about
 * mistakes. The nested types are small services, some of which need each other. Each test starts
 * with two new contexts: _main is made first and collects its warnings in _warnings, _game comes
 * later and sees what _main binds across contexts. Context.Reset before and after keeps the
 * bindings of one test out of the next.
 */
namespace InjectionTests;

public sealed class InjectorTests : IDisposable
{
    interface IBell;
    sealed class Bell : IBell;
    sealed class Sledge
    {
        [Inject] public IBell Bell { get; set; } = null!;
        [Inject("spare")] public IBell? Spare { get; set; }
    }

    sealed class Baker
    {
        [Inject] public Shop Shop { get; set; } = null!;
    }

    class Shop
    {
        public int Openings;

        [Inject] Baker Baker { get; set; } = null!;
        public bool KnowsBaker => Baker != null;

        /// <summary>
        /// Counts 1 if the baker is already filled in and 100 if not, so Openings of 1 proves a
        /// single call made after injection.
        /// </summary>
        [AfterInjection] void Open() => Openings += KnowsBaker ? 1 : 100;
    }

    sealed class Egg(Egg parent)
    {
        public Egg Parent => parent;
    }

    readonly List<string> _warnings = [];
    readonly Context _main;
    readonly Context _game;

    public InjectorTests()
    {
        Context.Reset();
        _main = new Context();
        _main.Injector.Warned = _warnings.Add;
        _game = new Context();
    }

    public void Dispose() => Context.Reset();

    [Fact]
    public void SharedServicesMayReferToEachOtherAndSetUpOnce()
    {
        _main.Injector.Bind<Shop>().Shared();
        _main.Injector.Bind<Baker>().Shared();

        // Shop needs Baker and Baker needs Shop, so the injector must know the shared shop before
        // its properties are filled; otherwise building them would never end.
        var shop = _main.Injector.Get<Shop>()!;

        Assert.Same(shop, _main.Injector.Get<Baker>()!.Shop);
        Assert.Equal(1, shop.Openings);
    }

    [Fact]
    public void TwoKeysAnswerOneInstanceAndPlainBindingsANewOneEachTime()
    {
        _main.Injector.Bind<IBell>().And<Bell>().To<Bell>().Shared();
        _main.Injector.Bind<Sledge>();

        Assert.Same(_main.Injector.Get<IBell>(), _main.Injector.Get<Bell>());
        Assert.NotSame(_main.Injector.Get<Sledge>(), _main.Injector.Get<Sledge>());
    }

    [Fact]
    public void ANameMakesABindingOfItsOwn()
    {
        var (plain, spare) = (new Bell(), new Bell());
        _main.Injector.Bind<IBell>().ToValue(plain);
        // The name is part of the key, so this neither replaces the plain binding nor warns.
        _main.Injector.Bind<IBell>().ToValue(spare).Named("spare");
        var sledge = new Sledge();

        _main.Injector.Inject(sledge);
        Assert.Same(plain, sledge.Bell);
        Assert.Same(spare, sledge.Spare);

        _main.Injector.Unbind<IBell>("spare");
        Assert.Same(plain, _main.Injector.Get<IBell>());
        Assert.Null(_main.Injector.Find<IBell>("spare"));
        Assert.Empty(_warnings);
    }

    [Fact]
    public void ALaterContextSeesWhatIsSharedAndFillsItFromWhereItWasBound()
    {
        var bell = new Bell();
        _main.Injector.Bind<IBell>().ToValue(bell);
        _main.Injector.Bind<Sledge>().Shared().AcrossContexts();

        // The bell isn't shared across contexts, so _game can't get it; the sledge is, and its
        // bell comes from _main, where the sledge was bound.
        Assert.Null(_game.Injector.Get<IBell>());
        Assert.Same(bell, _game.Injector.Get<Sledge>()!.Bell);

        var own = new Sledge();
        // Rebind drops the shared binding too, so _main has no sledge afterwards.
        _game.Injector.Rebind<Sledge>().ToValue(own);
        Assert.Same(own, _game.Injector.Get<Sledge>());
        Assert.Null(_main.Injector.Get<Sledge>());
    }

    [Fact]
    public void MistakesAreNamed()
    {
        // Spare is nullable and draws no warning although nothing is bound for it; Bell is
        // required and does.
        _main.Injector.Inject(new Sledge());
        Assert.Equal(["Sledge.Bell: nothing is bound for IBell"], _warnings);

        _main.Injector.Bind<IBell>();
        Assert.Contains("IBell", Assert.Throws<InvalidOperationException>(() => _main.Injector.Get<IBell>()).Message);

        // The only constructor of Egg needs another Egg, so the circle has to be told as an error
        // that names the type.
        _main.Injector.Bind<Egg>();
        Assert.Contains("Egg", Assert.Throws<InvalidOperationException>(() => _main.Injector.Get<Egg>()).Message);
        Assert.Throws<ArgumentException>(() => _main.Injector.Bind<IBell>().To<Sledge>());
    }

    [Fact]
    public void BindingAgainReplacesWithAWarning()
    {
        var second = new Bell();
        _main.Injector.Bind<IBell>().To<Bell>();
        _main.Injector.Bind<IBell>().ToValue(second);

        Assert.Same(second, _main.Injector.Get<IBell>());
        Assert.Equal(["IBell is bound again; the new binding counts"], _warnings);
    }
}

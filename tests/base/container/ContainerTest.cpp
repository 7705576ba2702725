/*
 * Runs a Container through binding, resolving, injection, lifetimes, hooks and error texts, with
 * small fake services. Those derived from Teller write their construction and destruction into the
 * shared story, and hooks add lines of their own. Told hands the story over and empties it, so a
 * check sees only what happened since the last one. Because story outlives the single test, a test
 * that fills it has to drain it before it ends, or the next one starts with foreign lines.
 */
#include "base/container/Container.h"

#include "base/Context.h"
#include "base/Log.h"
#include "tests/ErrorOf.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

std::vector<std::string> story; // what happened, in order

std::vector<std::string> Told() { return std::exchange(story, {}); }

// Tells when it is built and destroyed.
struct Teller
{
	explicit Teller(std::string name) : Name(std::move(name)) { story.push_back("+" + Name); }
	// A copy would write a minus at its end without a plus at its start, so copying is forbidden.
	Teller(const Teller&) = delete;
	// As a base class it writes its plus before the derived constructor's body runs, and its minus
	// after the derived members are gone.
	~Teller() { story.push_back("-" + Name); }

	std::string Name;
};

struct ICamera
{
	virtual ~ICamera() = default;
	virtual std::string View() const = 0;
};

struct IShaken
{
	virtual ~IShaken() = default;
	virtual void Shake() = 0;
};

struct ThirdPersonCamera : ICamera, IShaken
{
	std::string View() const override { return IsShaken ? "shaken" : "calm"; }
	void Shake() override { IsShaken = true; }

	// Shows whether two references lead to one object: a Shake through IShaken changes View
	// through ICamera only if they do.
	bool IsShaken = false;
};

struct Director
{
	explicit Director(ICamera& camera) : Camera(camera) {}

	ICamera& Camera;
};

} // namespace

TEST(Container, HandsServicesWhatTheirConstructorsTake)
{
	Container container;
	container.Bind<Director>().Single();
	container.Bind<ThirdPersonCamera>().As<ICamera>().Single();

	EXPECT_EQ(container.Resolve<Director>().Camera.View(), "calm");
	EXPECT_EQ(&container.Resolve<ICamera>(), &container.Resolve<Director>().Camera);
}

namespace {

struct LayersConfig
{
	int Enemy = 7;
};

struct SceneObject
{
	std::string Name;
};

struct ICheat
{
	virtual ~ICheat() = default;
	virtual int Page() const = 0;
};

template<int Number>
struct Cheat : ICheat
{
	int Page() const override { return Number; }
};

enum class ConfigTypes { All, Remote };

// One of everything that a constructor may take.
struct Panel
{
	// View and Enemy are copied out here, while Parent, Home and Signals stay references, so their
	// targets must outlive the Panel.
	Panel(ICamera& camera, const LayersConfig& layers, std::shared_ptr<const LayersConfig> kept,
		All<ICheat> cheats, Named<SceneObject, "Screens_parent"> parent,
		Named<const std::vector<int>, ConfigTypes::All> configs, Lazy<Director> director,
		Container& container, SignalBus& signals)
		: View(camera.View()), Enemy(layers.Enemy), Layers(std::move(kept)), Cheats(std::move(cheats)),
		  Parent(parent), ConfigCount(configs->size()), LazyDirector(std::move(director)), Home(container),
		  Signals(signals)
	{
	}

	std::string View;
	int Enemy;
	std::shared_ptr<const LayersConfig> Layers;
	All<ICheat> Cheats;
	SceneObject& Parent;
	std::size_t ConfigCount;
	Lazy<Director> LazyDirector;
	Container& Home;
	SignalBus& Signals;
};

} // namespace

TEST(Container, KnowsEverythingThatAConstructorMayTake)
{
	SceneObject screens{"screens"};
	SceneObject popups{"popups"};
	auto layers = std::make_shared<const LayersConfig>();

	Container container;
	container.Bind<ThirdPersonCamera>().As<ICamera>().Single();
	container.BindInstance(layers);
	container.Bind<Cheat<2>>().As<ICheat>().Single();
	container.Bind<Cheat<1>>().As<ICheat>().Single();
	// Both objects are a SceneObject, so only the id tells them apart; Panel asks for
	// Screens_parent and must not get this one.
	container.BindInstance(popups).WithId("Popup_parent");
	container.BindInstance(screens).WithId("Screens_parent");
	// Makes a vector of three zeros, hence the ConfigCount of 3. An id may be an enum value as
	// well as a text.
	container.BindInstance(std::make_shared<const std::vector<int>>(3)).WithId(ConfigTypes::All);
	container.Bind<Director>().Single();
	container.Bind<Panel>().Single();

	Panel& panel = container.Resolve<Panel>();
	EXPECT_EQ(panel.View, "calm");
	EXPECT_EQ(panel.Enemy, 7);
	EXPECT_EQ(panel.Layers, layers);
	std::vector<int> pages;
	for (ICheat& cheat : panel.Cheats)
		pages.push_back(cheat.Page());
	EXPECT_THAT(pages, ElementsAre(2, 1));
	EXPECT_EQ(panel.Parent.Name, "screens");
	EXPECT_EQ(panel.ConfigCount, 3u);
	EXPECT_EQ(&*panel.LazyDirector, &container.Resolve<Director>());
	EXPECT_EQ(&panel.Home, &container);
	EXPECT_EQ(&panel.Signals, &container.Signals());
	EXPECT_EQ(container.Resolve<SceneObject>("Popup_parent").Name, "popups");
}

TEST(Container, OneInstanceServesSeveralInterfacesAndBindings)
{
	Container container;
	container.Bind<ThirdPersonCamera>().As<ICamera, IShaken, ThirdPersonCamera>().Single();
	// Single shares one instance among the bindings of a class, so this one shows the shake too.
	// Cached keeps an instance for its own binding, which stays calm and is the same at both
	// resolves.
	container.Bind<ThirdPersonCamera>().As<ICamera>().WithId("second binding").Single();
	container.Bind<ThirdPersonCamera>().As<ICamera>().WithId("of its own").Cached();

	container.Resolve<IShaken>().Shake();
	EXPECT_EQ(container.Resolve<ICamera>().View(), "shaken");
	EXPECT_TRUE(container.Resolve<ThirdPersonCamera>().IsShaken);
	EXPECT_EQ(container.Resolve<ICamera>("second binding").View(), "shaken");
	EXPECT_EQ(container.Resolve<ICamera>("of its own").View(), "calm");
	EXPECT_EQ(&container.Resolve<ICamera>("of its own"), &container.Resolve<ICamera>("of its own"));
}

namespace {

struct ConfigProvider
{
	std::shared_ptr<const LayersConfig> Layers;
	ThirdPersonCamera Camera;
};

} // namespace

TEST(Container, AGetterAsksAnotherServiceWhenItIsNeeded)
{
	Container container;
	container.Bind<ConfigProvider>().Single();
	// The getter runs when it is asked, not when it is bound: Layers is null at first and gives
	// the error, and the pointer set later is found without binding again.
	container.BindGetter([](ConfigProvider& configs) { return configs.Layers; });
	// The return type must be written out: without it the lambda would return a copy of Camera,
	// whose address could not match the provider's.
	auto cameraOf = [](ConfigProvider& configs) -> ThirdPersonCamera& { return configs.Camera; };
	container.BindGetter(cameraOf).As<ICamera>();

	EXPECT_EQ(&container.Resolve<ICamera>(), &container.Resolve<ConfigProvider>().Camera);
	EXPECT_EQ(ErrorOf([&] { container.Resolve<const LayersConfig>(); }),
		"Something is bound, but it is missing: LayersConfig.");

	container.Resolve<ConfigProvider>().Layers = std::make_shared<LayersConfig>();
	EXPECT_EQ(container.Resolve<const LayersConfig>().Enemy, 7);
}

namespace {

struct UnitState : Teller
{
	UnitState() : Teller("state") {}
};

struct Health : Teller
{
	explicit Health(UnitState& state) : Teller("health"), State(state) {}
	UnitState& State;
};

struct Shield : Teller
{
	Shield(Health& health, UnitState& state) : Teller("shield"), HealthState(health.State), State(state) {}
	UnitState& HealthState;
	UnitState& State;
};

struct PlayerProvider : Teller
{
	explicit PlayerProvider(Shield&) : Teller("player") {}
};

} // namespace

// A fresh instance belongs to whoever asked for it, directly or through others, and goes after it.
TEST(Container, WhatIsMadePerInjectionGoesWithItsAsker)
{
	Container container;
	container.Bind<UnitState>().PerInjection();
	container.Bind<Health>().PerInjection();

	std::shared_ptr<Shield> shield = container.Create<Shield>();
	EXPECT_NE(&shield->HealthState, &shield->State);
	// Services are made depth first in the order of the parameters: Health with its state, then
	// the state that Shield takes directly.
	EXPECT_THAT(Told(), ElementsAre("+state", "+health", "+state", "+shield"));
	shield.reset();
	EXPECT_THAT(Told(), ElementsAre("-shield", "-state", "-health", "-state"));

	// Resolve gives a plain reference, which cannot own a fresh instance. The refusal comes before
	// anything is built, as the empty story below shows.
	EXPECT_EQ(ErrorOf([&] { container.Resolve<Health>(); }),
		"It is made for each asker anew, and here nobody would own it: Health.");
	EXPECT_TRUE(Told().empty());
	// The temporary owner dies at the end of this check, so Health and its state are already gone
	// when the next line reads the story.
	EXPECT_EQ(container.ResolveOwned<Health>()->Name, "health");
	EXPECT_THAT(Told(), ElementsAre("+state", "+health", "-health", "-state"));
}

TEST(Container, ASingleServiceLivesWhereItIsBound)
{
	{
		Container game;
		game.Bind<UnitState>().PerInjection();
		game.Bind<Health>().Single();
		game.Bind<Shield>().PerInjection();
		{
			// The inner block ends the child before its parent, so the story can show separately
			// what belongs to each.
			Container unit(game);
			unit.Bind<UnitState>().Single(); // the game's services don't see it
			unit.Bind<PlayerProvider>().Single();
			unit.Resolve<PlayerProvider>();
			EXPECT_THAT(Told(), ElementsAre("+state", "+health", "+state", "+shield", "+player"));
			EXPECT_EQ(&unit.Resolve<Health>(), &game.Resolve<Health>());
		}
		// Health and the state made for it are still alive: they belong to game, where Health is
		// bound, although unit was the first to ask for them.
		EXPECT_THAT(Told(), ElementsAre("-player", "-shield", "-state"));
	}
	EXPECT_THAT(Told(), ElementsAre("-health", "-state"));
}

namespace {

struct DeathSignal {};
struct LoginSignal {};

} // namespace

TEST(Container, AChildHasAChildOfTheSignalBus)
{
	Container game;
	game.Signals().DeclareOptional<LoginSignal>();
	Container unit(game);
	unit.Signals().DeclareOptional<DeathSignal>();

	int logins = 0;
	auto login = game.Signals().Subscribe<LoginSignal>([&] { ++logins; });
	// The unit's bus does not declare LoginSignal, so the signal climbs to game and is heard
	// there.
	unit.Resolve<SignalBus>().Fire(LoginSignal());
	EXPECT_EQ(logins, 1);
	// Signals climb only upwards: game does not know what its child declares.
	EXPECT_THROW(game.Resolve<SignalBus>().Fire(DeathSignal()), InvalidOperationException);
}

namespace {

struct IRunner
{
	virtual ~IRunner() = default;
};

struct IStates
{
	virtual ~IStates() = default;
};

struct States : IStates
{
	explicit States(IRunner&) {}
};

struct StateMachine
{
	explicit StateMachine(IStates&) {}
};

struct Game
{
	explicit Game(StateMachine&) {}
};

struct Runner : IRunner
{
	explicit Runner(Game&) {}
};

} // namespace

TEST(Container, AnErrorNamesThePathOfWhoAskedForWhat)
{
	Container container;
	container.Bind<Game>().Single();
	container.Bind<StateMachine>().Single();
	container.Bind<States>().As<IStates>().Single();
	// Runner is not bound yet, so the path breaks off at IRunner. The name in brackets is the
	// class bound behind an interface.
	EXPECT_EQ(ErrorOf([&] { container.Resolve<Game>(); }),
		"Nothing is bound: Game > StateMachine > IStates (States) > IRunner.");
	EXPECT_EQ(ErrorOf([&] { container.Create<Director>(); }), "Nothing is bound: Director > ICamera.");
	EXPECT_EQ(ErrorOf([&] { container.Resolve<SceneObject>("Popup_parent"); }),
		"Nothing is bound: SceneObject \"Popup_parent\".");

	container.Bind<Runner>().As<IRunner>().Single();
	EXPECT_EQ(ErrorOf([&] { container.Resolve<Game>(); }),
		"Services wait for each other, one of them should take a Lazy: "
		"Game > StateMachine > IStates (States) > IRunner (Runner) > Game.");

	// A second binding makes a plain IRunner& ambiguous. Create builds States directly and not
	// through IStates, so the path below starts with States.
	container.Bind<Runner>().As<IRunner>().Single();
	EXPECT_EQ(ErrorOf([&] { container.Create<States>(); }),
		"One is wanted, but several are bound: States > IRunner.");

	container.BindInstance(std::make_shared<const LayersConfig>());
	EXPECT_EQ(ErrorOf([&] { container.Resolve<LayersConfig>(); }),
		"An authored asset can only be taken as const: LayersConfig.");
}

namespace {

struct Fragile : Teller
{
	// When the body throws, the Teller base is already complete, so its destructor still runs and
	// writes -fragile although no Fragile was ever finished.
	explicit Fragile(UnitState&) : Teller("fragile")
	{
		if (IsBroken)
			throw std::runtime_error("broken");
	}

	static inline bool IsBroken = true;
};

} // namespace

TEST(Container, AFailedConstructionLeavesNothingBehind)
{
	auto container = std::make_unique<Container>();
	container->Bind<UnitState>().PerInjection();
	container->Bind<Fragile>().Single();
	// The state made for the failed constructor is freed at once, and the binding stays usable:
	// the next Resolve starts over with a new state.
	EXPECT_THROW(container->Resolve<Fragile>(), std::runtime_error);
	EXPECT_THAT(Told(), ElementsAre("+state", "+fragile", "-fragile", "-state"));

	Fragile::IsBroken = false;
	container->Resolve<Fragile>();
	container.reset();
	EXPECT_THAT(Told(), ElementsAre("+state", "+fragile", "-fragile", "-state"));
}

namespace {

struct Navigator;

struct Mediator
{
	// Takes a Lazy because Navigator in turn needs a Mediator; this way the Mediator can be
	// finished before a Navigator exists.
	explicit Mediator(Lazy<Navigator> navigator) : Navigation(std::move(navigator)) {}
	Lazy<Navigator> Navigation;
};

struct Navigator
{
	explicit Navigator(Mediator& mediator) : Opened(mediator) {}
	Mediator& Opened;
};

} // namespace

TEST(Container, ALazyOneOpensACircle)
{
	Container container;
	container.Bind<Mediator>().Single();
	container.Bind<Navigator>().Single();
	Mediator& mediator = container.Resolve<Mediator>();
	// The arrow resolves the Navigator only now, when the Mediator is finished, so it is handed
	// this same mediator and not a second one.
	EXPECT_EQ(&mediator.Navigation->Opened, &mediator);

	// The temporary Container has no bindings and is gone after this statement. The Lazy still
	// works because it is made from a Navigator that already exists.
	std::shared_ptr<Mediator> lost = Container().Create<Mediator>(Lazy<Navigator>(*mediator.Navigation));
	EXPECT_EQ(&lost->Navigation->Opened, &mediator);
}

TEST(Container, TestsFindWhatALazyOneLacks)
{
	Container container;
	container.Bind<Mediator>().Single();
	EXPECT_EQ(ErrorOf([&] { container.Create<Mediator>(); }), "") << "perhaps it never needs the navigator";
	// BuildAll looks through the Lazy as well, so a forgotten binding shows here and not at its
	// first use.
	EXPECT_EQ(ErrorOf([&] { container.BuildAll(); }), "Nothing is bound: Mediator > Navigator.");
	EXPECT_NE(ErrorOf([&] { Container(container).Create<Mediator>(); }), "");
}

namespace {

struct SceneService : Teller, IInitialize, ITick, IDisposable
{
	SceneService() : Teller("scenes") {}
	void Initialize() override { story.push_back("scenes start"); }
	void Tick() override { story.push_back("scenes tick"); }
	void Dispose() override { story.push_back("scenes end"); }
};

struct Music : Teller
{
	Music() : Teller("music") {}
};

struct Input : Teller, IInitialize, ITick, ILateTick, IFixedTick, IDisposable
{
	explicit Input(Music&) : Teller("input") {}
	void Initialize() override { story.push_back("input start"); }
	// Throws to show that a failing tick is logged and the services behind it still get theirs.
	void Tick() override { throw std::runtime_error("no screen"); }
	void LateTick() override { story.push_back("input late tick"); }
	void FixedTick() override { story.push_back("input fixed tick"); }
	void Dispose() override { story.push_back("input end"); }
};

struct Analytics : Teller
{
	Analytics() : Teller("analytics") {}
};

} // namespace

TEST(Container, CallsItsServicesInOrderOfBinding)
{
	Context context;
	auto& log = Log::Current().KeepLines();
	{
		Container container;
		container.Bind<UnitState>().Single();
		container.Bind<Input>().Single();
		container.Bind<Music>().Single();
		container.Bind<SceneService>().Single();
		// Analytics has no hooks, so without NonLazy the start would leave it unbuilt, as it does
		// with UnitState.
		container.Bind<Analytics>().Single().NonLazy();
		EXPECT_TRUE(Told().empty());

		container.Start(); // the state is never needed
		// Music is built before Input although it is bound after it, because Input's constructor
		// takes it. Initialize runs only when all four are built.
		EXPECT_THAT(Told(),
			ElementsAre("+music", "+input", "+scenes", "+analytics", "input start", "scenes start"));

		container.FixedTick();
		container.Tick();
		container.LateTick();
		EXPECT_THAT(Told(), ElementsAre("input fixed tick", "scenes tick", "input late tick"));
		ASSERT_EQ(log.size(), 1u);
		EXPECT_EQ(log[0].Message + " in " + log[0].About, "no screen in Input");

		EXPECT_EQ(ErrorOf([&] { container.Bind<SceneService>(); }),
			"SceneService has hooks, so it must be bound before the container starts.");
	}
	// Dispose runs first, in order of binding and while all services still live. Only then are
	// they destroyed, in reverse order of construction.
	EXPECT_THAT(Told(),
		ElementsAre("input end", "scenes end", "-analytics", "-scenes", "-input", "-music"));
}

TEST(Container, AnInstanceBoundTwiceIsCalledOnce)
{
	{
		// Declared before the container and so destroyed after it. The container calls Dispose on
		// it but does not own it, which is why -scenes comes last.
		SceneService scenes;
		Container container;
		// Neither binding names IInitialize, yet Initialize runs: hooks are found on the object
		// itself, not in the list given to As.
		container.BindInstance(scenes).As<ITick>();
		container.BindInstance(scenes).As<IDisposable>();
		container.Start();
		container.Tick();
	}
	EXPECT_THAT(Told(), ElementsAre("+scenes", "scenes start", "scenes tick", "scenes end", "-scenes"));
}

TEST(Container, AFailingInitialisationEndsTheStart)
{
	struct Pool : IInitialize
	{
		void Initialize() override { throw NotImplementedException("no template"); }
	};
	Context context;
	auto& log = Log::Current().KeepLines();
	Container container;
	container.Bind<Pool>().Single();
	// Unlike an error in Tick, one in Initialize leaves Start, and it is logged once as well.
	EXPECT_THROW(container.Start(), NotImplementedException);
	EXPECT_EQ(log.size(), 1u);
}

namespace {

struct Component : Polymorphic
{
	// Not virtual, so that a derived class can take other parameters. Inject calls the base's
	// version first, then the derived one.
	void Construct(ICamera& camera) { story.push_back("component sees " + camera.View()); }
	DESCRIBED(Component)
};

// Has no `Construct` of its own.
struct Unit : Component
{
	DESCRIBED(Unit)
};

struct PlayerUnit : Unit
{
	void Construct(UnitState& state, Container& container)
	{
		State = &state;
		Home = &container;
	}

	UnitState* State = nullptr;
	Container* Home = nullptr;
	DESCRIBED(PlayerUnit)
};

struct ISpoken
{
	virtual ~ISpoken() = default;
};

} // namespace

DESCRIBE(Component)
DESCRIBE_DERIVED(Unit, Component)
DESCRIBE_DERIVED(PlayerUnit, Unit)

// Components are built by their scene; each class on the way from the base gets its own services.
TEST(Container, HandsExistingObjectsTheirServices)
{
	Container game;
	game.Bind<ThirdPersonCamera>().As<ICamera>().Single();
	game.Bind<UnitState>().PerInjection();
	Container container(game);

	PlayerUnit player;
	{
		// Owns the fresh UnitState that was made for the player. When the block ends the state is
		// destroyed, so player.State must not be used after it.
		Belongings belongings = container.Inject(player);
		EXPECT_EQ(player.Home, &container);
		EXPECT_THAT(Told(), ElementsAre("component sees calm", "+state"));
	}
	EXPECT_THAT(Told(), ElementsAre("-state"));

	Unit unit;
	EXPECT_TRUE(container.Inject(unit).IsEmpty());
	// One line only: Unit inherits Construct, and that must not lead to a second call for the
	// derived class.
	EXPECT_THAT(Told(), ElementsAre("component sees calm"));

	EXPECT_EQ(ErrorOf([&] { Container().Inject(player).Free(); }), "Nothing is bound: Component > ICamera.");
}

TEST(Container, CreatesAKindThatIsToldAtRunTime)
{
	Container container;
	container.Bind<ThirdPersonCamera>().As<ICamera>().Single();
	container.Bind<UnitState>().PerInjection();

	std::shared_ptr<Component> made = container.Create<Component>(*FindKind("PlayerUnit"));
	EXPECT_EQ(KindName(*made), "PlayerUnit");
	EXPECT_THAT(Told(), ElementsAre("component sees calm", "+state"));
	// What was made for the object goes with it, so here the caller has no Belongings to keep.
	made.reset();
	EXPECT_THAT(Told(), ElementsAre("-state"));

	EXPECT_EQ(ErrorOf([&] { container.Create<ISpoken>(*FindKind("Unit")); }), "The kind Unit is no ISpoken.");
}

namespace {

struct ShieldModel
{
	int Strength;
};

struct ShieldSkill
{
	ShieldSkill(Unit& unit, std::unique_ptr<ShieldModel> model, ICamera& camera)
		: Owner(unit), Model(std::move(model)), Camera(camera) {}

	Unit& Owner;
	std::unique_ptr<ShieldModel> Model;
	ICamera& Camera;
};

} // namespace

TEST(Container, CreatesAnyClassFromTheGivenArgumentsAndItsServices)
{
	Container container;
	container.Bind<ThirdPersonCamera>().As<ICamera>().Single();
	Unit unit;
	// The unit and the model come from the caller, the camera from the container. A unique_ptr
	// cannot be copied, so the arguments have to be moved through to the constructor.
	auto skill = container.Create<ShieldSkill>(unit, std::make_unique<ShieldModel>(ShieldModel{5}));
	EXPECT_EQ(&skill->Owner, &unit);
	EXPECT_EQ(skill->Model->Strength, 5);
	EXPECT_EQ(&skill->Camera, &container.Resolve<ICamera>());
}

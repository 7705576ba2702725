/*
 * Tests when the hooks of components run and in what order, from the first activation to the
 * freeing at the end of a frame. A Witness writes each hook into the shared list told and can then
 * run a test's own action, which lets tests change the scene in the middle of a round. Run plays
 * one frame and Told takes what was written since the last call, so each expectation sees just the
 * new entries. Later tests cover flows, outside subscribers and subscriptions bound to an object.
 */
#include "engine/scene/Lifecycle.h"

#include "base/Context.h"
#include "engine/flow/Waits.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "base/Log.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Global, so that a Witness freed while a fixture is torn down still has a list to write to. The
// next fixture clears it.
std::vector<std::string> told;

// Tells every hook as "object: hook" and does what a test asks for.
class Witness : public Component
{
public:
	// Needs its object's name, so the object must still answer while its components are freed.
	~Witness() override { Tell("freed"); }

	void WhenCreated() override { Tell("created"); }
	void WhenEnabled() override { Tell("enabled"); }
	void WhenStarted() override { Tell("started"); }
	void PhysicsStep() override { Tell("physics"); }
	void Update() override { Tell("update"); }
	void LateUpdate() override { Tell("late"); }
	void WhenDisabled() override { Tell("disabled"); }
	void WhenDestroyed() override { Tell("destroyed"); }

	// Runs after the hook is written down, so whatever it sets off appears later in told. It may
	// throw, except for "freed", which comes from a destructor.
	std::function<void(const std::string& hook)> Do;

	DESCRIBED(Witness)

private:
	void Tell(const std::string& hook)
	{
		told.push_back(Object().Name() + ": " + hook);
		if (Do)
			Do(hook);
	}
};

// Has one hook of its own and one that it inherits.
class Base : public Component
{
public:
	int Updates = 0;
	void Update() override { ++Updates; }
	DESCRIBED(Base)
};

// Has Update from Base and WhenDisabled of its own; both must be found for it to be called.
class Derived : public Base
{
public:
	int Disabled = 0;
	void WhenDisabled() override { ++Disabled; }
	DESCRIBED(Derived)
};

struct LifecycleTest : testing::Test
{
	// Has to come first, as the references below are looked up while the fixture is built.
	Context Fresh;
	Scenes& World = Scenes::Current();
	FrameLoop& Frame = FrameLoop::Current();
	std::vector<LogLine>& Logged = Log::Current().KeepLines();

	LifecycleTest() { told.clear(); }

	// An inactive object with a witness.
	Witness& Add(const std::string& name, SceneObject* parent = nullptr)
	{
		SceneObject& object = World.Create(name, parent);
		// Switched off before the Witness is added, so a test can set Do before "created" runs.
		object.SetActive(false);
		return object.Add<Witness>();
	}

	// Empties the list as it returns it. Calling it without using the result drops the entries of
	// the setup.
	std::vector<std::string> Told() { return std::exchange(told, {}); }
	// The default is too short for a physics step in these tests; those that want one pass 0.02.
	std::vector<std::string> Run(float seconds = 0.001f)
	{
		Frame.RunFrame(seconds);
		return Told();
	}
};

} // namespace

DESCRIBE_DERIVED(Witness, Component)
DESCRIBE_DERIVED(Base, Component)
DESCRIBE_DERIVED(Derived, Base)

TEST_F(LifecycleTest, RunsTheHooksInTheirOrder)
{
	Witness& hero = Add("hero");
	// Active by itself, but it waits for its parent hero.
	Add("skin", &hero.Object()).Object().SetActive(true);
	EXPECT_THAT(Told(), IsEmpty()) << "nothing runs before the first activation";

	hero.Object().SetActive(true);
	// Each stage goes through the whole tree before the next begins, so skin is created before
	// hero is enabled.
	EXPECT_THAT(Told(), ElementsAre("hero: created", "skin: created", "hero: enabled", "skin: enabled"));

	EXPECT_THAT(Run(0.02f), ElementsAre("hero: started", "skin: started", "hero: physics", "skin: physics",
		"hero: update", "skin: update", "hero: late", "skin: late"));
	EXPECT_THAT(Run(), ElementsAre("hero: update", "skin: update", "hero: late", "skin: late"));

	hero.SetEnabled(false);
	EXPECT_THAT(Run(), ElementsAre("hero: disabled", "skin: update", "skin: late"));
	// Being enabled again puts hero at the back of the round, hence skin now updates first.
	hero.SetEnabled(true);
	EXPECT_THAT(Run(), ElementsAre("hero: enabled", "skin: update", "hero: update", "skin: late", "hero: late"));

	// A destroyed object still takes part in this frame. Its hooks then run from parent to child,
	// while freeing goes from child to parent.
	hero.Object().Destroy();
	EXPECT_THAT(Run(), ElementsAre("skin: update", "hero: update", "skin: late", "hero: late",
		"hero: disabled", "skin: disabled", "hero: destroyed", "skin: destroyed", "skin: freed", "hero: freed"));
}

TEST_F(LifecycleTest, KnowsTheHooksThatAClassHasOrInherits)
{
	// A plain Component asks for no hooks; a class is listed for those that it or its base
	// overrides.
	EXPECT_EQ(RecordOf<Component>::Form.Hooks, 0u);
	Derived& derived = World.Create("derived").Add<Derived>();
	Frame.RunFrame(0.01f);
	// Takes it out of the second frame, so Updates stays at 1.
	derived.SetEnabled(false);
	Frame.RunFrame(0.01f);
	EXPECT_EQ(derived.Updates, 1);
	EXPECT_EQ(derived.Disabled, 1);
}

TEST_F(LifecycleTest, LetsObjectsComeAndGoInTheMiddleOfARound)
{
	Witness& first = Add("first");
	Witness& second = Add("second");
	Witness& third = Add("third");
	for (Witness* witness : {&first, &second, &third})
		witness->Object().SetActive(true);
	Run();

	first.Do = [&](const std::string& hook) {
		if (hook != "update")
			return;
		// Switched off before its turn, second gets no update in this very round.
		second.Object().SetActive(false);
		// Created and enabled at once, but it joins the round only after the updates: it is
		// started next and then gets its first "late".
		Add("new").Object().SetActive(true);
		// Destroyed, yet it still updates and leaves at the end of the frame.
		third.Object().Destroy();
		// Lets the next frame run plainly. Nothing may use the captures after this, as it destroys
		// the function that is running.
		first.Do = nullptr;
	};
	EXPECT_THAT(Run(), ElementsAre("first: update", "second: disabled", "new: created", "new: enabled", "third: update",
		"new: started", "first: late", "third: late", "new: late", "third: disabled", "third: destroyed", "third: freed"));
	EXPECT_THAT(Run(), ElementsAre("first: update", "new: update", "first: late", "new: late"));
}

TEST_F(LifecycleTest, AnObjectMaySwitchItselfOffWhenItIsCreated)
{
	Witness& popup = Add("popup");
	popup.Do = [&](const std::string& hook) {
		if (hook == "created")
			popup.Object().SetActive(false);
	};
	popup.Object().SetActive(true);
	// Switched off within "created", it was never enabled and so isn't disabled either.
	EXPECT_THAT(Run(), ElementsAre("popup: created"));
	popup.Object().SetActive(true);
	// "created" runs once in a lifetime, so the second activation only enables.
	EXPECT_THAT(Told(), ElementsAre("popup: enabled"));
}

TEST_F(LifecycleTest, WhatANeighbourSwitchesOffIsCreatedLater)
{
	Witness& chooser = Add("chooser");
	SceneObject& variant = Add("variant", &chooser.Object()).Object();
	variant.SetActive(true);
	chooser.Do = [&](const std::string& hook) {
		// Comes before variant's turn, so variant isn't created in this activation but in its own
		// later one.
		if (hook == "created")
			variant.SetActive(false);
	};
	chooser.Object().SetActive(true);
	EXPECT_THAT(Told(), ElementsAre("chooser: created", "chooser: enabled"));
	variant.SetActive(true);
	EXPECT_THAT(Told(), ElementsAre("variant: created", "variant: enabled"));
}

TEST_F(LifecycleTest, WhatEscapesFromAHookIsLoggedAndTheOthersGoOn)
{
	Witness& hero = Add("hero");
	Add("skin", &hero.Object()).Object().SetActive(true);
	// Each turn wraps the previous Do, so one function ends up failing in eight hooks. The
	// innermost next is empty, hence the check.
	for (const char* failing : {"created", "enabled", "started", "physics", "update", "late", "disabled", "destroyed"})
		hero.Do = [failing, next = hero.Do](const std::string& hook) {
			if (hook == failing)
				throw InvalidOperationException(hook + " failed");
			if (next)
				next(hook);
		};

	hero.Object().SetActive(true);
	// Destroyed before its first frame, hero still goes through all the remaining hooks in the one
	// Run. The 0.02 seconds make "physics" one of them.
	hero.Object().Destroy();
	Run(0.02f);
	ASSERT_EQ(Logged.size(), 8u);
	// The lines follow the order of the hooks: created, enabled, started and physics take 0 to 3.
	EXPECT_EQ(Logged[4].Message, "update failed");
	EXPECT_EQ(Logged[4].About, "hero, Witness");
}

TEST_F(LifecycleTest, WhatIsDestroyedIsGoneAtOnceAndWorksUntilTheFramesEnd)
{
	Witness& holder = Add("holder");
	Witness& piece = Add("piece", &holder.Object());
	piece.Object().SetActive(true);
	holder.Object().SetActive(true);
	Ref<Witness> component = holder;
	Ref<SceneObject> object = holder.Object();
	Told();

	holder.Object().Destroy();
	// A Ref is false from the moment of Destroy, although following it works until the frame ends.
	EXPECT_FALSE(object);
	EXPECT_FALSE(component);
	EXPECT_EQ(World.FindObject("holder"), nullptr);
	EXPECT_EQ(component->Object().Name(), "holder");

	// A child lives until then and can still be saved.
	EXPECT_FALSE(piece.IsGone());
	// Out of holder's tree before the frame ends, piece isn't taken along.
	piece.Object().SetParent(nullptr);
	EXPECT_THAT(Run(), ElementsAre("holder: started", "piece: started", "holder: update", "piece: update", "holder: late",
		"piece: late", "holder: disabled", "holder: destroyed", "holder: freed"));
	// Now that holder is freed, following the Ref throws instead of reaching dead memory.
	EXPECT_THROW(component->Object(), InvalidOperationException);
	EXPECT_EQ(World.FindObject("piece"), &piece.Object());
}

TEST_F(LifecycleTest, WhatWasNeverCreatedIsFreedWithoutHooks)
{
	// Add leaves it inactive, so "created" never ran and there is nothing to disable or destroy.
	Add("idle").Object().Destroy();
	EXPECT_THAT(Run(), ElementsAre("idle: freed"));
}

TEST_F(LifecycleTest, AComponentCanBeTakenAway)
{
	SceneObject& object = World.Create("car");
	Witness& witness = object.Add<Witness>();
	object.Add<Base>();
	Told();
	object.Remove(witness);
	// A second Remove changes nothing: each hook below appears once.
	object.Remove(witness);
	EXPECT_EQ(object.Find<Witness>(), nullptr);
	EXPECT_THAT(Run(), ElementsAre("car: started", "car: update", "car: late", "car: disabled", "car: destroyed", "car: freed"));
	EXPECT_NE(object.Find<Base>(), nullptr);

	// Also together with its object.
	object.Remove(object.Add<Witness>());
	// The Witness just removed now has two reasons to go, by itself and with its object, and must
	// still be freed once.
	object.Destroy();
	Told();
	EXPECT_THAT(Run(), testing::Contains("car: freed").Times(1));
}

TEST_F(LifecycleTest, DestroyHooksMayDestroyAndMoveOthers)
{
	Witness& unit = Add("unit");
	Witness& shadow = Add("shadow");
	Witness& effect = Add("effect", &shadow.Object());
	effect.Object().SetActive(true);
	unit.Object().SetActive(true);
	shadow.Object().SetActive(true);
	Run();

	unit.Do = [&](const std::string& hook) {
		if (hook != "destroyed")
			return;
		effect.Object().SetParent(&unit.Object()); // to a place that is gone: it goes too
		shadow.Object().Destroy();
	};
	unit.Object().Destroy();
	// What a hook destroys goes in the same frame. Freeing waits until the last hook has run, and
	// effect goes before unit, its new parent.
	EXPECT_THAT(Run(), ElementsAre("unit: update", "shadow: update", "effect: update", "unit: late", "shadow: late",
		"effect: late", "unit: disabled", "unit: destroyed", "effect: disabled", "effect: destroyed", "shadow: disabled",
		"shadow: destroyed", "effect: freed", "unit: freed", "shadow: freed"));
}

TEST_F(LifecycleTest, CreatesWindowsBeforeTheyAreShown)
{
	Witness& window = Add("window");
	// Runs "created" on an object that is still inactive; the activation below doesn't repeat it.
	Lifecycle::Current().Create(window.Object());
	EXPECT_THAT(Told(), ElementsAre("window: created"));
	window.Object().SetActive(true);
	EXPECT_THAT(Told(), ElementsAre("window: enabled"));
}

TEST_F(LifecycleTest, FlowsEndWhenTheirComponentStopsRunning)
{
	int steps = 0;
	// Takes steps as a parameter, not as a capture: a coroutine keeps its parameters, while
	// captures stay in the lambda. The count rises after each wait, so starting it adds nothing.
	auto count = [](int& steps) -> Flow<> {
		for (;; ++steps)
			co_await NextFrame();
	};
	Base& component = World.Create("lamp").Add<Base>();
	Task<> blinking = component.Flows().Start(count(steps));
	Run();
	Run();
	EXPECT_EQ(steps, 2);

	// Ends the flow at once, not at the end of the frame.
	component.Object().SetActive(false);
	EXPECT_FALSE(blinking.IsPending());
	component.Flows().Start(count(steps));
	EXPECT_EQ(Logged.size(), 1u) << "no flows on what doesn't run";
	component.Object().SetActive(true);
	Run();
	// Activation brings back neither the ended flow nor the refused one.
	EXPECT_EQ(steps, 2);

	component.Flows().Start(count(steps));
	// Unlike SetActive(false), Destroy leaves the flow one more step, from 2 to 3.
	component.Object().Destroy();
	Run();
	EXPECT_EQ(steps, 3) << "it goes on until the end of the frame";
	Run();
	EXPECT_EQ(steps, 3);
}

TEST_F(LifecycleTest, TellsOutsidersWhatBecomesOfAnObject)
{
	SceneObject& enemy = World.Create("enemy");
	auto tell = [](const char* what) { return [what] { told.push_back(what); }; };
	Subscription disabled = enemy.WhenDisabled().Subscribe(tell("disabled"));
	Subscription destroyed = enemy.WhenDestroyed().Subscribe(tell("destroyed"));
	enemy.SetActive(false);
	enemy.SetActive(true);
	enemy.Destroy();
	// The first "disabled" comes from SetActive(false), the second from the end of the object,
	// which was active again.
	EXPECT_THAT(Run(), ElementsAre("disabled", "disabled", "destroyed"));

	SceneObject& idle = World.Create("idle");
	idle.SetActive(false);
	// Replaces the subscription to enemy. An object that is inactive still tells of its end.
	destroyed = idle.WhenDestroyed().Subscribe(tell("idle destroyed"));
	idle.Destroy();
	EXPECT_THAT(Run(), ElementsAre("idle destroyed"));
}

TEST_F(LifecycleTest, ASubscriptionCanEndWithAnObject)
{
	Event<> called;
	SceneObject& enemy = World.Create("enemy");
	called.Subscribe([] { told.push_back("heard"); }).EndWith(enemy);
	called.Raise();
	// Ends the subscription right away, so the next Raise isn't heard even though the frame goes
	// on.
	enemy.Destroy();
	called.Raise();
	// Bound to an object that is already gone, it ends before it hears anything.
	called.Subscribe([] { told.push_back("too late"); }).EndWith(enemy);
	called.Raise();
	EXPECT_THAT(Run(), ElementsAre("heard"));
}

/*
 * Checks flows, coroutines that run in steps driven by frames. A flow does nothing until it is
 * started or awaited; then it runs up to its first wait within that call, and later frames resume
 * it in the phase that its wait names. Flows holds the started ones and stops them on request,
 * when it is switched off or when it ends. The flows write into Told and their guards tell when
 * locals are destroyed, so the entries show what ran in which order; Take hands out the entries so
 * far and empties the story.
 */
#include "engine/flow/Flows.h"

#include "engine/flow/CompletionSource.h"
#include "engine/flow/Waits.h"
#include "tests/Allocations.h"
#include "tests/FlowFixture.h"

#include <random>

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Story = std::vector<std::string>;

// Tells when a flow's locals go.
struct Guard
{
	Guard(Story& story, std::string text) : _story(story), _text(std::move(text)) {}
	~Guard() { _story.push_back(_text); }
	Story& _story;
	std::string _text;
};

struct FlowTest : FlowFixture
{
	// A coroutine, so not even the guard is made before the first step; with 0 steps it ends
	// without waiting.
	Flow<> Walk(std::string name, int steps)
	{
		Guard guard(Told, name + " over");
		for (int i = 0; i < steps; ++i)
		{
			Told.push_back(name + std::to_string(i));
			co_await NextFrame();
		}
	}

	template<class Wait>
	Flow<> TellAfter(Wait wait, std::string text)
	{
		co_await wait;
		Told.push_back(text);
	}

	Flow<> Nest(int depth)
	{
		Guard guard(Told, "level " + std::to_string(depth));
		if (depth == 0)
			co_await Seconds(1);
		else
			co_await Nest(depth - 1);
		Told.push_back("end " + std::to_string(depth));
	}

	// Three blows, of which one may stop everything.
	UnlessStopped Strike(bool isDeadly)
	{
		// Stops the flow that is just calling. The returned object, when awaited, keeps the caller
		// from going on, while without awaiting it the caller would run to its next wait.
		if (isDeadly)
			Owner.Stop();
		return {};
	}

	Flow<> StrikeThrice(int deadlyBlow)
	{
		Guard guard(Told, "over");
		for (int blow = 0; blow < 3; ++blow)
		{
			co_await Strike(blow == deadlyBlow);
			Told.push_back("hit " + std::to_string(blow));
		}
	}

	Flow<> Fight(int deadlyBlow)
	{
		co_await StrikeThrice(deadlyBlow);
		Told.push_back("won");
	}
};

struct Hero : Referable
{
	explicit Hero(Story& told) : Told(told) {}
	~Hero() { Told.push_back("hero freed"); }

	Flow<> Fall()
	{
		Guard guard(Told, "fall over");
		co_await Seconds(1);
		Told.push_back("landed");
	}

	// Whoever dies in its own flow still finishes the step.
	Flow<> Die(std::unique_ptr<Hero>& owner)
	{
		Guard guard(Told, "death over");
		// The hero now belongs to the frame loop, which frees it in a later frame phase, so the
		// rest of this step still has a valid object.
		FrameLoop::Current().Discard(std::move(owner));
		Told.push_back("dying");
		co_await NextFrame();
		Told.push_back("undead");
	}

	Story& Told;
	// Bound to the hero, so that its flows end once the hero counts as gone, even before it is
	// freed.
	rooftop::Flows Flows{*this};
};

} // namespace

TEST_F(FlowTest, RunsItsFirstStepInTheCallAndThenAStepAFrame)
{
	auto walk = Walk("a", 2);
	EXPECT_THAT(Told, IsEmpty()) << "a flow is lazy";
	Task<> task = Owner.Start(std::move(walk));
	EXPECT_THAT(Take(), ElementsAre("a0"));
	EXPECT_TRUE(task.IsPending());
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("a1"));
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("a over"));
	EXPECT_EQ(task.Status(), TaskStatus::Succeeded);
	task.Stop();
	EXPECT_EQ(task.Status(), TaskStatus::Succeeded);
}

TEST_F(FlowTest, GoesOnInTheStepInWhichANestedFlowEnds)
{
	// The lambda has no captures because they would live in the lambda object, which is gone after
	// this statement, while parameters are kept in the coroutine itself. Flows that outlast the
	// statement that makes them depend on this.
	Owner.Start([](FlowTest& test) -> Flow<> {
		int sum = 0;
		for (int i = 0; i < 100'000; ++i) // deep stacks would show
			sum += co_await [](int number) -> Flow<int> { co_return number; }(1);
		test.Told.push_back(std::to_string(sum));
		co_await test.Walk("a", 1);
		test.Told.push_back("end");
	}(*this));
	EXPECT_THAT(Take(), ElementsAre("100000", "a0"));
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("a over", "end"));
}

TEST_F(FlowTest, RunsAFlowOnce)
{
	Owner.Start([](FlowTest& test) -> Flow<> {
		Flow<> walk = test.Walk("a", 0);
		co_await std::move(walk);
		// By now the flow has been run, so this await fails with an error that ends up in the log.
		co_await std::move(walk);
	}(*this));
	RunFrames(1);
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_EQ(Logged[0].Message, "The flow has been run already.");
}

// ---- waits ----

TEST_F(FlowTest, GoesOnWhereTheWaitSays)
{
	auto tellPhase = [this](FramePhase phase, std::string name) {
		Frame.Add(phase, [this, name] { Told.push_back("[" + name + "]"); });
	};
	tellPhase(FramePhase::PhysicsTicks, "physics");
	tellPhase(FramePhase::Ticks, "ticks");
	tellPhase(FramePhase::LateTicks, "late");
	tellPhase(FramePhase::Destruction, "destruction");
	auto startAll = [this] {
		// Started out of the order of the phases, so that the order below can only come from the
		// waits.
		Owner.Start(TellAfter(EndOfFrame(), "end of frame"));
		Owner.Start(TellAfter(AfterLateUpdate(), "after late update"));
		Owner.Start(TellAfter(NextFrame(), "next frame"));
		Owner.Start(TellAfter(NextUpdate(), "next update"));
		Owner.Start(TellAfter(NextPhysicsStep(), "physics step"));
		Owner.Start(TellAfter(Seconds(0), "0 seconds"));
		Owner.Start(TellAfter(Delay(0.0009f), "less than a millisecond"));
	};
	startAll();
	RunFrames(1, 0.02f);
	EXPECT_THAT(Take(), ElementsAre("[physics]", "physics step", "[ticks]", "next update",
		"less than a millisecond", "next frame", "0 seconds", "[late]", "after late update", "end of frame",
		"[destruction]"));

	// From the middle of a frame: what waits for the next frame must not go on in this one.
	bool isStarted = false;
	// The callback runs in each frame, so the flag lets it start the flows just once.
	Frame.Add(FramePhase::Updates, [&] { if (!std::exchange(isStarted, true)) startAll(); });
	RunFrames(1, 0.02f);
	EXPECT_THAT(Take(), ElementsAre("[physics]", "[ticks]", "[late]", "after late update", "end of frame",
		"[destruction]"));
	RunFrames(1, 0.02f);
	EXPECT_THAT(Take(), ElementsAre("[physics]", "physics step", "[ticks]", "next update",
		"less than a millisecond", "next frame", "0 seconds", "[late]", "[destruction]"));
}

TEST_F(FlowTest, WaitsByTheClockThatItNames)
{
	Owner.Start(TellAfter(Seconds(0.5), "scaled"));
	Owner.Start(TellAfter(RealSeconds(0.75), "real"));
	Owner.Start(TellAfter(RealDelay(0.75f), "real delay"));
	Frame.Time().SetTimeScale(0);
	// Three frames of 0.25 make 0.75 real seconds, and at scale 2 a single one makes the 0.5
	// scaled seconds. Quarters are exact in binary, so no rounding can shift a wait into another
	// frame.
	RunFrames(2, 0.25f);
	EXPECT_THAT(Take(), IsEmpty());
	RunFrames(1, 0.25f);
	EXPECT_THAT(Take(), ElementsAre("real delay", "real"));
	RunFrames(10, 10);
	EXPECT_THAT(Take(), IsEmpty()) << "scaled time stands still";
	Frame.Time().SetTimeScale(2);
	RunFrames(1, 0.25f);
	EXPECT_THAT(Take(), ElementsAre("scaled"));
}

TEST_F(FlowTest, CountsFramesAndTestsConditionsOnceAFrame)
{
	int tests = 0;
	auto isThirdTest = [&tests] { return ++tests == 3; };
	Owner.Start([](FlowTest& test, decltype(isThirdTest) condition) -> Flow<> {
		co_await Frames(0);
		test.Told.push_back("0 frames");
		co_await Frames(2);
		test.Told.push_back("2 frames");
		// The condition is tested first in the very step that reaches this wait, and then once a
		// frame, so the third test comes two frames later.
		co_await Until(condition);
		test.Told.push_back("condition");
	}(*this, isThirdTest));
	EXPECT_THAT(Take(), ElementsAre("0 frames"));
	RunFrames(2);
	EXPECT_THAT(Take(), ElementsAre("2 frames"));
	EXPECT_EQ(tests, 1);
	RunFrames(1);
	EXPECT_THAT(Take(), IsEmpty());
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("condition"));
}

TEST_F(FlowTest, KeepsManyTimedFlowsInOrderWhileOthersStop)
{
	std::minstd_rand seed;
	auto random = [&seed](int count) { return static_cast<int>(seed() % count); };
	struct Waiting { double Moment; int Number; rooftop::Task<> Task; };
	std::vector<Waiting> waiting;
	std::vector<int> done;
	auto wait = [](std::vector<int>& done, double seconds, int number) -> Flow<> {
		co_await Seconds(seconds);
		done.push_back(number);
	};
	int number = 0;
	for (int frame = 0; frame < 200; ++frame)
	{
		for (int i = 0; i < 10; ++i)
		{
			// From 0.25 to 10 seconds in quarters, so that many flows are due at the same moment
			// and the comparison with the clock is exact.
			double seconds = 0.25 * (1 + random(40));
			Task<> task = Owner.Start(wait(done, seconds, ++number));
			waiting.push_back({Frame.Time().Time() + seconds, number, task});
		}
		for (int i = 0; i < 4 && !waiting.empty(); ++i)
		{
			auto stopped = waiting.begin() + random(static_cast<int>(waiting.size()));
			stopped->Task.Stop();
			waiting.erase(stopped);
		}
		RunFrames(1, 0.25f);
		// The list models what should happen: sorted by moment, and stable, so that flows of the
		// same moment stay in the order of their start.
		std::ranges::stable_sort(waiting, {}, &Waiting::Moment);
		std::vector<int> expected;
		while (!waiting.empty() && waiting.front().Moment <= Frame.Time().Time())
		{
			expected.push_back(waiting.front().Number);
			waiting.erase(waiting.begin());
		}
		ASSERT_EQ(std::exchange(done, {}), expected) << "frame " << frame;
	}
}

TEST_F(FlowTest, AllocatesNothingInFramesInWhichNothingIsCreated)
{
	auto loop = [](int& steps) -> Flow<> {
		for (;; ++steps)
		{
			co_await NextFrame();
			co_await NextUpdate();
			co_await Seconds(0.3);
			co_await EndOfFrame();
		}
	};
	int steps = 0;
	for (int i = 0; i < 100; ++i)
		Owner.Start(loop(steps));
	// Whatever has to grow can do so in these frames, before the count is set back.
	RunFrames(20);
	steps = 0;
	CountAllocations();
	RunFrames(20);
	EXPECT_EQ(CountAllocations(), 0);
	EXPECT_GT(steps, 100);
}

// ---- stopping ----

TEST_F(FlowTest, StopsWithAllThatIsNested)
{
	Task<> task = Owner.Start(Nest(3));
	// Destroys the chain within the call, from the innermost flow outwards, so no frame is needed
	// and no end is told.
	task.Stop();
	EXPECT_THAT(Take(), ElementsAre("level 0", "level 1", "level 2", "level 3"));
	EXPECT_EQ(task.Status(), TaskStatus::Cancelled);
	RunFrames(20);
	EXPECT_THAT(Told, IsEmpty());
}

TEST_F(FlowTest, ReachesItsNextWaitWhenItIsStoppedFromInside)
{
	auto stopItself = [](FlowTest& test, int level) -> Flow<> {
		Guard guard(test.Told, "over " + std::to_string(level));
		if (level == 0)
			co_await NextFrame();
		// Stops this very flow, which can't be destroyed while it runs. It goes on to its next
		// wait and is unwound there, so the walk it awaits doesn't begin.
		test.Owner.Stop();
		test.Owner.Start(test.Walk("new", 1)); // restarting from inside is normal
		test.Told.push_back("stopped");
		co_await test.Walk("never", 1);
		test.Told.push_back("undead");
	};
	auto nest = [](decltype(stopItself) inner, FlowTest& test) -> Flow<> {
		Guard guard(test.Told, "outer over");
		co_await inner(test, 0);
		test.Told.push_back("undead");
	};
	Task<> inFirstStep = Owner.Start(stopItself(*this, 1));
	EXPECT_EQ(inFirstStep.Status(), TaskStatus::Cancelled);
	EXPECT_THAT(Take(), ElementsAre("new0", "stopped", "over 1"));

	Owner.Start(nest(stopItself, *this));
	// The walk that the first part left over ends first, before this flow stops the owner.
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("new over", "new0", "stopped", "over 0", "outer over"));
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("new over"));
}

TEST_F(FlowTest, GoesNoFurtherThanTheCallThatStoppedItIfItAwaitsThat)
{
	Owner.Start(Fight(-1));
	EXPECT_THAT(Take(), ElementsAre("hit 0", "hit 1", "hit 2", "over", "won")) << "all in one step";
	// The second blow stops the owner, and the await of it is where the flow ends: neither its hit
	// nor the win is told.
	Owner.Start(Fight(1));
	EXPECT_THAT(Take(), ElementsAre("hit 0", "over"));
}

TEST_F(FlowTest, NeverGoesOnOnceAnotherFlowHasStoppedItInTheSameFrame)
{
	struct Stopper
	{
		static Flow<> Run(FlowTest& test, std::vector<Task<>>& tasks, std::size_t victim)
		{
			co_await NextFrame();
			test.Told.push_back("stops " + std::to_string(victim));
			tasks[victim].Stop();
		}
	};
	std::vector<Task<>> tasks(4);
	// i ^ 1 pairs 0 with 1 and 2 with 3. All are due in the same frame, so the first of a pair
	// must keep the second from running.
	for (std::size_t i = 0; i < tasks.size(); ++i)
		tasks[i] = Owner.Start(Stopper::Run(*this, tasks, i ^ 1));
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("stops 1", "stops 3"));
}

TEST_F(FlowTest, StartsOthersWhileItRuns)
{
	struct Tree
	{
		static Flow<> Grow(Flows& owner, int& leaves, int levels)
		{
			if (levels == 0)
			{
				++leaves;
				co_return;
			}
			// Grows one branch now and one a frame later: ten levels make 2^10 = 1024 leaves, and
			// the slowest of them waits a frame on each level, ten in all.
			owner.Start(Grow(owner, leaves, levels - 1));
			co_await NextFrame();
			owner.Start(Grow(owner, leaves, levels - 1));
		}
	};
	int leaves = 0;
	Owner.Start(Tree::Grow(Owner, leaves, 10));
	RunFrames(10);
	EXPECT_EQ(leaves, 1024);
}

TEST_F(FlowTest, EndsWithItsOwner)
{
	{
		Flows owner;
		owner.Start(Walk("a", 5));
		EXPECT_THAT(Take(), ElementsAre("a0"));
	}
	EXPECT_THAT(Take(), ElementsAre("a over"));

	// The owner ends while its own flow runs.
	auto owner = std::make_unique<Flows>();
	owner->Start([](FlowTest& test, std::unique_ptr<Flows>& owner) -> Flow<> {
		Guard guard(test.Told, "flow over");
		co_await NextFrame();
		// The owner is destroyed under the running step, which still finishes; the flow then ends
		// at its next wait.
		owner.reset();
		test.Told.push_back("owner gone");
		co_await NextFrame();
		test.Told.push_back("undead");
	}(*this, owner));
	RunFrames(3);
	EXPECT_THAT(Take(), ElementsAre("owner gone", "flow over"));
}

TEST_F(FlowTest, EndsAsSoonAsItsOwnerCountsAsGone)
{
	auto hero = std::make_unique<Hero>(Told);
	hero->Flows.Start(hero->Fall());
	// Handing the hero over ends its flow at once, though the hero itself is freed only in the
	// next frame.
	Frame.Discard(std::move(hero));
	EXPECT_THAT(Take(), ElementsAre("fall over"));
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("hero freed"));

	hero = std::make_unique<Hero>(Told);
	// Taken before the pointer is moved away; the reference stays valid until the frame that frees
	// the hero.
	Hero& dying = *hero;
	dying.Flows.Start(dying.Die(hero));
	EXPECT_THAT(Take(), ElementsAre("dying", "death over"));
	dying.Flows.Start(dying.Fall());
	EXPECT_THAT(Take(), IsEmpty());
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("hero freed"));
}

TEST_F(FlowTest, DoesNotStartOnAnInactiveOwner)
{
	Owner.Start(Walk("a", 3));
	Owner.SetActive(false);
	EXPECT_THAT(Take(), ElementsAre("a0", "a over"));
	// Refused before its first step, so the walk tells nothing and its guard isn't made; the log
	// names the flow instead.
	Task<> task = Owner.Start(Walk("b", 3));
	EXPECT_EQ(task.Status(), TaskStatus::Cancelled);
	EXPECT_THAT(Told, IsEmpty());
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_THAT(Logged[0].About, testing::EndsWith("FlowTest::Walk"));

	Owner.SetActive(true);
	Owner.Start(Walk("c", 0));
	EXPECT_THAT(Take(), ElementsAre("c over"));
}

TEST_F(FlowTest, GoesOnWithoutAnOwnerOnceItIsForgotten)
{
	Forget(Walk("a", 2));
	RunFrames(2);
	EXPECT_THAT(Take(), ElementsAre("a0", "a1", "a over"));
	// Still waiting when the test returns, so it has to be cleaned up without an owner.
	Forget(Walk("until the context ends", 100));
}

// ---- errors ----

namespace {

Flow<> Throw(int waits, std::string message)
{
	co_await Frames(waits);
	throw InvalidOperationException(message);
}

Flow<std::string> Catch(int waits)
{
	// Kept out here because C++ allows no co_await inside a catch block.
	std::string caught;
	try
	{
		co_await Throw(waits, "inner");
	}
	catch (const InvalidOperationException& error)
	{
		caught = error.what();
	}
	co_await NextFrame();
	co_return caught;
}

} // namespace

TEST_F(FlowTest, PassesErrorsUpToWhoeverCatchesThem)
{
	for (int waits : {0, 1})
	{
		Task<std::string> task = Owner.Start(Catch(waits));
		// As many frames as the throwing flow waits, and one for the wait after the catch.
		RunFrames(waits + 1);
		ASSERT_EQ(task.Status(), TaskStatus::Succeeded);
	}
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(FlowTest, LogsWhatNobodyCatchesAndLetsTheOthersGoOn)
{
	auto nest = [](FlowTest& test) -> Flow<> {
		Guard guard(test.Told, "unwound");
		co_await Throw(1, "from below");
		test.Told.push_back("undead");
	};
	// The error arises within Start, which must return a failed task and not throw.
	Task<> atOnce = Owner.Start(Throw(0, "at once"));
	Task<> nested = Owner.Start(nest(*this));
	Owner.Start(Walk("a", 2));
	RunFrames(3);
	EXPECT_THAT(Take(), ElementsAre("a0", "unwound", "a1", "a over"));
	EXPECT_EQ(atOnce.Status(), TaskStatus::Failed);
	EXPECT_EQ(nested.Status(), TaskStatus::Failed);
	ASSERT_EQ(Logged.size(), 2u);
	EXPECT_EQ(Logged[0].Message, "at once");
	EXPECT_THAT(Logged[0].About, testing::EndsWith("Throw"));
	EXPECT_THAT(Logged[0].Where.file_name(), testing::EndsWith("FlowTest.cpp"));
	EXPECT_EQ(Logged[1].Message, "from below");
}

// A skill completes, and then a listener fails.
TEST_F(FlowTest, LogsWhatAStoppedStepThrows)
{
	auto complete = [](FlowTest& test) -> Flow<> {
		co_await NextFrame();
		test.Owner.Stop();
		// Thrown after the stop but before the next wait. The flows around this one are stopped
		// too, so none of them may catch it, and the log is the only place left for it.
		throw InvalidOperationException("late");
	};
	auto nest = [](Flow<> inner) -> Flow<> {
		try
		{
			co_await std::move(inner);
		}
		catch (const Exception&)
		{
			ADD_FAILURE() << "it was stopped";
		}
	};
	Owner.Start(complete(*this));
	RunFrames(1);
	Task<> nested = Owner.Start(nest(nest(complete(*this))));
	// This flow waits for the stopped one and must not add the same error to the log again.
	Owner.Start([](Task<> task) -> Flow<> { co_await task; }(nested));
	RunFrames(1);
	ASSERT_EQ(Logged.size(), 2u);
	EXPECT_EQ(Logged[0].Message, "late");
	EXPECT_EQ(Logged[1].Message, "late");
}

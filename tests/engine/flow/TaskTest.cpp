/*
 * Checks how flows and the tasks that stand for them end: with a result, a failure, a cancellation
 * or a stop, and when those who await them hear of it. The tests start small flows through Owner,
 * move time on with RunFrames, and compare the words that the flows have left in Told. Take is
 * used where words are expected and Told is looked at directly where there should be none. Logged
 * shows which failures were reported because nobody awaited them. What a test expects before
 * RunFrames happens inside the call itself, so the order of the lines matters.
 */
#include "engine/flow/CompletionSource.h"

#include "engine/flow/Waits.h"
#include "tests/FlowFixture.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct TaskTest : FlowFixture
{
	// Tells how an awaited task ended.
	template<class T>
	Flow<> Await(Task<T> task)
	{
		// Every outcome that is caught here becomes a word, so this flow itself ends well and adds
		// no failure of its own to Logged.
		try
		{
			// A void task has no result that could be stored, so that case must be split off at
			// compile time.
			if constexpr (std::is_void_v<T>)
			{
				co_await task;
				Told.push_back("done");
			}
			else
			{
				T result = co_await task;
				Told.push_back(result);
			}
		}
		catch (const CancelledException&)
		{
			Told.push_back("cancelled");
		}
		catch (const std::exception& error)
		{
			Told.push_back(error.what());
		}
	}

	// How a wait with a token ends: it tells "over", or is cancelled.
	template<class Wait>
	Flow<> TellOver(Wait wait)
	{
		// The wait is a parameter by value and so lives in the flow's frame for as long as it is
		// suspended. A cancellation is thrown out of this line, so "over" stands only for a wait
		// that ended by itself.
		co_await std::move(wait);
		Told.push_back("over");
	}
};

Flow<std::string> Load(int frames, std::string text)
{
	// The text is taken by value because the flow reads it after the wait, when the caller's
	// temporary is gone. With 0 frames this line doesn't suspend, so the flow can end inside
	// Start.
	co_await Updates(frames);
	if (text.empty())
		throw ConfigurationException("Nothing to load.");
	co_return text;
}

} // namespace

TEST_F(TaskTest, HandsItsOutcomeToAllWhoAwaitIt)
{
	Task<std::string> loads = Owner.Start(Load(1, "city"));
	Task<std::string> fails = Owner.Start(Load(1, ""));
	Task<std::string> failsAtOnce = Owner.Start(Load(0, ""));
	// Four flows await three tasks. Only failsAtOnce has ended by now, so just its flow tells
	// something before the first frame; the other three follow when their tasks end.
	for (const auto& task : {loads, loads, fails, failsAtOnce})
		Owner.Start(Await(task));
	EXPECT_THAT(Take(), ElementsAre("Nothing to load.")) << "what has ended goes on in the same call";
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("city", "city", "Nothing to load."));
	Owner.Start(Await(loads));
	// A task made without a flow counts as done, so awaiting it goes straight on.
	Owner.Start(Await(Task<>()));
	EXPECT_THAT(Take(), ElementsAre("city", "done"));
	EXPECT_THAT(Logged, IsEmpty()) << "someone has heard of every failure";
}

TEST_F(TaskTest, ReportsAFailureThatNobodyAwaits)
{
	{
		// The source goes out of scope with a failure that nobody has awaited, and the failure is
		// logged rather than lost.
		CompletionSource<> source;
		source.Fail(std::make_exception_ptr(InvalidOperationException("No ad today.")));
	}
	// This failure is logged although its task is still held: keeping a task isn't the same as
	// awaiting it.
	Task<std::string> kept = Owner.Start(Load(0, ""));
	RunFrames(2);
	ASSERT_EQ(Logged.size(), 2u);
	EXPECT_EQ(Logged[0].Message, "No ad today.");
	EXPECT_EQ(Logged[1].Message, "Nothing to load.");
	EXPECT_EQ(kept.Status(), TaskStatus::Failed);
}

TEST_F(TaskTest, IsEndedOnceByItsSource)
{
	CompletionSource<std::string> source;
	Owner.Start(Await(source.Task()));
	EXPECT_TRUE(source.Task().IsPending());
	EXPECT_TRUE(source.Succeed("claimed"));
	EXPECT_THAT(Take(), ElementsAre("claimed")) << "who awaits it goes on inside the call";
	// The first ending wins. Later attempts return false and change nothing, whichever way they
	// try to end it.
	EXPECT_FALSE(source.Succeed("again"));
	EXPECT_FALSE(source.Cancel());

	CompletionSource<> cancelled;
	Owner.Start(Await(cancelled.Task()));
	EXPECT_TRUE(cancelled.Cancel());
	EXPECT_EQ(cancelled.Task().Status(), TaskStatus::Cancelled);
	EXPECT_THAT(Take(), ElementsAre("cancelled"));
	RunFrames(1);
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(TaskTest, TellsThoseWhoAwaitAStoppedFlowInTheNextFrame)
{
	Task<std::string> task = Owner.Start(Load(10, "city"));
	Owner.Start(Await(task));
	// The status changes at once, but the flow that awaits the task is resumed only in the next
	// frame. A caller of Stop therefore needn't expect foreign code to run in the middle of its
	// own.
	task.Stop();
	EXPECT_EQ(task.Status(), TaskStatus::Cancelled);
	EXPECT_THAT(Told, IsEmpty()) << "stopping runs nobody's code";
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("cancelled"));
}

TEST_F(TaskTest, StopsAwaitingWhenItIsStopped)
{
	CompletionSource<> source;
	Task<> awaits = Owner.Start(Await(source.Task()));
	awaits.Stop();
	// The flow that awaited the source is already stopped, so this must not resume it, neither now
	// nor in the next frame.
	source.Succeed();
	RunFrames(1);
	EXPECT_THAT(Told, IsEmpty());
}

TEST_F(TaskTest, MayEndInsideTheStepOfAnother)
{
	// Each flow ends the source that the next one awaits, and the last one stops them all.
	std::vector<CompletionSource<>> sources(5);
	// The lambda captures nothing and takes all it needs as parameters: captures would live in the
	// lambda object and not in the flow's frame. Both references outlive the flows, as the test
	// waits for the frames itself.
	auto pass = [](TaskTest& test, std::vector<CompletionSource<>>& sources, std::size_t place) -> Flow<> {
		co_await sources[place].Task();
		test.Told.push_back(std::to_string(place));
		if (place + 1 < sources.size())
			sources[place + 1].Succeed();
		else
			test.Owner.Stop();
		// Stopping the owner doesn't cut off a flow that is running. It goes on to its next
		// co_await and is never resumed from there, so "undead" isn't told.
		test.Told.push_back("back in " + std::to_string(place));
		co_await NextFrame();
		test.Told.push_back("undead");
	};
	for (std::size_t i = 0; i < sources.size(); ++i)
		Owner.Start(pass(*this, sources, i));
	// Begins with the fourth flow: 3 ends the source of 4, which runs nested inside that call,
	// stops all and comes back first. Flows 0 to 2 are still waiting and never tell anything.
	sources[3].Succeed();
	EXPECT_THAT(Take(), ElementsAre("3", "4", "back in 4", "back in 3"));
	RunFrames(2);
	EXPECT_THAT(Told, IsEmpty());
}

// ---- cancellation ----

TEST_F(TaskTest, EndsQuietlyWhenItsTokenIsCancelledWhileItWaits)
{
	CancellationSource source;
	std::vector<Task<>> tasks;
	tasks.push_back(Owner.Start(TellOver(NextUpdate(source.Token()))));
	tasks.push_back(Owner.Start(TellOver(AfterLateUpdate(source.Token()))));
	tasks.push_back(Owner.Start(TellOver(NextPhysicsStep(source.Token()))));
	// The waits of 100 are far too long to end within this test, so only the token can end them.
	tasks.push_back(Owner.Start(TellOver(Delay(100, source.Token()))));
	tasks.push_back(Owner.Start(TellOver(RealDelay(100, source.Token()))));
	tasks.push_back(Owner.Start(TellOver(Updates(100, source.Token()))));
	tasks.push_back(Owner.Start(TellOver(UpdatesUntil([] { return false; }, source.Token()))));
	source.Cancel();
	for (const Task<>& task : tasks)
		EXPECT_TRUE(task.IsPending()) << "cancelling runs nobody's code";
	RunFrames(1);
	for (const Task<>& task : tasks)
		EXPECT_EQ(task.Status(), TaskStatus::Cancelled);

	// What begins to wait after that ends at once.
	EXPECT_EQ(Owner.Start(TellOver(NextUpdate(source.Token()))).Status(), TaskStatus::Cancelled);
	EXPECT_EQ(Owner.Start(TellOver(Delay(1, source.Token()))).Status(), TaskStatus::Cancelled);
	EXPECT_THAT(Told, IsEmpty());
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(TaskTest, GoesOnWhenItCatchesTheCancellation)
{
	CancellationSource source;
	// This lambda is a temporary that is gone after the statement, while its flow lives on.
	// Captures would dangle, so the test and the token are passed as parameters.
	Owner.Start([](TaskTest& test, CancellationToken token) -> Flow<> {
		try
		{
			co_await Delay(100, token);
		}
		catch (const CancelledException&)
		{
			test.Told.push_back("caught");
		}
		// This wait has no token, so the earlier cancellation doesn't touch it and the flow can
		// finish its work.
		co_await Delay(0.2f);
		test.Told.push_back("over");
	}(*this, source.Token()));
	RunFrames(3);
	source.Cancel();
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("caught"));
	RunFrames(2);
	EXPECT_THAT(Take(), ElementsAre("over"));
}

TEST_F(TaskTest, ForgetsItsTokenWhenItIsStoppedOrOver)
{
	CancellationSource source;
	Task<> stopped = Owner.Start(TellOver(Delay(1, source.Token())));
	Task<> over = Owner.Start(TellOver(Delay(0.1f, source.Token())));
	stopped.Stop();
	RunFrames(2);
	// Neither flow may react any more: one was stopped, the other ended after 0.1 s and must stay
	// Succeeded.
	source.Cancel();
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("over"));
	EXPECT_EQ(over.Status(), TaskStatus::Succeeded);
}

TEST(Cancellation, TellsTokensAlsoAfterItsSourceIsGone)
{
	int calls = 0;
	auto source = std::make_unique<CancellationSource>();
	auto linked = std::make_unique<CancellationSource>(source->Token());
	CancellationToken token = linked->Token();
	Subscription heard = token.Register([&] { ++calls; });
	Subscription released = token.Register([&] { calls += 100; });
	// Had this subscription remained, the cancellation would have added 100 to the calls.
	released.End();
	// Cancels the linked source as well, whose token is the one listened to. The second call has
	// no effect, so calls stays at 1.
	source->Cancel();
	source->Cancel();
	source.reset();
	linked.reset();
	EXPECT_TRUE(token.IsCancelled());
	EXPECT_EQ(calls, 1);
	// Registering with a token that is already cancelled calls back at once, which raises calls
	// from 1 to 2.
	Subscription late = token.Register([&] { ++calls; });
	EXPECT_EQ(calls, 2);

	CancellationSource other;
	linked = std::make_unique<CancellationSource>(other.Token());
	token = linked->Token();
	linked.reset();
	other.Cancel();
	EXPECT_FALSE(token.IsCancelled()) << "a linked source that is gone links no more";

	CancellationSource replaced;
	token = replaced.Token();
	// The token belongs to the source that was overwritten, so cancelling the new one doesn't
	// reach it.
	replaced = CancellationSource();
	replaced.Cancel();
	EXPECT_FALSE(token.IsCancelled());
}

TEST_F(TaskTest, KnowsWhichOfTwoEndsFirst)
{
	auto tellFirst = [](TaskTest& test, Task<> first, Task<> second) -> Flow<> {
		// Gives the place of the task that ended, 0 or 1, and not its outcome: a failed task
		// counts as ended and doesn't throw here. If both have ended already, the first one wins.
		int which = co_await FirstOf(first, second);
		test.Told.push_back(std::to_string(which));
	};
	CompletionSource<> never;
	Task<std::string> loads = Owner.Start(Load(1, "city"));
	Task<std::string> fails = Owner.Start(Load(1, ""));
	Owner.Start(tellFirst(*this, never.Task(), loads));
	Owner.Start(tellFirst(*this, fails, never.Task()));
	Owner.Start(tellFirst(*this, Task<>(), Task<>()));
	EXPECT_THAT(Take(), ElementsAre("0"));
	RunFrames(1);
	EXPECT_THAT(Take(), ElementsAre("1", "0"));
	Owner.Start(tellFirst(*this, never.Task(), loads));
	EXPECT_THAT(Take(), ElementsAre("1"));
	EXPECT_TRUE(never.Task().IsPending());
}

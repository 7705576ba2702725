/*
 * Tests the helpers that wait, interpolate, flicker, load scenes and guard tasks, with frames
 * driven by hand. Flows are started on Owner or on the Parent component, whose routines stop when
 * it is disabled. Count and Pass record into Calls and Passed, which the tests compare after a
 * batch of frames. The second half puts time-outs and cancellation around Answer(), which ends
 * with 42 or an error after a given delay.
 */
#include "studio/routines/CoroutineExtention.h"

#include "base/maths/Curve.h"
#include "engine/assets/Assets.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/Scenes.h"
#include "studio/routines/CoroutineUtility.h"
#include "studio/routines/TaskExtensions.h"
#include "studio/routines/UniTaskExtensions.h"
#include "tests/ErrorOf.h"
#include "tests/FlowFixture.h"

#include <filesystem>
#include <fstream>

using namespace rooftop;
using testing::ElementsAre;
using testing::FloatEq;
using testing::FloatNear;
using testing::IsEmpty;

namespace {

class Host : public Component
{
	DESCRIBED(Host)
};

struct RoutineHelpersTest : FlowFixture
{
	std::vector<float> Passed;
	int Calls = 0;
	Clock& Time = Frame.Time();
	Host& Parent = Scenes::Current().Create("Host").Add<Host>();

	std::function<void()> Count = [this] { ++Calls; };
	std::function<void(float)> Pass = [this](float value) { Passed.push_back(value); };

	int CallsAfter(Flow<> routine, int frames, float seconds = 0.1f)
	{
		// Only the counter starts anew. Routines from earlier calls keep running, so their late
		// calls are counted too.
		Calls = 0;
		Owner.Start(std::move(routine));
		RunFrames(frames, seconds);
		return Calls;
	}
};

} // namespace

DESCRIBE_DERIVED(Host, Component)

TEST_F(RoutineHelpersTest, CallAnActionLater)
{
	using Routines = CoroutineExtention;
	EXPECT_EQ(CallsAfter(Routines::WaitAndStart(0.5f, Count), 1, 0.25f), 0);
	// The wait begun above has 0.25 of its 0.5 behind it and ends in the first of these frames,
	// the new one in the second.
	EXPECT_EQ(CallsAfter(Routines::WaitAndStart(0.5f, Count), 2, 0.25f), 2) << "the first one too";
	EXPECT_EQ(CallsAfter(Routines::WaitAndStart(0, {}), 1), 0);
	EXPECT_EQ(CallsAfter(Routines::WaitForFramesAndStart(0, Count), 0), 1);
	EXPECT_EQ(CallsAfter(Routines::WaitForFramesAndStart(3, Count), 2), 0);
	// One call comes from the three-frame wait above, in its third frame, and one from this
	// routine.
	EXPECT_EQ(CallsAfter(Routines::WaitForTimerFrameAndStart(2, Count), 2), 2);
	EXPECT_EQ(CallsAfter(Routines::WaitForEndOfFrameAndStart(Count), 1), 1);
	EXPECT_EQ(CallsAfter(CoroutineUtility::WaitAndStartCoroutine(Count, 0), 1), 1);
	// With the scaled clock stopped, a wait in real time still ends: two frames of 0.25 make 0.5.
	Time.SetTimeScale(0);
	EXPECT_EQ(CallsAfter(Routines::WaitForRealTimeAndStart(0.5f, Count), 2, 0.25f), 1);
}

TEST_F(RoutineHelpersTest, RunOnAComponentUntilItIsDisabled)
{
	CoroutineExtention::WaitAndStart(Parent, 0, Count);
	CoroutineExtention::WaitEndOfFrameAndStart(Parent, Count);
	CoroutineUtility::WaitAndStart(Parent, Count, 0);
	CoroutineExtention::StartLerp(Parent, 0, {}, Count);
	RunFrames(1);
	EXPECT_EQ(Calls, 4);

	CoroutineSequence sequence = CoroutineExtention::SequenceCoroutine(Parent);
	// The first frame ends the first wait and passes 1 for the lerp of no length; the lerp's Count
	// follows a frame later, as the sixth call. The last wait is cut off when the host is
	// disabled.
	sequence.ThenWait(0, Count).ThenLerp(0, Pass, Count).ThenWait(0, Count).Start();
	RunFrames(1);
	EXPECT_EQ(Calls, 5);
	EXPECT_THAT(Passed, ElementsAre(1));
	RunFrames(1);
	EXPECT_EQ(Calls, 6);
	Parent.Object().SetActive(false);
	RunFrames(2);
	EXPECT_EQ(Calls, 6);
}

TEST_F(RoutineHelpersTest, LetMeshesFlicker)
{
	auto& first = Scenes::Current().Create("First").Add<Renderer>();
	auto& second = Scenes::Current().Create("Second").Add<Renderer>();
	Owner.Start(CoroutineExtention::FlickerCoroutine({first, nullptr, second}, 0.2f, 0.5f, Count));
	std::string shown;
	auto look = [&](int frames) {
		for (int i = 0; i < frames; ++i)
		{
			RunFrames(1, 0.05f);
			EXPECT_EQ(first.IsEnabled(), second.IsEnabled());
			shown += first.IsEnabled() ? '*' : '.';
		}
	};
	look(3);
	EXPECT_EQ(shown, "***");
	// Thirteen frames of 0.05 make 0.65, still short of 0.2 + 0.5, so the flicker isn't over and
	// Count hasn't been called.
	look(10);
	EXPECT_NE(shown.find(".*"), std::string::npos) << shown;
	EXPECT_EQ(Calls, 0);
	// Switched off by hand to make sure that the end turns the renderers on again.
	first.SetEnabled(false);
	RunFrames(2);
	EXPECT_TRUE(first.IsEnabled()) << "whatever the last blink was";
	EXPECT_EQ(Calls, 1);
	// With nothing to flicker the action comes within a frame, without waiting out the 5.
	EXPECT_EQ(CallsAfter(CoroutineExtention::FlickerCoroutine({}, 0.1f, 5, Count), 1), 1);
}

TEST_F(RoutineHelpersTest, CancelACallThroughItsContainer)
{
	auto kept = CoroutineExtention::WaitAndStartInContainer(0.1f, Count);
	auto stopped = CoroutineExtention::WaitAndStartInContainer(0.1f, Count);
	stopped->Stop();
	RunFrames(2);
	EXPECT_EQ(Calls, 1);
}

TEST_F(RoutineHelpersTest, InterpolateOverTime)
{
	Owner.Start(CoroutineExtention::StartLerp(0.5f, Pass, Count));
	EXPECT_THAT(Passed, ElementsAre(0));
	// Each frame adds 0.25 / 0.5, so 0 is followed by 0.5 and 1.
	RunFrames(2, 0.25f);
	EXPECT_THAT(Passed, ElementsAre(0, 0.5f, 1));
	EXPECT_EQ(Calls, 0) << "the end follows a frame later";
	RunFrames(2, 0.25f);
	EXPECT_THAT(Passed, ElementsAre(0, 0.5f, 1));
	EXPECT_EQ(Calls, 1);

	Passed.clear();
	Owner.Start(CoroutineExtention::StartLerp(0, Pass, Count));
	EXPECT_THAT(Passed, ElementsAre(1));
	RunFrames(1);
	EXPECT_EQ(Calls, 2);

	Passed.clear();
	Time.SetTimeScale(0);
	// The last argument makes it follow real time, so it moves on though the time scale is 0.
	Owner.Start(CoroutineExtention::StartLerp(0.5f, Pass, {}, true));
	RunFrames(1, 0.25f);
	EXPECT_THAT(Passed, ElementsAre(0, 0.5f));
}

TEST_F(RoutineHelpersTest, InterpolateAtTheEndOfFrames)
{
	Owner.Start(CoroutineExtention::EndOfFrameLerp(0.5f, Pass, Count));
	RunFrames(2, 0.25f);
	EXPECT_THAT(Passed, ElementsAre(0, 0, 0.5f, 0.5f, 1));
	EXPECT_EQ(Calls, 0);
	RunFrames(1, 0.25f);
	// Each of 0, 0.5 and 1 is passed twice; the second 1 comes in the third frame, as does the
	// action.
	EXPECT_THAT(Passed, ElementsAre(0, 0, 0.5f, 0.5f, 1, 1));
	EXPECT_EQ(Calls, 1);
}

TEST_F(RoutineHelpersTest, MoveABodyUpAndDown)
{
	SceneObject& body = Scenes::Current().Create("Body");
	body.SetPosition({1, 2, 3});
	const CurveKey start{.OutTangent = 1};
	const CurveKey end{.Time = 1, .Value = 1, .InTangent = 1};
	// Slopes of 1 at both ends make a straight line, so the height after 0.75 is 2 + 10 * 0.75 =
	// 9.5.
	const Curve rise{start, end};
	Owner.Start(CoroutineUtility::MoveYAxis(body, 0, 10, rise));
	Task<> moves = Owner.Start(CoroutineUtility::MoveYAxis(body, 1, 10, rise));
	EXPECT_EQ(body.Position(), Vector3(1, 2, 3));
	RunFrames(3, 0.25f);
	EXPECT_EQ(body.Position(), Vector3(1, 9.5f, 3));
	RunFrames(1, 0.25f);
	EXPECT_EQ(body.Position(), Vector3(1, 9.5f, 3)) << "the value at 1 is never applied";
	EXPECT_FALSE(moves.IsPending());
}

TEST_F(RoutineHelpersTest, LoadAScene)
{
	const std::string folder = testing::TempDir() + "rooftop-routines";
	std::filesystem::create_directories(folder);
	std::ofstream(folder + "/Engine.json") << R"({ "$type": "EngineSettings", "Scenes": ["Roof"] })";
	std::ofstream(folder + "/Roof.json") << R"({ "$type": "SceneTemplate", "Objects": [{ "Name": "Antenna" }] })";
	// Load has read the files when it returns, so the folder can go at once.
	Assets::Current().Load(folder);
	std::filesystem::remove_all(folder);

	Task<> loads = Owner.Start(CoroutineExtention::LoadScene(0, 0.2f, SceneLoadMode::Add));
	RunFrames(1);
	EXPECT_FALSE(Scenes::Current().FindObject("Antenna"));
	RunFrames(3);
	EXPECT_TRUE(Scenes::Current().FindObject("Antenna"));
	EXPECT_EQ(loads.Status(), TaskStatus::Succeeded);

	// The component goes with its scene.
	Task<> replaces = CoroutineExtention::LoadScene(Parent, 0, 0, SceneLoadMode::Replace);
	RunFrames(2);
	EXPECT_EQ(Scenes::Current().Active().Name(), "Roof");
	EXPECT_FALSE(replaces.IsPending());
}

// ---- tasks ----

namespace {

Flow<int> Answer(float seconds, bool fails)
{
	co_await RealDelay(seconds);
	if (fails)
		throw ConfigurationException("No answer.");
	co_return 42;
}

} // namespace

TEST_F(RoutineHelpersTest, GiveATaskATimeOut)
{
	auto ask = [this](float seconds, bool fails) {
		Task<int> answer = Owner.Start(Answer(seconds, fails));
		// The limit is 0.5: answers at 0.25 get through, with value or error, the one at 1
		// doesn't.
		return Owner.Start(TaskExtensions::TimeoutAfter(answer, Duration::FromMilliseconds(500)));
	};
	auto errorOf = [](Task<int> task) -> Flow<std::string> {
		std::string message;
		try
		{
			co_await task;
		}
		catch (const Exception& error)
		{
			message = error.what();
		}
		co_return message;
	};
	auto expectError = [&](Task<int> task, std::string message) {
		// What the flow needs is passed as parameters, which are kept in the coroutine. The lambda
		// itself is gone after this statement, and captures would go with it.
		Owner.Start([](Flow<std::string> flow, std::string message) -> Flow<> {
			std::string actual = co_await std::move(flow);
			EXPECT_EQ(actual, message);
		}(errorOf(task), message));
	};
	Task<int> inTime = ask(0.25f, false);
	Task<int> fails = ask(0.25f, true);
	Task<int> late = ask(1, true);
	expectError(inTime, "");
	expectError(fails, "No answer.");
	expectError(late, "The operation has timed out.");
	RunFrames(1, 0.25f);
	EXPECT_EQ(inTime.Status(), TaskStatus::Succeeded);
	EXPECT_EQ(fails.Status(), TaskStatus::Failed);
	EXPECT_EQ(late.Status(), TaskStatus::Pending);
	// Runs to 1.25, past the moment when the late answer fails, to show that this error isn't
	// logged.
	RunFrames(4, 0.25f);
	EXPECT_EQ(late.Status(), TaskStatus::Failed);
	EXPECT_THAT(Logged, IsEmpty()) << "what it fails with later concerns nobody";

	// In milliseconds this is 2,592,000,000, more than a signed 32-bit number holds; it must not
	// turn into a short wait.
	Task<> inAMonth = Owner.Start([]() -> Flow<> { co_await RealDelay(30 * 24 * 3600); }());
	RunFrames(2, 0.25f);
	EXPECT_TRUE(inAMonth.IsPending());
}

TEST_F(RoutineHelpersTest, StopAwaitingWhenATokenIsCancelled)
{
	CancellationSource source;
	Task<int> answer = Owner.Start(Answer(0.1f, false));
	Task<int> slow = Owner.Start(Answer(10, false));
	Task<int> first = Owner.Start(TaskExtensions::WaitAsync(answer, source.Token()));
	Task<int> second = Owner.Start(TaskExtensions::WaitAsync(slow, source.Token()));
	Task<int> without = Owner.Start(TaskExtensions::WaitAsync(slow, {}));
	RunFrames(1);
	source.Cancel();
	EXPECT_EQ(first.Status(), TaskStatus::Succeeded);
	EXPECT_EQ(second.Status(), TaskStatus::Cancelled);
	EXPECT_TRUE(without.IsPending());
	EXPECT_TRUE(slow.IsPending()) << "the task itself goes on";
	// A token cancelled beforehand wins even over a task that has already succeeded.
	Task<int> late = Owner.Start(TaskExtensions::WaitAsync(answer, source.Token()));
	EXPECT_EQ(late.Status(), TaskStatus::Cancelled);
	// The result is dropped without being started, so the check must be made in the call itself.
	auto awaitNothing = [&] { (void)TaskExtensions::WaitAsync(Task<int>(), source.Token()); };
	EXPECT_EQ(ErrorOf(awaitNothing), "Argument 'this' can't be null.");
}

TEST_F(RoutineHelpersTest, LetARoutineWaitForATask)
{
	Task<int> fails = Owner.Start(Answer(0.25f, true));
	Task<> waits = Owner.Start(UniTaskExtensions::WaitForUniTaskComplete(fails));
	EXPECT_TRUE(waits.IsPending());
	RunFrames(1, 0.25f);
	// The wait succeeds though the task failed: it tells that the task is over, not how.
	EXPECT_EQ(waits.Status(), TaskStatus::Succeeded);
	EXPECT_EQ(Owner.Start(UniTaskExtensions::WaitForUniTaskComplete({})).Status(), TaskStatus::Succeeded);
}

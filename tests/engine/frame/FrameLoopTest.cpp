/*
 * Checks the loop that runs added steps phase by phase, along with its clocks, its physics steps
 * and the freeing of discarded objects. Steps and destructors write into Told, so the order of the
 * words is the order of events. Times are handed to RunFrame by the tests, which makes the results
 * independent of the real clock.
 */
#include "engine/frame/FrameLoop.h"

#include "base/Context.h"
#include "base/Log.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct FrameLoopTest : testing::Test
{
	// Declared first because members are built in this order: it must exist before the loop is
	// built and Log::Current() is asked.
	Context Fresh;
	FrameLoop Frame;
	std::vector<std::string> Told;
	std::vector<LogLine>& Logged = Log::Current().KeepLines();

	// The returned function keeps a pointer to the fixture, so it may only be called while the
	// test lives.
	std::function<void()> Tell(std::string text)
	{
		return [this, text] { Told.push_back(text); };
	}
};

struct Thing : Referable
{
	explicit Thing(std::function<void()> onFreed) : OnFreed(std::move(onFreed)) {}
	~Thing() { OnFreed(); }
	std::function<void()> OnFreed;
};

// Isn't Referable itself, so through a pointer to it nothing shows at compile time that the object
// can be referred to.
struct IInterface
{
	virtual ~IInterface() = default;
};

struct Implementation : IInterface, Referable {};

} // namespace

TEST_F(FrameLoopTest, RunsThePhasesInTheirOrderAndAPhaseInTheOrderOfAdding)
{
	constexpr int Count = static_cast<int>(FramePhase::Count);
	std::vector<std::pair<int, int>> ran; // phase and round of adding
	// Adds the phases backwards and twice, so the pairs come out sorted only if the loop orders by
	// phase first and by time of adding second.
	for (int round = 0; round < 2; ++round)
		for (int phase = Count - 1; phase >= 0; --phase)
			Frame.Add(static_cast<FramePhase>(phase), [&ran, phase, round] { ran.emplace_back(phase, round); });

	Frame.RunFrame(0.02f);
	EXPECT_EQ(ran.size(), 2u * Count);
	EXPECT_TRUE(std::ranges::is_sorted(ran));
}

TEST_F(FrameLoopTest, RunsOnePhysicsStepForEachThatTheScaledTimeHolds)
{
	std::vector<float> lengths;
	int steps = 0;
	Frame.Add(FramePhase::PhysicsTicks, [&] { ++steps; lengths.push_back(Frame.Time().DeltaTime()); });
	auto stepsIn = [&](float seconds) { steps = 0; Frame.RunFrame(seconds); return steps; };

	EXPECT_EQ(stepsIn(0.015f), 0);
	EXPECT_EQ(stepsIn(0.015f), 1); // 0.03 s so far
	// Steps last 0.02 s. Of 0.081 s in all, four steps fit and one has already run, which leaves
	// three and a rest of 0.001 s.
	EXPECT_EQ(stepsIn(0.051f), 3); // 0.081 s
	EXPECT_THAT(lengths, testing::Each(0.02f));
	// DeltaTime is the step's length only while physics steps run; afterwards it is the frame's
	// again.
	EXPECT_EQ(Frame.Time().DeltaTime(), 0.051f);

	Frame.Time().SetTimeScale(0);
	EXPECT_EQ(stepsIn(1), 0);
	Frame.Time().SetTimeScale(0.5f);
	// Half of 0.08 s is 0.04 s, which together with the rest makes two steps.
	EXPECT_EQ(stepsIn(0.08f), 2);

	Frame.Time().SetTimeScale(1);
	EXPECT_LE(stepsIn(60), 17) << "a long frame must not be followed by an even longer one";
	// The time that the capped frame left out is dropped; otherwise this short frame would have to
	// catch up on it.
	EXPECT_LE(stepsIn(0.02f), 2);
}

TEST_F(FrameLoopTest, KeepsItsClocks)
{
	Clock& time = Frame.Time();
	time.SetRealTime(100);
	Frame.RunFrame(0.5f);
	time.SetTimeScale(0);
	EXPECT_EQ(time.DeltaTime(), 0.5f) << "the running frame keeps its length";
	Frame.RunFrame(0.25f);

	EXPECT_EQ(time.DeltaTime(), 0);
	EXPECT_EQ(time.UnscaledDeltaTime(), 0.25f);
	// Scaled time got only the first frame's 0.5 s, as the scale was 0 in the second. Unscaled and
	// real time got 0.5 + 0.25 s.
	EXPECT_EQ(time.Time(), 0.5);
	EXPECT_EQ(time.UnscaledTime(), 0.75);
	EXPECT_EQ(time.RealTime(), 100.75);
	EXPECT_EQ(time.FrameCount(), 2);
	EXPECT_THROW(time.SetTimeScale(-1), ArgumentOutOfRangeException);
	// A time scale of 0 is allowed, as above, but a physics step of 0 is not.
	EXPECT_THROW(time.SetFixedDeltaTime(0), ArgumentOutOfRangeException);
}

TEST_F(FrameLoopTest, GoesOnAfterAnExceptionAndTakesStepsDuringAFrame)
{
	Frame.Add(FramePhase::Updates, [&] {
		if (Told.empty())
		{
			Frame.Add(FramePhase::Input, Tell("input"));
			for (int i = 0; i < 100; ++i)
				Frame.Add(FramePhase::Updates, Tell("added"));
			Tell("first")();
		}
		throw InvalidOperationException("No update today.");
	});
	Frame.Add(FramePhase::LateUpdates, Tell("late"));

	Frame.RunFrame(0);
	// "first", a hundred times "added" and "late" make 102. Steps added to the running phase still
	// run in this frame, even though the step that added them throws, while "input" comes too late
	// for its phase.
	EXPECT_EQ(Told.size(), 102u);
	EXPECT_EQ(Told.back(), "late");
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_EQ(Logged[0].Message, "No update today.");
}

TEST_F(FrameLoopTest, FreesWhatWasDiscardedAfterEverythingElse)
{
	auto unit = std::make_unique<Thing>([&] {
		Told.push_back("unit");
		// Discards something while discarded objects are being freed; it must still be freed in
		// the same frame.
		Frame.Discard(std::make_unique<Thing>(Tell("container of the unit")));
	});
	Ref<Thing> ref = *unit;
	Frame.Add(FramePhase::Destruction, [&] {
		// The reference already counts as gone, but the object's memory is still valid until the
		// steps of this phase have run.
		EXPECT_TRUE(ref->OnFreed);
		Told.push_back(ref ? "there" : "gone");
	});
	Frame.Discard(std::make_unique<Thing>(Tell("skill")));
	Frame.Discard(std::move(unit));
	EXPECT_FALSE(ref);
	EXPECT_THAT(Told, ElementsAre());

	Frame.RunFrame(0);
	EXPECT_THAT(Told, ElementsAre("gone", "skill", "unit", "container of the unit"));
}

TEST_F(FrameLoopTest, MarksGoneWhatIsDiscardedThroughAnInterface)
{
	auto implementation = std::make_unique<Implementation>();
	Ref<IInterface> ref = *implementation;
	Frame.Discard(std::unique_ptr<IInterface>(std::move(implementation)));
	EXPECT_FALSE(ref);
	// An empty pointer must be accepted too.
	Frame.Discard(std::unique_ptr<IInterface>());
}

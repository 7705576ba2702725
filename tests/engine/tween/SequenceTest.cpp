/*
 * Builds sequences from fades, rises and callbacks and checks the values and the calls they make
 * as frames pass. Append puts a step at the end, Join lets it start together with the one before,
 * and Call and Pause take their places in the same row. The tweens write to one Curtain and the
 * callbacks to Told, so the list shows the order and number of calls. A step is handed over to its
 * sequence, which from then on sets its time.
 */
#include "engine/tween/Sequence.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "engine/frame/FrameLoop.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct Curtain : Referable
{
	float Alpha = 0;
	float Height = 0;
};

struct SequenceTest : testing::Test
{
	Context Fresh;
	FrameLoop& Frame = FrameLoop::Current();
	Curtain Shown;
	std::vector<std::string> Told;
	Sequence Steps = Sequence::Create();

	// An eighth of a second is exact in binary, so the sum of the steps picks up no rounding
	// error.
	void Seconds(float seconds)
	{
		for (float passed = 0; passed < seconds; passed += 0.125f)
			Frame.RunFrame(0.125f);
	}

	Tween FadeTo(float alpha, float seconds)
	{
		auto set = [](Curtain& panel, float alpha) { panel.Alpha = alpha; };
		return Tween::To(Shown, &Curtain::Alpha, set, alpha, seconds).SetEase(Ease::Linear);
	}

	Tween RiseBy(float height, float seconds)
	{
		auto set = [](Curtain& panel, float height) { panel.Height = height; };
		return Tween::By(Shown, &Curtain::Height, set, height, seconds).SetEase(Ease::Linear);
	}

	// Keeps a copy of the text but points to the fixture, which has to outlive the callback.
	std::function<void()> Tell(std::string text)
	{
		return [this, text] { Told.push_back(text); };
	}
};

} // namespace

TEST_F(SequenceTest, PlaysItsStepsInOrderOrTogether)
{
	// The fade ends at 0.25 and the rise at 0.5, where "risen" is told; the pause lasts until 1,
	// with the second fade running from 0.5 to 0.75.
	Steps.Append(FadeTo(1, 0.25f)).Join(RiseBy(8, 0.5f)).Call(Tell("risen")).Pause(0.5f).Join(FadeTo(0, 0.25f));
	Steps.Insert(0.125f, RiseBy(0, 0)).Append(FadeTo(0.5f, 0)).Call(Tell("end"));
	struct Moment { float Alpha, Height; std::size_t Told; };
	const Moment moments[] = {
		{0.5f, 2, 0}, {1, 4, 0}, {1, 6, 0}, {1, 8, 1}, {0.5f, 8, 1}, {0, 8, 1}, {0, 8, 1}, {0.5f, 8, 2}};
	for (const Moment& moment : moments)
	{
		EXPECT_TRUE(Steps.IsActive());
		Seconds(0.125f);
		EXPECT_EQ(Shown.Alpha, moment.Alpha);
		EXPECT_EQ(Shown.Height, moment.Height);
		EXPECT_EQ(Told.size(), moment.Told);
	}
	EXPECT_FALSE(Steps.IsActive());
}

TEST_F(SequenceTest, MissesNothingInALongFrame)
{
	Steps.Append(RiseBy(8, 1)).Call(Tell("up")).Append(RiseBy(-8, 1)).Call(Tell("down")).SetLoops(2).SetDelay(1);
	// 3.5 seconds after the delay: a pass takes 2, so the second one is 1.5 in, halfway down from
	// 8.
	Frame.RunFrame(4.5f);
	EXPECT_THAT(Told, ElementsAre("up", "down", "up"));
	EXPECT_EQ(Shown.Height, 4);
}

TEST_F(SequenceTest, RepeatsFromItsStartAndWaitsOnce)
{
	Shown.Alpha = 0.5f;
	Steps.Append(FadeTo(1, 0.5f)).Append(RiseBy(8, 0.5f)).SetLoops(-1).SetDelay(0.25f);
	for (int pass = 0; pass < 3; ++pass)
	{
		// The delay counts in the first pass alone; 0.25 seconds into a pass the fade is halfway
		// from 0.5 to 1.
		Seconds(pass == 0 ? 0.5f : 0.25f);
		EXPECT_EQ(Shown.Alpha, 0.75f);
		EXPECT_EQ(Shown.Height, 0);
		Seconds(0.5f);
		EXPECT_EQ(Shown.Height, 4);
		Seconds(0.25f);
	}
	EXPECT_TRUE(Steps.IsActive());
}

TEST_F(SequenceTest, RelativeStepsStartFromWhatAnEarlierOneReset)
{
	Shown.Height = 100;
	// The callback comes first at time 0, so the rise starts from 10, not 100, and ends at 18 in
	// both passes.
	Steps.Call([&] { Shown.Height = 10; }).Join(RiseBy(8, 0.5f)).SetLoops(2);
	Seconds(0.25f);
	EXPECT_EQ(Shown.Height, 14);
	Seconds(0.75f);
	EXPECT_EQ(Shown.Height, 18);
}

TEST_F(SequenceTest, AnEndlessSequenceInsideCountsAsOnePass)
{
	Sequence inner = Sequence::Create();
	inner.Append(RiseBy(8, 0.5f)).Append(RiseBy(-8, 0.5f)).SetLoops(-1).SetEase(Ease::InQuad);
	Steps.Append(inner).Append(FadeTo(1, 0.5f));
	Seconds(0.5f);
	EXPECT_EQ(Shown.Height, 4); // a quarter of its way after half of its time
	Seconds(0.75f);
	// The inner sequence was over at 1 after a single pass, and the fade is 0.25 seconds in.
	EXPECT_EQ(Shown.Height, 0);
	EXPECT_EQ(Shown.Alpha, 0.5f);
	EXPECT_TRUE(inner.IsActive());
	Seconds(0.25f);
	EXPECT_FALSE(inner.IsActive());
}

TEST_F(SequenceTest, AnEaseMayLeadItBack)
{
	Steps.Append(RiseBy(8, 0.5f)).Call(Tell("up")).Append(FadeTo(1, 0.5f)).Call(Tell("end")).SetEase(Ease::InOutElastic);
	bool wentBack = false;
	for (float before = 0; Steps.IsActive(); before = Shown.Height + Shown.Alpha)
	{
		Frame.RunFrame(0.01f);
		wentBack |= Shown.Height + Shown.Alpha < before;
		// On the way back too, the fade has to return to 0 before the rise leaves 8.
		EXPECT_TRUE(Shown.Height == 8 || Shown.Alpha == 0);
	}
	EXPECT_TRUE(wentBack);
	EXPECT_EQ(Shown.Height, 8);
	EXPECT_EQ(Shown.Alpha, 1);
	EXPECT_THAT(Told, ElementsAre("up", "end"));
}

TEST_F(SequenceTest, KillingCallsNothingThatWasStillToCome)
{
	Steps.Append(FadeTo(1, 0.25f)).Call(Tell("middle")).Append(FadeTo(0, 1)).Call(Tell("late"));
	Steps.OnComplete(Tell("complete")).OnKill(Tell("kill"));
	Seconds(0.5f);
	Steps.Kill();
	Seconds(2);
	EXPECT_EQ(Shown.Alpha, 0.75f);
	EXPECT_THAT(Told, ElementsAre("middle", "kill"));
}

TEST_F(SequenceTest, CompletingCallsEverythingInOrder)
{
	Steps.Append(FadeTo(1, 0.25f)).Call(Tell("middle")).Append(RiseBy(8, 1)).Call(Tell("late"));
	Steps.OnComplete(Tell("complete")).OnKill(Tell("kill"));
	Steps.Complete();
	EXPECT_EQ(Shown.Alpha, 1);
	EXPECT_EQ(Shown.Height, 8);
	EXPECT_THAT(Told, ElementsAre("middle", "late", "complete", "kill"));
}

TEST_F(SequenceTest, MayEndItselfAndForgetItselfInItsCallbacks)
{
	std::vector<Sequence> kept = {Steps};
	// The callback holds its own copy of the handle, since it drops the others while it runs;
	// completing once more does nothing.
	Steps.Append(RiseBy(8, 0.25f)).OnComplete([&, sequence = Steps] {
		EXPECT_TRUE(sequence.IsActive());
		sequence.Complete();
		kept.clear();
		Steps = Sequence();
		Told.push_back("complete");
	});
	Sequence stopped = Sequence::Create();
	// Killed in its first callback, so the second one and the fade, though due at the same moment,
	// aren't reached.
	stopped.Call([&, stopped] { stopped.Kill(); }).Call(Tell("never")).Append(FadeTo(1, 0));
	Seconds(0.5f);
	EXPECT_THAT(Told, ElementsAre("complete"));
	EXPECT_EQ(Shown.Alpha, 0);
}

TEST_F(SequenceTest, RefusesStepsThatCouldNotPlay)
{
	Tween ended = FadeTo(1, 1);
	ended.Kill();
	EXPECT_THROW(Steps.Append(ended), InvalidOperationException);
	EXPECT_THROW(Steps.Append(Tween()), InvalidOperationException);

	Tween step = FadeTo(1, 1);
	Steps.Append(step);
	EXPECT_THROW(Steps.Join(step), InvalidOperationException);
	// The sequence sets the time of a step it has taken in, so the step's own delay can't be
	// changed any more.
	EXPECT_THROW(step.SetDelay(1), InvalidOperationException);

	Steps.Kill();
	EXPECT_THROW(Steps.Append(FadeTo(1, 1)), InvalidOperationException);
}

/*
 * Runs tweens against a Panel and checks how they start, loop, end and die. A tween reads its
 * start value through a getter or a member pointer and writes through a setter, in steps that
 * Seconds drives through the frame loop. Reaching the end calls OnComplete and then OnKill, while
 * Kill calls OnKill alone; the Told list records this. The last test needs no fixture and checks
 * the easing curves by themselves.
 */
#include "engine/tween/Sequence.h"

#include "base/Context.h"
#include "base/Log.h"
#include "engine/frame/FrameLoop.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct Panel : Referable
{
	float Alpha = 0;
	Vector3 Position;
	Quaternion Rotation = Quaternion::Identity;

	float GetAlpha() const { return Alpha; }
	void SetAlpha(float alpha) { Alpha = alpha; }
};

struct TweenTest : testing::Test
{
	Context Fresh;
	FrameLoop& Frame = FrameLoop::Current();
	Panel Shown;
	std::vector<std::string> Told;

	void Seconds(float seconds)
	{
		// Steps of 0.125 are held exactly by floats, so EXPECT_EQ can compare the results.
		for (float passed = 0; passed < seconds; passed += 0.125f)
			Frame.RunFrame(0.125f);
	}

	Tween FadeTo(float alpha, float seconds)
	{
		return Tween::To(Shown, &Panel::GetAlpha, &Panel::SetAlpha, alpha, seconds).SetEase(Ease::Linear);
	}

	Tween MoveBy(Vector3 change, float seconds)
	{
		auto set = [](Panel& panel, const Vector3& position) { panel.Position = position; };
		return Tween::By(Shown, &Panel::Position, set, change, seconds).SetEase(Ease::Linear);
	}

	std::function<void()> Tell(std::string text)
	{
		return [this, text] { Told.push_back(text); };
	}
};

} // namespace

TEST_F(TweenTest, RunsFromWhereTheValueIsWhenItBegins)
{
	Tween fade = FadeTo(1, 1).SetDelay(0.5f).OnComplete(Tell("complete")).OnKill(Tell("kill"));
	Seconds(0.25f);
	// Changed during the delay: the tween reads its start after it, so it goes from 0.5 to 1 and
	// is at 0.75 halfway.
	Shown.Alpha = 0.5f;
	Seconds(0.25f);
	EXPECT_EQ(Shown.Alpha, 0.5f);
	Seconds(0.5f);
	EXPECT_EQ(Shown.Alpha, 0.75f);
	EXPECT_TRUE(fade.IsActive());

	Seconds(0.5f);
	EXPECT_EQ(Shown.Alpha, 1);
	EXPECT_FALSE(fade.IsActive());
	EXPECT_THAT(Told, ElementsAre("complete", "kill"));

	// Ended tweens and an empty handle take these calls without effect.
	fade.Kill();
	fade.Complete();
	Tween().Kill();
	EXPECT_EQ(Told.size(), 2u);
}

TEST_F(TweenTest, KeepsTheClockOfItsChoice)
{
	Frame.Time().SetTimeScale(0);
	FadeTo(1, 1);
	MoveBy({8, 0, 0}, 1).SetUnscaled();
	Seconds(0.5f);
	EXPECT_EQ(Shown.Alpha, 0);
	EXPECT_EQ(Shown.Position.x, 4);

	Frame.Time().SetTimeScale(2);
	Seconds(0.25f);
	// 0.25 seconds at double speed are 0.5 for the fade, while the unscaled move is at 0.75 of its
	// 8.
	EXPECT_EQ(Shown.Alpha, 0.5f);
	EXPECT_EQ(Shown.Position.x, 6);
}

TEST_F(TweenTest, DoesNotCountTheFrameInWhichItWasMade)
{
	bool isMade = false;
	auto make = [&] {
		// The flag lets this make one fade a pass, however often the phase calls it.
		if (!std::exchange(isMade, true))
			FadeTo(1, 1);
	};
	for (FramePhase phase : {FramePhase::Updates, FramePhase::Routines})
	{
		isMade = true;
		Shown.Alpha = 0;
		Frame.Add(phase, make);
		isMade = false;
		Frame.RunFrame(0.25f);
		EXPECT_EQ(Shown.Alpha, 0);
		Frame.RunFrame(0.25f);
		EXPECT_EQ(Shown.Alpha, 0.25f);
		// Ends the fade, which would otherwise still write to Alpha in the next pass.
		Tween::CompleteAllOf(Shown);
	}
}

TEST_F(TweenTest, EndsWhereItWasKilledOrAtItsEnd)
{
	Tween killed = FadeTo(1, 1).OnComplete(Tell("complete")).OnKill(Tell("kill"));
	Seconds(0.25f);
	killed.Kill();
	Seconds(1);
	EXPECT_EQ(Shown.Alpha, 0.25f);
	EXPECT_THAT(Told, ElementsAre("kill"));

	MoveBy({4, 0, 0}, 1).SetLoops(3).OnComplete(Tell("complete")).Complete();
	// Loops start over rather than add up, so it is 4 and not 12.
	EXPECT_EQ(Shown.Position.x, 4);
	EXPECT_THAT(Told, ElementsAre("kill", "complete"));
}

TEST_F(TweenTest, TheNewestOfSeveralWins)
{
	FadeTo(1, 1);
	Seconds(0.5f);
	FadeTo(0, 1);
	Seconds(0.25f);
	EXPECT_EQ(Shown.Alpha, 0.625f * 0.75f); // the older one had moved it on before the newer one began
	Seconds(0.75f);
	EXPECT_EQ(Shown.Alpha, 0);
}

TEST_F(TweenTest, LoopsFromWhereItFirstBegan)
{
	Tween endless = MoveBy({1, 0, 0}, 0.5f).SetLoops(-1).SetDelay(0.25f);
	Seconds(0.5f);
	EXPECT_EQ(Shown.Position.x, 0.5f);
	Seconds(0.5f);
	EXPECT_EQ(Shown.Position.x, 0.5f);
	// 1000.875 seconds after the delay leave 0.375 of a pass of 0.5, which is 0.75 of the way.
	Frame.RunFrame(1000.125f);
	EXPECT_EQ(Shown.Position.x, 0.75f);
	EXPECT_TRUE(endless.IsActive());

	endless.Complete();
	EXPECT_EQ(Shown.Position.x, 1);
	EXPECT_FALSE(endless.IsActive());
}

TEST_F(TweenTest, FollowsACurveThatNeedNotEndAtItsTarget)
{
	const Curve thereAndBack = {{.Time = 0}, {.Time = 0.5f, .Value = 1}, {.Time = 1}};
	MoveBy({0, 2, 0}, 1).SetEase(thereAndBack);
	Seconds(0.5f);
	EXPECT_EQ(Shown.Position.y, 2);
	Seconds(0.5f);
	EXPECT_EQ(Shown.Position.y, 0);

	// With no duration the curve is taken at its end, so y is 0 and not 2.
	MoveBy({0, 2, 0}, 0).SetEase(thereAndBack);
	Seconds(0.125f);
	EXPECT_EQ(Shown.Position.y, 0);
}

TEST_F(TweenTest, DiesQuietlyWithWhatItMoves)
{
	auto panel = std::make_unique<Panel>();
	// SetTarget names another object, yet the tween still dies with the panel it writes to.
	Tween alone = Tween::To(*panel, &Panel::GetAlpha, &Panel::SetAlpha, 1, 1).SetTarget(Shown).OnKill(Tell("kill"));
	Tween plain = Tween::Run(1, [](float) {}).SetTarget(*panel).OnKill(Tell("kill"));
	Sequence sequence = Sequence::Create();
	// Its fade is over after 0.25 seconds, but the panel's end still prevents the call at 1.25.
	sequence.Append(Tween::To(*panel, &Panel::GetAlpha, &Panel::SetAlpha, 1, 0.25f)).Pause(1).Call(Tell("call"));
	Tween completed = Tween::To(*panel, &Panel::GetAlpha, &Panel::SetAlpha, 1, 1).OnComplete(Tell("complete"));
	Seconds(0.5f);
	panel.reset();
	completed.Complete();
	Seconds(2);
	EXPECT_TRUE(Told.empty());
	EXPECT_FALSE(alone.IsActive() || plain.IsActive() || sequence.IsActive() || completed.IsActive());
}

TEST_F(TweenTest, AnErrorEndsItsTweenAlone)
{
	auto& logged = Log::Current().KeepLines();
	Tween::Run(1, [](float) { throw InvalidOperationException("Broken."); });
	FadeTo(1, 1);
	Seconds(1);
	EXPECT_EQ(Shown.Alpha, 1);
	// One line after eight frames: the tween isn't run again once it has thrown.
	EXPECT_EQ(logged.size(), 1u);
}

TEST_F(TweenTest, EndsAllThatMoveAThing)
{
	FadeTo(1, 1).OnComplete([&] { MoveBy({1, 0, 0}, 1).SetLoops(-1); });
	Sequence::Create().Append(MoveBy({0, 3, 0}, 1));
	Tween::CompleteAllOf(Shown);
	EXPECT_EQ(Shown.Alpha, 1);
	EXPECT_EQ(Shown.Position.y, 3);
	Seconds(0.5f);
	// It would be at 0.5 if the endless move made in OnComplete had gone on.
	EXPECT_EQ(Shown.Position.x, 0);

	FadeTo(0, 1);
	Seconds(0.5f);
	FadeTo(0.25f, 1);
	Seconds(0.25f);
	// Alpha has to return to 1, where the older fade began, and not to where the newer one did.
	Tween::RewindAllOf(Shown);
	Seconds(1);
	EXPECT_EQ(Shown.Alpha, 1);
}

TEST(Ease, BeginsAt0AndEndsAt1)
{
	for (const EnumName& each : ValueDescription<Ease>::Names)
	{
		Ease ease = static_cast<Ease>(each.Value);
		EXPECT_NEAR(Evaluate(ease, 0.00001f), 0, 0.006f) << each.Name;
		EXPECT_NEAR(Evaluate(ease, 0.99999f), 1, 0.006f) << each.Name;
		EXPECT_EQ(Evaluate(ease, 1), 1) << each.Name;

		// "InOut" also starts with "In", so it has to be tested first.
		bool isEven = ease == Ease::Linear || each.Name.starts_with("InOut");
		int expected = isEven ? 0 : each.Name.starts_with("In") ? -1 : 1;
		float ahead = Evaluate(ease, 0.5f) - 0.5f;
		// Turns the distance from the middle into 1, 0 or -1; anything within 0.01 counts as even.
		EXPECT_EQ((ahead > 0.01f) - (ahead < -0.01f), expected) << each.Name;
	}
	EXPECT_EQ(Evaluate(Ease::InOutQuad, 0.25f), 0.125f);
	EXPECT_EQ(Evaluate(Ease::Default, 0.5f), 0.75f);
	EXPECT_LT(Evaluate(Ease::InBack, 0.3f), 0);
}

/*
 * Checks a timer that keeps its start and duration in a saved state and reads the time from the
 * host's clock, which only Wait moves. Some tests make a second timer over the same state, as
 * after loading a game, and expect the same answers.
 */
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/Timer.h"
#include "metagame/state/TimerState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;

namespace {

struct SavedTimer : testing::Test, TestMetagame
{
	std::shared_ptr<TimerState> Saved = std::make_shared<TimerState>();
	// The type is written with its namespace because the field of the same name hides it.
	rooftop::Timer Timer{Saved, Get<IDateTimeProvider>()};
};

} // namespace

TEST_F(SavedTimer, RunsFromItsStart)
{
	EXPECT_FALSE(Timer.IsStarted());
	EXPECT_FALSE(Timer.IsExpired());

	Timer.Start(Duration::FromHours(4));
	Wait(Duration::FromHours(1));
	EXPECT_EQ(rooftop::Timer(Saved, Get<IDateTimeProvider>()).RemainingTime(), Duration::FromHours(3));
	EXPECT_FLOAT_EQ(Timer.Progress(), 0.25f);
	EXPECT_FALSE(Timer.IsExpired());

	Wait(Duration::FromHours(3));
	// The end itself counts: after 1 + 3 of 4 hours nothing remains and the timer has expired.
	EXPECT_TRUE(Timer.IsExpired());
	Wait(Duration::FromHours(3));
	// The remaining time goes on below zero, 4 - 7 = -3 hours, while the progress stops at 1.
	EXPECT_EQ(Timer.RemainingTime(), -Duration::FromHours(3));
	EXPECT_FLOAT_EQ(Timer.Progress(), 1);

	Timer.Stop();
	EXPECT_FALSE(Timer.IsExpired());
	EXPECT_FALSE(Timer.IsStarted());
}

TEST_F(SavedTimer, RunsLongerIfTheClockIsSetBack)
{
	Timer.Start(Duration::FromHours(4));
	Wait(-Duration::FromHours(2));
	EXPECT_EQ(rooftop::Timer(Saved, Get<IDateTimeProvider>()).RemainingTime(), Duration::FromHours(6));
	// Two hours before the start of four give -2 / 4; the progress is limited only upwards.
	EXPECT_FLOAT_EQ(Timer.Progress(), -0.5f);
}

TEST_F(SavedTimer, CanBeShortened)
{
	Timer.Start(Duration::FromHours(4));
	// The duration given is taken off, not set: 4 - 3 leaves one hour, and the second cut goes
	// past the end.
	Timer.ChangeDuration(Duration::FromHours(3));
	EXPECT_EQ(Timer.RemainingTime(), Duration::FromHours(1));
	Timer.ChangeDuration(Duration::FromHours(3));
	EXPECT_TRUE(Timer.IsExpired());
	EXPECT_FLOAT_EQ(Timer.Progress(), 1);
}

TEST_F(SavedTimer, RefusesNegativeDurations)
{
	Timer.Start(Duration::FromHours(4));
	EXPECT_EQ(ErrorOf([&] { Timer.Restart(-Duration::FromHours(1)); }), "The value can't be negative");
	EXPECT_EQ(Timer.Duration(), Duration::FromHours(4));
	// A negative duration that comes from the state is refused too, already when the timer is
	// made.
	Saved->Duration = -Duration::FromHours(1);
	EXPECT_EQ(ErrorOf([&] { rooftop::Timer(Saved, Get<IDateTimeProvider>()); }), "The value can't be negative");
}

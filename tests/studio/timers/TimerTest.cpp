/*
 * Checks timers that count down in whole seconds, keep their end under a name while the game is
 * closed, and may repeat. Hear writes updates and triggers into one list, so a test sees their
 * order as well as their values. Pass lets time run, and Restart and SetNow jump ahead. The later
 * tests let listeners restart, destroy or fail in the middle of a trigger.
 */
#include "studio/timers/Timer.h"

#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;

namespace rooftop {

using Timer = TimerManager::Timer;

class TimerTest : public RunsFixture
{
protected:
	// Notes the seconds left, and 0 for a trigger.
	Subscription Hear(Timer& timer)
	{
		// The trigger subscription is tied to the timer, while the one for updates ends with the
		// returned object. A caller that drops the result hears triggers alone.
		timer.TimerTriggerAction.Subscribe([this] { Heard.push_back(0); }).EndWith(timer);
		return timer.TimerUpdateAction.Subscribe([this](int seconds) { Heard.push_back(seconds); });
	}

	std::vector<int> Heard;
};

TEST_F(TimerTest, CountsDownAndStops)
{
	Timer timer("ShopView");
	Subscription update = Hear(timer);
	timer.Start(Duration::FromSeconds(4.9));
	// Part seconds are cut off: 4.9 is told as 4, and 2.7 left after 2.2 seconds reads as 02.
	EXPECT_THAT(Heard, ElementsAre(4)) << "at once";
	Pass(2.2);
	EXPECT_EQ(timer.GetFormatedTime("{0}:{1:00}:{2:00}"), "0:00:02");
	Pass(5);
	EXPECT_THAT(Heard, ElementsAre(4, 3, 2, 1, 0));
	EXPECT_FALSE(timer.IsStarted());
	EXPECT_LT(timer.Seconds(), 0);
}

TEST_F(TimerTest, GoesOnWhileTheGameIsClosed)
{
	{
		Timer timer("Varu");
		// 26 hours are a day and 2 hours, hence "2". After 25 hours of absence 1 hour is left,
		// which is 3600 seconds.
		timer.Start(Duration::FromHours(26));
		EXPECT_EQ(timer.GetFormatedTime("{0}"), "2") << "days are left out";
	}
	Restart(Duration::FromHours(25));
	Timer timer("Varu");
	Subscription update = Hear(timer);
	timer.Start();
	EXPECT_THAT(Heard, ElementsAre(3600));
	timer.Stop();
	SetNow(Now + Duration::FromHours(2));
	// Stop doesn't forget the end. It has passed by now, so starting again triggers at once,
	// without an update before it.
	timer.Start();
	EXPECT_THAT(Heard, ElementsAre(3600, 0));
}

TEST_F(TimerTest, RegistersItsNextTrigger)
{
	Timer timer("Calendar", 3, true, true);
	Subscription update = Hear(timer);
	std::vector<int> next;
	// Reads the timer from inside its trigger. The next end must be set before listeners are told,
	// or this would read about 0 instead of 3.
	Subscription trigger = timer.TimerTriggerAction.Subscribe([&] { next.push_back(timer.Seconds()); });
	Pass(7);
	EXPECT_THAT(Heard, ElementsAre(2, 1, 0, 2, 1, 0, 2));
	EXPECT_THAT(next, ElementsAre(3, 3)) << "listeners see the next one already";
	EXPECT_TRUE(timer.IsStarted());
}

TEST_F(TimerTest, ListenersMayStartStopAndEndTimers)
{
	Timer again("Again");
	int starts = 0;
	Subscription restart = again.TimerTriggerAction.Subscribe([&] {
		if (++starts < 3)
			again.Start(Duration::FromSeconds(1.5));
	});
	auto shortLived = std::make_unique<Timer>("ShortLived");
	// The listener destroys the timer that is just calling it, so the timer must not be touched
	// after its trigger.
	Subscription end = shortLived->TimerTriggerAction.Subscribe([&] { shortLived.reset(); });
	again.Start(Duration::FromSeconds(1.5));
	shortLived->Start(Duration::FromSeconds(1.5));
	Pass(8);
	EXPECT_EQ(starts, 3);
	EXPECT_FALSE(again.IsStarted());
	EXPECT_FALSE(shortLived);
	EXPECT_THAT(TakeLog(), testing::IsEmpty());
}

TEST_F(TimerTest, AnErrorOfAListenerStopsNobodyElse)
{
	Timer broken("Broken");
	Timer sound("Sound");
	Subscription error = broken.TimerTriggerAction.Subscribe([] { throw Exception("No reward is left."); });
	Subscription update = Hear(sound);
	// No time at all triggers inside Start itself. The exception goes to the log and doesn't reach
	// the caller.
	broken.Start(Duration());
	EXPECT_FALSE(broken.IsStarted());
	EXPECT_THAT(TakeLog(), ElementsAre("No reward is left."));
	broken.Start(Duration::FromSeconds(1.5));
	sound.Start(Duration::FromSeconds(4.95));
	Pass(6);
	// The 3 is lost in the tick in which the broken timer triggers and leaves the list, so 2 is
	// the first number heard.
	EXPECT_THAT(Heard, ElementsAre(2, 1, 0)) << "it misses the tick in which the one before it leaves";
}

} // namespace rooftop

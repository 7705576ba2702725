/*
 * Checks how play time is measured and stored while the game loses focus, regains it or is closed.
 * The clock is set by hand, in seconds, whereas the manager counts and stores milliseconds.
 */
#include "base/Context.h"
#include "base/events/SignalBus.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/AppLife.h"
#include "engine/preferences/Preferences.h"
#include "game/analytics/sessions/GameSessionsManager.h"
#include "game/signals/MissionAnalyticSignals.h"

#include <gtest/gtest.h>

using namespace rooftop;

namespace {

struct Sessions : testing::Test
{
	Sessions()
	{
		Signals.DeclareOptional<AnalyticEventSignal>();
		GoTo(0);
	}

	static void GoTo(double seconds) { FrameLoop::Current().Time().SetRealTime(seconds); }
	static std::string Stored() { return Preferences::Current().Encrypted.GetText("TotalPlayTime"); }

	// The order matters: the manager is given the signals, and both are built after the context.
	Context Run;
	SignalBus Signals;
	GameSessionsManager Manager{Signals};
};

} // namespace

TEST_F(Sessions, CountTheTimeInFrontOfThePlayer)
{
	Preferences::Current().Encrypted.SetText("TotalPlayTime", "10000");
	Manager.Initialize();
	GoTo(90);
	EXPECT_EQ(Manager.CurrentSessionLasted(), 90'000);
	// 10,000 from earlier sessions and 90,000 from this one.
	EXPECT_EQ(Manager.TotalGameTime(), 100'000);

	AppLife::Current().SetFocused(false);
	EXPECT_EQ(Stored(), "100000");
	GoTo(200);
	// A second loss of focus must not count the time since the first.
	AppLife::Current().SetFocused(false);
	EXPECT_EQ(Manager.TotalGameTime(), 100'000) << "nobody played meanwhile";

	AppLife::Current().SetFocused(true);
	GoTo(205);
	// Focus gained again without a loss restarts the session, so the seconds from 200 to 205 are
	// dropped and only 205 to 207 are added.
	AppLife::Current().SetFocused(true);
	GoTo(207);
	EXPECT_EQ(Manager.TotalGameTime(), 102'000) << "the session began anew";
}

TEST_F(Sessions, TellThatTheGameIsClosedBeforeTheyEnd)
{
	Preferences::Current().Encrypted.SetText("TotalPlayTime", "damaged");
	Manager.Initialize();
	GoTo(3);
	std::string told;
	Subscription report = Signals.Subscribe<AnalyticEventSignal>(
		[&](const AnalyticEventSignal& signal) { told = signal.Reason + " " + Stored(); });
	// The subscriber reads the storage during the signal and still finds the old text, so the
	// total is written afterwards. The unreadable text counts as 0, which leaves 3 seconds.
	AppLife::Current().Quitting.Tell();
	EXPECT_EQ(told, "GameClosed damaged");
	EXPECT_EQ(Stored(), "3000");
}

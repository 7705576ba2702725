/*
 * Plays delivery routes made of plain delays in a running world and compares one string with all
 * that the screen was told, followed by the outcome and the time. Deliver builds the route, lets
 * it prepare, enters it and steps the world until it is over, while two subscriptions write into
 * Told. A separate test checks from which list a delivery mission pays.
 */
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "game/missions/kinds/DeliveryMissionConfig.h"
#include "game/missions/phases/CompleteTaskInTimePhase.h"
#include "game/missions/phases/DelayPhase.h"
#include "game/signals/BattleScreenSignals.h"
#include "metagame/resources/Cash.h"
#include "tests/game/missions/PhaseWorld.h"

#include <cmath>

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct DeliveryTest : PhaseWorld
{
	// Plays tasks that take so many seconds each, and tells what the screen was told until the end.
	std::string Deliver(std::initializer_list<float> tasks, std::optional<float> duration, bool disableProgressView = false)
	{
		auto route = std::make_shared<CompleteTaskInTimePhaseConfig>();
		route->Duration = duration;
		route->DisableProgressView = disableProgressView;
		for (float seconds : tasks)
			AddPhase<DelayPhaseConfig>(route->Phases).Duration = seconds;
		Begin(route);
		Pass(0.1f);
		// What was told during the preparation is dropped, so the string begins with the entry.
		Told.clear();
		Phase->Enter();
		float time = 0;
		// Steps of 0.05 are finer than the tenth that the time is rounded to. The bound of 5 ends
		// the loop even if the route never completes.
		for (; !IsOver && time < 5; time += 0.05f)
			Pass(0.05f);
		const bool isWon = Phase->State() == MissionState::CompleteWithSuccess;
		const std::string end = Format("{0} in {1}", isWon ? "won" : "lost", std::round(time * 10) / 10);
		Phase->Clear();
		return Told + end;
	}

	std::string Told;

private:
	SignalBus& _signals = Game.Engine.Services().Signals();
	Subscription _count = _signals.Subscribe<UpdateDeliveryProgressSignal>([this](const UpdateDeliveryProgressSignal& signal) {
		Told += Format("{0}/{1} ", signal.CurrentItemIndex, signal.MaxItemsCount);
	});
	Subscription _clock = _signals.Subscribe<SetActiveTimerPopupSignal>([this](const SetActiveTimerPopupSignal& signal) {
		Told += signal.State ? Format("clock {0} ", signal.Duration) : "no clock ";
	});
};

} // namespace

TEST_F(DeliveryTest, IsWonIfAllIsDoneInTime)
{
	// The tasks take 0.3 + 0.3 = 0.6 seconds and the result says 1.1: 0.5 comes on top, which is
	// also all that the empty route below needs.
	EXPECT_EQ(Deliver({0.3f, 0.3f}, {}), "0/2 1/2 2/2 won in 1.1");
	EXPECT_EQ(Deliver({0.3f, 0.3f}, 2), "clock 2 0/2 1/2 2/2 no clock won in 1.1");
	EXPECT_EQ(Deliver({0.3f, 0.3f}, {}, true), "won in 1.1");
	EXPECT_EQ(Deliver({}, {}), "0/0 won in 0.5");

	// The clock runs out at 1, before the second task is done at 2.3. With the same 0.5 on top it
	// is lost in 1.5.
	EXPECT_EQ(Deliver({0.3f, 2, 1}, 1), "clock 1 0/3 1/3 no clock lost in 1.5");
	EXPECT_EQ(Deliver({0.3f, 0.9f}, 1), "clock 1 0/2 1/2 no clock lost in 1.5") << "whoever comes too late is too late";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST(DeliveryMissionTest, PaysBetterIfItIsWon)
{
	DeliveryMissionConfig config;
	// The lists differ in length, so the sizes below tell which one was paid.
	config.SuccessDeliveryRewards.Add(Make<Cash>(100));
	config.FailedDeliveryRewards.Add(Make<Cash>(10));
	config.FailedDeliveryRewards.Add(Make<Cash>(5));
	Contents won, lost;
	config.AddReward(true, won);
	config.AddReward(false, lost);
	EXPECT_EQ(won.size(), 1u);
	EXPECT_EQ(lost.size(), 2u);
}

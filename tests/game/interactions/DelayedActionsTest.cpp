/*
 * Triggers the same moment twice and checks that a plain action runs at once both times, while a
 * delayed one runs a single time later.
 */
#include "base/Log.h"
#include "engine/Engine.h"
#include "game/interactions/moments/TriggerableActionsQueueController.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::ElementsAre;

namespace {

// The actions are registered by class, so the test has no instance to ask and they write here
// instead.
std::vector<std::string> done;

struct Thanks final : ITriggerableAction
{
	Flow<> Trigger() override
	{
		done.push_back("thanks");
		co_return;
	}
};

struct Reminder final : IDelayedTriggerableAction
{
	int Priority() const override { return 10; }
	float Delay() const override { return 2; }
	Flow<> Trigger() override
	{
		done.push_back("reminder");
		co_return;
	}
};

} // namespace

TEST(DelayedActions, ComeLaterAndOncePerClass)
{
	done.clear();
	Engine engine;
	const std::vector<LogLine>& lines = Log::Current().KeepLines();
	TriggerableActionsQueueController controller(engine.Services());
	ITriggerableActionsQueueController& queue = controller;
	queue.RegisterAction<Reminder>(TriggerableActionTriggerType::ScreenChange);
	queue.RegisterAction<Thanks>(TriggerableActionTriggerType::ScreenChange);
	Flows flows;
	// The second visit comes while the first reminder still waits. It cancels that one, which
	// leaves the log line, and starts the delay again.
	for (int visit = 0; visit < 2; ++visit)
	{
		const Task<> moment = flows.Start(queue.TriggerAsync(TriggerableActionTriggerType::ScreenChange));
		EXPECT_FALSE(moment.IsPending()) << "nobody waits for the reminder";
		engine.Frames(60);
	}
	EXPECT_THAT(done, ElementsAre("thanks", "thanks"));
	ASSERT_EQ(lines.size(), 1u);
	EXPECT_EQ(lines[0].Message, "Delayed Action canceled. Name: Reminder");
	engine.Frames(120);
	EXPECT_THAT(done, ElementsAre("thanks", "thanks", "reminder"));
}

/*
 * Drives the state machine through small states that write their calls to a shared list, so that a
 * test can read the order of events from it. A factory over the engine's services makes the
 * states, and delayed entries come due only while the test runs the engine's frames.
 */
#include "app/boot/GameStateMachine.h"
#include "engine/Engine.h"
#include "studio/config/IConfigProviderService.h"
#include "studio/routines/CoroutineRunnerRoot.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

std::vector<std::string> Walked;

struct Roof final : IState
{
	void Enter() override { Walked.push_back("on the roof"); }
	void Exit() override { Walked.push_back("down"); }
};

struct Street final : IPayloadState<std::string>
{
	void Enter(std::string name) override { Walked.push_back("in " + name); }
	void Exit() override {}
};

// Leaves for the roof at once.
struct Stairs final : IState
{
	explicit Stairs(GameStateMachine& states) : States(states) {}
	void Enter() override
	{
		// Roof is entered inside this call, after this state's own Exit, so the line below is
		// written last.
		States.Enter<Roof>();
		Walked.push_back("off the stairs");
	}
	void Exit() override { Walked.push_back("up"); }

	GameStateMachine& States;
};

struct NoConfigs final : IConfigProviderService
{
	const void* Find(const Description&) const override { return nullptr; }
};

struct GameStateMachineTest : testing::Test
{
	GameStateMachineTest()
	{
		// The list outlives the fixture, so lines left by an earlier test would spoil the exact
		// comparisons.
		Walked.clear();
		Engine.Services().BindInstance(States);
	}

	rooftop::Engine Engine;
	GameStatesFactory Factory{Engine.Services()};
	NoConfigs Configs;
	GameStateMachine States{Factory, CoroutineRunnerRoot::Instance(), Configs};
};

} // namespace

TEST_F(GameStateMachineTest, ExitsAStateBeforeItMakesTheNext)
{
	EXPECT_EQ(States.ActiveState(), nullptr);
	States.Enter<Stairs>();
	EXPECT_THAT(Walked, ElementsAre("up", "on the roof", "off the stairs"));
	IExitableState* roof = States.ActiveState();
	States.Enter<Roof>();
	EXPECT_NE(States.ActiveState(), roof);
}

TEST_F(GameStateMachineTest, EntersLater)
{
	States.Enter<Roof>(0.3f);
	States.Enter<Street, std::string>("Canal Street", 0.5f);
	EXPECT_EQ(States.ActiveState(), nullptr);
	// After 0.4 seconds only the entry due at 0.3 has come; three more frames reach 0.7 and pass
	// 0.5.
	Engine.Frames(4, 0.1f);
	EXPECT_THAT(Walked, ElementsAre("on the roof"));
	Engine.Frames(3, 0.1f);
	EXPECT_THAT(Walked, ElementsAre("on the roof", "down", "in Canal Street"));
}

/*
 * Checks the order in which a state machine leaves, enters, announces and updates its states. The
 * states and the listener append to one shared text, and the tests compare that text after each
 * step. Transitions are kept by the class of a state, not by the object, which is why two of the
 * three states here share a class.
 */
#include "studio/StateMachine.h"

#include "base/records/Describe.h"

using namespace rooftop;

namespace {

// Shared by all states and the listener; Happened clears it before acting, so text left by direct
// calls to the machine does no harm.
std::string happened;

struct LoggedState : IBaseState
{
	explicit LoggedState(std::string name = "") : Name(std::move(name)) {}

	void Enter() override
	{
		happened += Name + " in, ";
		// Machine must be set whenever SetInEnter is, since it is used unchecked.
		if (SetInEnter)
			Machine->SetState(*SetInEnter);
	}
	void Exit() override { happened += Name + " out, "; }
	void OnUpdate() override { happened += Name + " update, "; }
	void OnLightUpdate() override { happened += Name + " light, "; }
	void OnFixedUpdate() override { happened += Name + " fixed, "; }

	std::string Name;
	StateMachine* Machine = nullptr;
	IBaseState* SetInEnter = nullptr;
};

struct IdleCarState : LoggedState { using LoggedState::LoggedState; DESCRIBED(IdleCarState) };
struct MoveCarState : LoggedState { using LoggedState::LoggedState; DESCRIBED(MoveCarState) };

struct StateMachineTest : testing::Test
{
	StateMachine Machine;
	IdleCarState Idle{"idle"};
	MoveCarState Move{"move"};
	// Of the same class as Move, so what is added for one holds for the other.
	MoveCarState Flee{"flee"};
	// Declared after Machine, so it is destroyed before it. The cast holds because the tests give
	// the machine nothing but LoggedStates.
	Subscription Heard = Machine.OnEnterState.Subscribe(
		[](IBaseState& state) { happened += "heard " + static_cast<LoggedState&>(state).Name + ", "; });

	std::string Happened(auto act)
	{
		happened.clear();
		act();
		return happened;
	}
	std::string Update()
	{
		return Happened([&] { Machine.OnUpdate(); });
	}
};

bool Yes() { return true; }
bool No() { return false; }

TEST_F(StateMachineTest, SwitchesOnceAndUpdatesTheNewState)
{
	// The first transition whose condition holds wins: this one is refused, Flee is taken, and the
	// third isn't reached.
	Machine.AddTransition(Idle, {Move, No});
	Machine.AddTransition(Idle, {Flee, Yes});
	Machine.AddTransition(Idle, {Move, Yes});
	Machine.AddTransition(Flee, {Idle, Yes}); // leaves all states of the class
	EXPECT_EQ(Update(), "");
	EXPECT_EQ(Machine.ToString(), "active state not found");

	EXPECT_EQ(Happened([&] { Machine.SetState(Idle); }), "idle in, heard idle, ");
	// One update makes at most one switch: Flee could go on to Idle at once, but is updated first.
	EXPECT_EQ(Update(), "idle out, flee in, heard flee, flee update, ");
	EXPECT_EQ(Machine.ToString(), "MoveCarState");
	EXPECT_EQ(Happened([&] { Machine.OnLightUpdate(); Machine.OnFixedUpdate(); }), "flee light, flee fixed, ");
	EXPECT_EQ(Happened([&] { Machine.SetState(Move); }), "flee out, move in, heard move, ");
	// Setting the active state again neither leaves nor enters it.
	EXPECT_EQ(Happened([&] { Machine.SetState(Move); }), "");
	EXPECT_EQ(Update(), "move out, idle in, heard idle, idle update, ");
}

TEST_F(StateMachineTest, AnyTransitionsHideTheStatesOwn)
{
	bool isHit = false;
	Machine.AddTransition(Idle, {Flee, Yes});
	Machine.AddAnyTransition({Idle, [&] { return !isHit; }});
	EXPECT_EQ(Update(), "idle in, heard idle, idle update, ");
	// The condition still holds but its target is already active, so nothing is switched. Idle's
	// own transition to Flee isn't tried either, although it says yes.
	EXPECT_EQ(Update(), "idle update, ");
	isHit = true;
	EXPECT_EQ(Update(), "idle out, flee in, heard flee, flee update, ");
}

TEST_F(StateMachineTest, AClassesFirstTransitionWaitsForTheNextEntry)
{
	// Idle is entered while its class has no transitions, and the one added next isn't noticed
	// until Idle is entered again.
	Machine.SetState(Idle);
	Machine.AddTransition(Idle, {Move, Yes});
	EXPECT_EQ(Update(), "idle update, ");
	Machine.SetState(Flee);
	Machine.SetState(Idle);
	EXPECT_EQ(Update(), "idle out, move in, heard move, move update, ");
}

TEST_F(StateMachineTest, EnterMaySetAnotherState)
{
	Idle.Machine = &Machine;
	Idle.SetInEnter = &Move;
	// The inner SetState runs to its end inside Idle's Enter. The outer one then announces the
	// state that is active by now, so Move is heard twice and Idle not at all.
	EXPECT_EQ(Happened([&] { Machine.SetState(Idle); }), "idle in, idle out, move in, heard move, heard move, ");
}

} // namespace

DESCRIBE(IdleCarState)
DESCRIBE(MoveCarState)

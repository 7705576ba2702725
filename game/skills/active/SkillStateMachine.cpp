#include "game/skills/active/SkillStateMachine.h"

namespace rooftop {

void SkillStateMachine::Exit()
{
	if (const auto ended = std::exchange(_activeState, nullptr))
		ended->Exit();
}

void SkillStateMachine::Interrupt()
{
	if (const auto interrupted = std::exchange(_activeState, nullptr))
		interrupted->Interrupt();
}

// Keeps the step alive while it plays, even if others have followed it.
Flow<> SkillStateMachine::PlayToEnd(std::shared_ptr<BaseSkillState> state) { co_await state->Play(); }

} // namespace rooftop

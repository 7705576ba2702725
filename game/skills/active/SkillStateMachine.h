#pragma once

#include "engine/flow/Flow.h"

#include <memory>

namespace rooftop {

class IUnit;

// One step of a skill: an animation that plays, a dash, a turn. It is made for one use, by its constructor with all that it
// needs to know, and plays as long as the skill waits for it.
class BaseSkillState : public std::enable_shared_from_this<BaseSkillState>
{
public:
	explicit BaseSkillState(IUnit& unit) : _unit(unit) {}
	BaseSkillState(const BaseSkillState&) = delete;
	virtual ~BaseSkillState() = default;

	virtual Flow<> Play() = 0;

	// Its turn is over: another step takes its place, or the skill has ended. It may not have played to its end by then.
	virtual void Exit() {}

	// Called instead of `Exit` if the skill was interrupted.
	virtual void Interrupt() { Exit(); }

protected:
	IUnit& Unit() const { return _unit; }

private:
	IUnit& _unit;
};

// The steps of a skill, one at a time.
class SkillStateMachine
{
public:
	explicit SkillStateMachine(IUnit& unit) : _unit(unit) {}

	// Ends the previous step and makes the next one from these arguments. The caller then plays it.
	template<class State, class... Arguments>
	std::shared_ptr<State> Enter(Arguments&&... arguments)
	{
		Exit();
		auto state = std::make_shared<State>(_unit, std::forward<Arguments>(arguments)...);
		_activeState = state;
		return state;
	}

	// Makes the next step and plays it to its end.
	template<class State, class... Arguments>
	Flow<> Play(Arguments&&... arguments)
	{
		return PlayToEnd(Enter<State>(std::forward<Arguments>(arguments)...));
	}

	void Exit();
	void Interrupt();

private:
	static Flow<> PlayToEnd(std::shared_ptr<BaseSkillState> state);

	IUnit& _unit;
	std::shared_ptr<BaseSkillState> _activeState;
};

} // namespace rooftop

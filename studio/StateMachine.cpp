/*
 * Keeps one active state and moves it along transitions that are grouped by the class of the state
 * they leave. OnUpdate asks FindTarget for a state to go to and passes it to SetState, which can
 * also be called directly. The other two updates only reach the active state.
 */
#include "studio/StateMachine.h"

#include "base/records/Describe.h"

namespace rooftop {

std::size_t StateMachine::PlaceOf(const IBaseState& state) const
{
	for (std::size_t i = 0; i < _transitions.size(); ++i)
		if (_transitions[i].Class == &typeid(state))
			return i;
	return None;
}

void StateMachine::AddTransition(const IBaseState& from, Transition transition)
{
	std::size_t place = PlaceOf(from);
	if (place == None)
	{
		place = _transitions.size();
		_transitions.push_back({&typeid(from), {}});
	}
	_transitions[place].Leaving.push_back(std::move(transition));
}

void StateMachine::AddAnyTransition(Transition transition)
{
	_anyTransitions.push_back(std::move(transition));
}

IBaseState* StateMachine::FindTarget(const Transitions& transitions)
{
	for (const Transition& transition : transitions)
		if (transition.IsActive())
			return &transition.To;
	return nullptr;
}

void StateMachine::OnUpdate()
{
	IBaseState* target = FindTarget(_anyTransitions);
	// Before the first state is set, and for a class without transitions of its own, the index is
	// None and must not be used.
	if (!target && _activeClass != None)
		target = FindTarget(_transitions[_activeClass].Leaving);
	if (target)
		SetState(*target);
	if (_activeState)
		_activeState->OnUpdate();
}

void StateMachine::OnLightUpdate()
{
	if (_activeState)
		_activeState->OnLightUpdate();
}

void StateMachine::OnFixedUpdate()
{
	if (_activeState)
		_activeState->OnFixedUpdate();
}

void StateMachine::SetState(IBaseState& state)
{
	if (&state == _activeState)
		return;
	if (_activeState)
		_activeState->Exit();
	// Both fields change before Enter runs, so that a state which calls SetState from its Enter is
	// itself left properly. The index stays valid later on because _transitions only grows at its
	// end.
	_activeClass = PlaceOf(state);
	_activeState = &state;
	state.Enter();
	OnEnterState.Raise(*_activeState); // `Enter` may have set another one
}

std::string StateMachine::ToString() const
{
	return _activeState ? std::string(KindName(*_activeState)) : "active state not found";
}

} // namespace rooftop

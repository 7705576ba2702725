#pragma once

namespace rooftop {

class IBaseState;
struct Transition;

// Derive from it virtually: then an interface may add to it, and its class still inherit StateMachine.
class IStateMachine
{
public:
	virtual ~IStateMachine() = default;

	virtual void AddTransition(const IBaseState& from, Transition transition) = 0;
	virtual void AddAnyTransition(Transition transition) = 0;
	virtual void OnUpdate() = 0;
	virtual void OnLightUpdate() = 0;
	virtual void OnFixedUpdate() = 0;
	virtual void SetState(IBaseState& state) = 0;
};

} // namespace rooftop

#pragma once

#include "base/events/Event.h"
#include "studio/IBaseState.h"
#include "studio/IStateMachine.h"

#include <functional>
#include <string>
#include <typeinfo>
#include <vector>

namespace rooftop {

struct Transition
{
	IBaseState& To;
	std::function<bool()> IsActive;
};

// Runs one state at a time. Only the full update looks at transitions: those that hold for any state first,
// then those of the active state's class, each in the order in which they were added. The first whose
// condition holds wins, even where it leads to the state that is already active. States belong to whoever
// drives the machine and live as long.
class StateMachine : public virtual IStateMachine
{
public:
	// Tells the state that was just entered.
	Event<IBaseState&> OnEnterState;

	// The transition leaves every state of the same class as `from`.
	void AddTransition(const IBaseState& from, Transition transition) final;
	void AddAnyTransition(Transition transition) final;

	// Switches at most once, then updates the state that is active by then.
	void OnUpdate() final;

	// These never switch to another state.
	void OnLightUpdate() final;
	void OnFixedUpdate() final;

	// Does nothing if the state is active already.
	void SetState(IBaseState& state) final;

	// Null until the first state is set.
	IBaseState* ActiveState() const { return _activeState; }

	// The class name of the active state.
	std::string ToString() const;

protected:
	// A line in the table of a machine that answers by itself: `From(_calm, _panic, &Crowd::CanPanic)`.
	template<class Machine>
	void From(const IBaseState& from, IBaseState& to, bool (Machine::*when)() const)
	{
		AddTransition(from, {to, std::bind_front(when, static_cast<Machine*>(this))});
	}
	template<class Machine>
	void FromAnyState(IBaseState& to, bool (Machine::*when)() const)
	{
		AddAnyTransition({to, std::bind_front(when, static_cast<Machine*>(this))});
	}

private:
	using Transitions = std::vector<Transition>;

	struct ClassTransitions
	{
		const std::type_info* Class;
		Transitions Leaving;
	};

	static constexpr std::size_t None = -1;

	std::size_t PlaceOf(const IBaseState& state) const;
	static IBaseState* FindTarget(const Transitions& transitions);

	IBaseState* _activeState = nullptr;
	std::size_t _activeClass = None; // in _transitions, as found when the state was entered
	Transitions _anyTransitions;
	std::vector<ClassTransitions> _transitions;
};

} // namespace rooftop

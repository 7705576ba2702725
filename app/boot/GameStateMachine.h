#pragma once

#include "app/boot/GameStatesFactory.h"
#include "app/boot/IExitableState.h"
#include "engine/flow/Waits.h"
#include "studio/routines/ICoroutineRunner.h"

namespace rooftop {

class IConfigProviderService;

// The start of the game, state by state: each enters its successor itself. It knows no way back, and what fails
// in a state reaches whoever entered it.
class GameStateMachine
{
public:
	GameStateMachine(GameStatesFactory& factory, ICoroutineRunner& coroutineRunner,
		const IConfigProviderService& configProviderService)
		: _factory(factory), _coroutineRunner(coroutineRunner), _configs(configProviderService) {}

	// The state entered last, null before the first.
	IExitableState* ActiveState() const { return _activeState.get(); }

	ICoroutineRunner& CoroutineRunner() const { return _coroutineRunner; }
	const IConfigProviderService& Configs() const { return _configs; }

	// The active state is exited before the next one is made.
	template<std::derived_from<IState> TState>
	void Enter()
	{
		ChangeState<TState>().Enter();
	}

	template<class TState, class TPayload>
		requires std::derived_from<TState, IPayloadState<TPayload>>
	void Enter(TPayload payload)
	{
		ChangeState<TState>().Enter(std::move(payload));
	}

	// These enter the state after so many seconds of game time.
	template<std::derived_from<IState> TState>
	void Enter(float delay)
	{
		_coroutineRunner.StartCoroutine(WaitAndEnter<TState>(delay));
	}

	template<class TState, class TPayload>
		requires std::derived_from<TState, IPayloadState<TPayload>>
	void Enter(TPayload payload, float delay)
	{
		_coroutineRunner.StartCoroutine(WaitAndEnter<TState, TPayload>(delay, std::move(payload)));
	}

private:
	template<class TState, class... TPayload>
	Flow<> WaitAndEnter(float delay, TPayload... payload)
	{
		co_await Seconds(delay);
		ChangeState<TState>().Enter(std::move(payload)...);
	}

	template<class TState>
	TState& ChangeState()
	{
		ExitActiveState();
		std::shared_ptr<TState> state = _factory.GetState<TState>();
		Activate(state);
		return *state;
	}

	void ExitActiveState();

	// The former state may be the one that is running right now, so it stays until the end of the frame.
	void Activate(std::shared_ptr<IExitableState> state);

	GameStatesFactory& _factory;
	ICoroutineRunner& _coroutineRunner;
	const IConfigProviderService& _configs;
	std::shared_ptr<IExitableState> _activeState;
};

} // namespace rooftop

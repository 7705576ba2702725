/*
 * Copies authored actions, gives each copy its services and, if there is one, its unit, then plays
 * the copies in order. `Play` makes one pass and notes how far it came, so that what it didn't
 * finish is given back an update later; `Loop` repeats passes without giving anything back.
 */
#include "game/interactions/InteractionActions.h"

#include "base/Context.h"
#include "base/container/Container.h"
#include "base/records/Copy.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/core/TryTo.h"

namespace rooftop {

InteractionActions::InteractionActions(const List<Owned<IInteractionAction>>& authored, Container& services,
	Ref<IUnit> unit)
{
	for (const Owned<IInteractionAction>& action : authored)
	{
		_actions.push_back(CopyOf(*action).Release());
		_services.Add(services.Inject(*_actions.back()));
		if (unit)
			_actions.back()->InitializeUnit(unit);
	}
}

namespace {

struct LastPlayedList
{
	int Number = 0;
};

// Takes the actions by value, since the list that played them may be gone after the wait.
Flow<> GiveBack(std::vector<std::shared_ptr<IInteractionAction>> actions, int list)
{
	co_await NextUpdate(); // there is none when the game closes
	// A list begun during the wait has raised the number and now holds the player, so nothing is
	// given back.
	if (Context::Current().Get<LastPlayedList>().Number == list)
		for (const std::shared_ptr<IInteractionAction>& action : actions)
			TryTo("end a talk", [&] { action->GiveBack(); });
}

} // namespace

// The actions that a list hasn't come to. Whoever plays it may stop or go at any of its waits.
class InteractionActions::Rest
{
public:
	explicit Rest(const Actions& actions) : _actions(actions) {}
	Rest(const Rest&) = delete;
	~Rest()
	{
		// `Next` stays on an action that was broken off. If the second of three is cancelled,
		// `Next` is 1 and the second and third are given back; after a full pass it is 3 and none
		// are.
		if (Next < _actions.size())
			Forget(GiveBack({_actions.begin() + static_cast<std::ptrdiff_t>(Next), _actions.end()}, _list));
	}

	std::size_t Next = 0;

private:
	const Actions& _actions;
	const int _list = ++Context::Current().Get<LastPlayedList>().Number;
};

Flow<> InteractionActions::Play(CancellationToken cancellation) const { return PlayOnce(_actions, cancellation); }

Flow<> InteractionActions::PlayOnce(Actions actions, CancellationToken cancellation)
{
	Rest rest(actions);
	co_await Run(actions, rest.Next, cancellation);
}

Flow<> InteractionActions::Run(Actions& actions, std::size_t& next, CancellationToken cancellation)
{
	try
	{
		for (; next < actions.size(); ++next)
			co_await actions[next]->Invoke(cancellation);
	}
	catch (const CancelledException&)
	{
	}
}

Flow<> InteractionActions::Loop(CancellationToken cancellation) const
{
	const Clock& clock = FrameLoop::Current().Time();
	Actions actions = _actions; // its owner may go
	while (!cancellation.IsCancelled() && !actions.empty())
	{
		const std::int64_t frame = clock.FrameCount();
		std::size_t next = 0;
		co_await Run(actions, next, cancellation);
		// A pass that took no time would otherwise repeat for ever within one frame.
		if (clock.FrameCount() == frame)
			co_await NextUpdate();
	}
}

} // namespace rooftop

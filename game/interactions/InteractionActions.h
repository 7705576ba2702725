#pragma once

#include "base/container/Belongings.h"
#include "game/interactions/IInteractionAction.h"

namespace rooftop {

// An authored list of actions that somebody plays:
//
//     _idle = InteractionActions(configuration.IdleActions, services, unit);
//     _flows.Start(_idle.Loop(_cancellation.Token()));
//
// It plays its own copies, since actions remember things. Cancelling ends the actions that listen, and quietly the
// list with them; an error of an action ends it with that error. Lists of one owner may play at the same time.
// However `Play` ends, the player gets back what the actions took from him, unless another list has begun by then.
class InteractionActions
{
public:
	InteractionActions() = default;
	InteractionActions(const List<Owned<IInteractionAction>>& authored, Container& services, Ref<IUnit> unit = {});

	Flow<> Play(CancellationToken cancellation) const;

	// Over and over, at most once a frame.
	Flow<> Loop(CancellationToken cancellation) const;

private:
	using Actions = std::vector<std::shared_ptr<IInteractionAction>>;

	class Rest;

	static Flow<> PlayOnce(Actions actions, CancellationToken cancellation);
	static Flow<> Run(Actions& actions, std::size_t& next, CancellationToken cancellation);

	Belongings _services;
	Actions _actions;
};

} // namespace rooftop

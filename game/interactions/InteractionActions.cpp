#include "game/interactions/InteractionActions.h"

#include "base/container/Container.h"
#include "base/records/Copy.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

InteractionActions::InteractionActions(const List<Owned<IInteractionAction>>& authored, Container& services,
	Ref<IUnit> unit)
{
	for (const Owned<IInteractionAction>& action : authored)
	{
		_actions.push_back(CopyOf(*action).Release());
		_services.Add(services.Inject(*_actions.back()));
		_actions.back()->InitializeUnit(unit);
	}
}

Flow<> InteractionActions::Play(CancellationToken cancellation) const { return Run(_actions, cancellation); }

Flow<> InteractionActions::Run(Actions actions, CancellationToken cancellation)
{
	try
	{
		for (const std::shared_ptr<IInteractionAction>& action : actions)
			co_await action->Invoke(cancellation);
	}
	catch (const CancelledException&)
	{
	}
}

Flow<> InteractionActions::Loop(CancellationToken cancellation) const
{
	const Clock& clock = FrameLoop::Current().Time();
	while (!cancellation.IsCancelled() && !_actions.empty())
	{
		const std::int64_t frame = clock.FrameCount();
		co_await Run(_actions, cancellation);
		if (clock.FrameCount() == frame)
			co_await NextUpdate();
	}
}

} // namespace rooftop

/*
 * Runs one quick time event as a mission phase. Entering creates the event from the config, ties
 * its signals to the phase and starts it; the event's outcome becomes that of the phase, and
 * leaving stops the event.
 */
#include "game/missions/phases/QuickTimeEventPhase.h"

#include "base/container/Container.h"
#include "game/interactions/IQuickTimeEvent.h"
#include "game/interactions/QuickTimeEventConfiguration.h"
#include "game/missions/phases/AbstractPhase.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitMotion.h"

namespace rooftop {

namespace {

class QuickTimeEventPhase final : public AbstractPhase
{
public:
	QuickTimeEventPhase(const QuickTimeEventPhaseConfig& config, IQuickTimeEventFactory& events, const IPlayerProvider& players)
		: AbstractPhase(config), _config(config), _events(events), _players(players) {}

private:
	void OnEnter() override
	{
		if (const IUnit* player = _players.Player())
			BringToLife(*player);
		_event = _events.Create(_config.Event);
		// The three subscriptions come before Start, so that an event which reports while it
		// starts is still heard.
		WhileEntered(_event->OnComplete.Subscribe([this] { CompletePhase(true); }));
		WhileEntered(_event->OnFailed.Subscribe([this] { CompletePhase(false); }));
		WhileEntered(_event->Progress().Subscribe([this](float progress) { SetProgress(progress); }));
		_event->Start();
	}

	void OnExit() override
	{
		// There is no event until OnEnter has created one, so an exit before that has nothing to
		// stop.
		if (_event)
			_event->Stop();
	}

	const QuickTimeEventPhaseConfig& _config;
	IQuickTimeEventFactory& _events;
	const IPlayerProvider& _players;
	std::unique_ptr<IQuickTimeEvent> _event; // also when it is over, since its buttons fade out
};

} // namespace

DESCRIBE_DERIVED(QuickTimeEventPhaseConfig, IPhaseConfig, Event)

std::shared_ptr<IPhase> QuickTimeEventPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<QuickTimeEventPhase>(*this);
}

} // namespace rooftop

/*
 * Declares the link between the game's signals and the encounter service. The service is used
 * through two interfaces: `_encounters` takes commands and `_current` is only read. All
 * collaborators are held by reference, so they must outlive the controller.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <vector>

namespace rooftop {

class IClosestMissionInfoProvider;
class IEnemyGroupService;
class IEncounterMissionInfoProvider;
class IEncounterMissionService;
class IMissionActionsChain;
class IMissionInfo;
class IPlayerProvider;
class SignalBus;

// Tells the encounters what happens in the rest of the game: they begin with the first mission, and give way to other fights.
class EncounterMissionController final : public IInitialize, public ITick
{
public:
	EncounterMissionController(SignalBus& signals, IEncounterMissionService& encounters,
		const IEncounterMissionInfoProvider& current, const IPlayerProvider& players, IMissionActionsChain& actions,
		const IClosestMissionInfoProvider& closest, const IEnemyGroupService& enemies)
		: _signals(signals), _encounters(encounters), _current(current), _players(players), _actions(actions),
		  _closest(closest), _enemies(enemies) {}

	void Initialize() override;
	void Tick() override;

private:
	// Started by the listener for completed encounters and run in `_flows`.
	Flow<> Complete(std::shared_ptr<const IMissionInfo> mission);

	SignalBus& _signals;
	IEncounterMissionService& _encounters;
	const IEncounterMissionInfoProvider& _current;
	const IPlayerProvider& _players;
	IMissionActionsChain& _actions;
	const IClosestMissionInfoProvider& _closest;
	const IEnemyGroupService& _enemies;
	// The callbacks capture `this`, so the controller must stay where it is while they are
	// subscribed.
	std::vector<Subscription> _listeners;
	// Declared last and therefore destroyed first, before the listeners and references that its
	// flows use.
	Flows _flows;
};

} // namespace rooftop

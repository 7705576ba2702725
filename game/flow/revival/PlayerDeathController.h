/*
 * Declares the controller that turns a death into a continued or restarted level. It shares the
 * revival request with others through a reference, and keeps its own waiting decision in a set of
 * flows that is stopped on a restart.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class ICurrentMissionLoopProvider;
class IHeroesSquadService;
class IPlayerProvider;
class IReviveCharacterRequest;
class IUnit;
class SignalBus;

// The hero is dead: another one takes over, or the player decides how it goes on.
class PlayerDeathController final : public IInitialize
{
public:
	PlayerDeathController(SignalBus& signals, const IPlayerProvider& players, IHeroesSquadService& squad,
		IReviveCharacterRequest& request, const ICurrentMissionLoopProvider& missions)
		: _signals(signals), _players(players), _squad(squad), _request(request), _missions(missions) {}

	void Initialize() override;

private:
	// Checked during the wait and once more after it, since the wait ends by time or by this.
	bool IsStillDead(const Ref<IUnit>& unit) const;
	Flow<> Decide(Ref<IUnit> dead);
	void SelectAlive();
	void ContinueLevel();
	void RestartLevel();

	SignalBus& _signals;
	const IPlayerProvider& _players;
	IHeroesSquadService& _squad;
	IReviveCharacterRequest& _request;
	const ICurrentMissionLoopProvider& _missions;
	std::array<Subscription, 2> _subscriptions;
	// Holds at most one decision, as the old one is stopped before the next starts.
	Flows _flows;
};

} // namespace rooftop

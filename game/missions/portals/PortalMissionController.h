#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class IGameFeaturesConfiguration;
class IMissionActionsChain;
class IPlayerProvider;
class PortalMissionService;
class SignalBus;

// Says when portals open and close, and shows what those that were won have paid.
class PortalMissionController final : public INeedInitialize
{
public:
	PortalMissionController(SignalBus& signals, const IGameFeaturesConfiguration& features, PortalMissionService& portals,
		const IPlayerProvider& players, IMissionActionsChain& actions)
		: _signals(signals), _features(features), _portals(portals), _players(players), _actions(actions) {}

	void Initialize() override;

private:
	Flow<> Complete(int cash);

	SignalBus& _signals;
	const IGameFeaturesConfiguration& _features;
	PortalMissionService& _portals;
	const IPlayerProvider& _players;
	IMissionActionsChain& _actions;
	std::vector<Subscription> _listeners;
	Flows _flows;
};

} // namespace rooftop

#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class IContentService;
class IEnemyGroupService;
class IGameFeaturesConfiguration;
class IMissionActionsChain;
class ISpawnPointsProvider;
class PortalMissionService;
class SignalBus;
struct PortalMissionCompletedSignal;

// Says when portals open and close, and gives the reward of those that were won.
class PortalMissionController final : public INeedInitialize
{
public:
	PortalMissionController(SignalBus& signals, const IGameFeaturesConfiguration& features, PortalMissionService& portals,
		const IEnemyGroupService& enemies, const ISpawnPointsProvider& points, IContentService& contents,
		IMissionActionsChain& actions)
		: _signals(signals), _features(features), _portals(portals), _enemies(enemies), _points(points), _contents(contents),
		  _actions(actions) {}

	void Initialize() override;

private:
	Flow<> Reward(PortalMissionCompletedSignal portal);

	SignalBus& _signals;
	const IGameFeaturesConfiguration& _features;
	PortalMissionService& _portals;
	const IEnemyGroupService& _enemies;
	const ISpawnPointsProvider& _points;
	IContentService& _contents;
	IMissionActionsChain& _actions;
	std::vector<Subscription> _listeners;
	Flows _flows;
};

} // namespace rooftop

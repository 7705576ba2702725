#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class DazuCampMissionService;
class IMissionActionsChain;
class IMissionInfo;
class IPlayerProvider;
class ISpawnPointsProvider;
class ISuitcaseAnalyticService;
class SignalBus;

// Says when camps come and are lost. A fallen one leaves suitcases and cash.
class DazuCampMissionController final : public INeedInitialize
{
public:
	DazuCampMissionController(SignalBus& signals, DazuCampMissionService& camps, const IPlayerProvider& players,
		const ISpawnPointsProvider& points, ISuitcaseAnalyticService& suitcases, IMissionActionsChain& actions)
		: _signals(signals), _camps(camps), _players(players), _points(points), _suitcases(suitcases),
		  _actions(actions) {}

	void Initialize() override;

private:
	Flow<> Complete();
	Flow<> DropReward(std::shared_ptr<const IMissionInfo> camp);

	SignalBus& _signals;
	DazuCampMissionService& _camps;
	const IPlayerProvider& _players;
	const ISpawnPointsProvider& _points;
	ISuitcaseAnalyticService& _suitcases;
	IMissionActionsChain& _actions;
	std::vector<Subscription> _listeners;
	Flows _flows;
};

} // namespace rooftop

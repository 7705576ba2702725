/*
 * Declares the link between the signals and the camps. Initialize has to run before the first
 * signal that matters, and once only, since a second call would subscribe everything again and
 * drop the loot twice.
 */
#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class DazuCampMissionService;
class IDazuCampMissionConfiguration;
class IMissionActionsChain;
class IMissionInfo;
class ISpawnPointsProvider;
class ISuitcaseAnalyticService;
class SignalBus;

// Says when camps come and are lost. A fallen one leaves suitcases and cash.
class DazuCampMissionController final : public INeedInitialize
{
public:
	DazuCampMissionController(SignalBus& signals, DazuCampMissionService& camps,
		const IDazuCampMissionConfiguration& configuration, const ISpawnPointsProvider& points,
		ISuitcaseAnalyticService& suitcases, IMissionActionsChain& actions)
		: _signals(signals), _camps(camps), _configuration(configuration), _points(points), _suitcases(suitcases),
		  _actions(actions) {}

	void Initialize() override;

private:
	Flow<> Complete();
	// Takes the info by value, so that it lives through the frames in which the loot drops.
	Flow<> DropReward(std::shared_ptr<const IMissionInfo> camp);

	SignalBus& _signals;
	DazuCampMissionService& _camps;
	const IDazuCampMissionConfiguration& _configuration;
	const ISpawnPointsProvider& _points;
	ISuitcaseAnalyticService& _suitcases;
	IMissionActionsChain& _actions;
	// Their callbacks capture this, so they must not outlive the controller.
	std::vector<Subscription> _listeners;
	Flows _flows;
};

} // namespace rooftop

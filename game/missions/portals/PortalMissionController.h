/*
 * Connects the portal service with the game's signals and pays out completed portals. The
 * collaborators are held by reference and must outlive the controller, while the subscriptions and
 * the payouts under way belong to it.
 */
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
class IMissionInfo;
class ISpawnPointsProvider;
class PortalMissionService;
class SignalBus;
struct PortalMissionCompletedSignal;
struct Vector3;

// Says when portals open and close. One that was won leaves its cash in the street; everything else it gives at once.
class PortalMissionController final : public INeedInitialize
{
public:
	PortalMissionController(SignalBus& signals, const IGameFeaturesConfiguration& features, PortalMissionService& portals,
		const IEnemyGroupService& enemies, const ISpawnPointsProvider& points, IContentService& contents,
		IMissionActionsChain& actions)
		: _signals(signals), _features(features), _portals(portals), _enemies(enemies), _points(points), _contents(contents),
		  _actions(actions) {}

	// Meant to be called once: a second call would add the listeners again, and a completed portal
	// would pay twice.
	void Initialize() override;

private:
	Flow<> Complete(PortalMissionCompletedSignal portal);
	// Gives the mission's start point if no enemy is left in the group.
	Vector3 PlaceOfFight(const IMissionInfo& portal) const;
	static void DropCash(int cash, const Vector3& place);

	SignalBus& _signals;
	const IGameFeaturesConfiguration& _features;
	PortalMissionService& _portals;
	const IEnemyGroupService& _enemies;
	const ISpawnPointsProvider& _points;
	IContentService& _contents;
	IMissionActionsChain& _actions;
	// The handlers capture this controller, so they mustn't be called after it is gone.
	std::vector<Subscription> _listeners;
	// Payouts that still wait. As the last member it is destroyed first, before the other members
	// that its flows use.
	Flows _flows;
};

} // namespace rooftop

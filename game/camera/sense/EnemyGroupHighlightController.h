/*
 * Declares a controller that does nothing until `Initialize` subscribes it to the indicator
 * signals; from then on it acts only when one of them is told.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/enemies/EnemyGroupId.h"

#include <vector>

namespace rooftop {

class IClosestMissionInfoProvider;
class IEnemyGroupService;
class IPlayerProvider;
class SignalBus;

// Highlights one group among the enemies around the player.
class EnemyGroupHighlightController final : public IInitialize
{
public:
	EnemyGroupHighlightController(SignalBus& signals, const IPlayerProvider& players, const IEnemyGroupService& groups,
		const IClosestMissionInfoProvider& missions)
		: _signals(signals), _players(players), _groups(groups), _missions(missions) {}

	void Initialize() override;

private:
	void HighlightClosestMission();
	void Highlight(const EnemyGroupId& group); // and no other enemies

	// These four are held by reference and used at each signal, so they must outlive the
	// controller.
	SignalBus& _signals;
	const IPlayerProvider& _players;
	const IEnemyGroupService& _groups;
	const IClosestMissionInfoProvider& _missions;
	// The listeners call back into this object, so their subscriptions are kept with it.
	std::vector<Subscription> _listeners;
};

} // namespace rooftop

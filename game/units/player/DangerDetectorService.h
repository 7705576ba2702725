#pragma once

#include "base/Ref.h"
#include "base/events/Subscription.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class IPlayerProvider;
class IUnit;
class IUnitFactory;

// Tells the player's unit how much it has to fear: the highest threat among the enemies who go for it.
class DangerDetectorService final : public INeedInitialize
{
public:
	DangerDetectorService(IUnitFactory& units, IPlayerProvider& players) : _units(units), _players(players) {}

	void Initialize() override;

private:
	struct FollowedEnemy
	{
		Ref<IUnit> Unit;
		Subscription ThreatChange;
		Subscription End;
	};

	void Follow(IUnit& unit);
	void Forget(IUnit& unit);
	void FindDanger();

	IUnitFactory& _units;
	IPlayerProvider& _players;
	std::vector<FollowedEnemy> _enemies;
	float _threat = 0;
	Subscription _unitSpawn;
	Subscription _playerSpawn;
};

} // namespace rooftop

#pragma once

#include "base/events/Event.h"
#include "game/combat/Targets.h"
#include "game/units/UnitComponent.h"

#include <memory>
#include <vector>

namespace rooftop {

class BoxCollider;
struct DamageObject;

// A blow that lasts: whoever touches the unit's box meanwhile is hit. It stands below the unit's body.
class LongAttackController : public UnitComponent
{
public:
	Event<std::span<const Ref<IUnit>>> DamageSending; // after each hit

	// Hits these teams; with none all but neutral units. Nobody is hit twice within so many seconds.
	void StartCheckHit(std::shared_ptr<const DamageObject> damage, std::vector<UnitType> teams, float maxTimeSinceLastHit);
	void StopCheckHit();

	void WhenCreated() override;
	void WhenTriggerEntered(Collider& other) override;

	DESCRIBED(LongAttackController)

private:
	struct Struck
	{
		Ref<IUnit> Who;
		float Time = 0;
	};

	void Attack(IUnit& unit);
	bool WasJustHit(const IUnit& unit) const;

	BoxCollider* _box = nullptr;
	std::shared_ptr<const DamageObject> _damage; // null while it doesn't check
	std::vector<UnitType> _teams;
	float _window = 0;
	std::vector<Struck> _struck;
};

} // namespace rooftop

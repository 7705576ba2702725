#pragma once

#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"
#include "game/combat/DamageObject.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

struct DistrictLockerDamageConfig
{
	DamageObject Damage;
	float DamageDelay = 0.5f; // seconds between two hits

	DESCRIBED(DistrictLockerDamageConfig)
};

// Hurts its unit again and again while that touches the surface of a locker.
class DistrictLockerDamageListener final : public UnitComponent
{
public:
	std::shared_ptr<const DistrictLockerDamageConfig> DamageConfig;

	void WhenTriggerEntered(Collider& other) override;
	void WhenTriggerLeft(Collider& other) override;

	DESCRIBED(DistrictLockerDamageListener)

private:
	Flow<> Hurt();

	Ref<Collider> _surface; // the surface that it touched last
	Task<> _damage;
};

} // namespace rooftop

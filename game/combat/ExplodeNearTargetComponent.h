#pragma once

#include "engine/scene/Component.h"
#include "game/audio/SoundKey.h"

#include <limits>

namespace rooftop {

class IProjectileTarget;
class Projectile;

// Makes a projectile explode near its target, or as soon as it comes no closer. On its way it hits nobody. Whoever fires
// the projectile adds this to its object, for that one flight.
class ExplodeNearTargetComponent : public Component
{
public:
	float DistanceToExplode = 0;
	float SplashRadiusExplode = 0;
	SoundKey ExplodeSound;
	float ActivateDelay = 0; // seconds in which the projectile can't explode
	bool DisableDistanceControlledExplosion = false; // if true, it only explodes near the target

	void Init(Projectile& projectile, std::shared_ptr<const IProjectileTarget> target);

	void WhenEnabled() override;
	void Update() override;
	void WhenDisabled() override;

	DESCRIBED(ExplodeNearTargetComponent)

private:
	bool IsNear();

	Ref<Projectile> _projectile;
	std::shared_ptr<const IProjectileTarget> _target;
	float _lastDistance = std::numeric_limits<float>::max();
	double _enableTime = 0;
};

} // namespace rooftop

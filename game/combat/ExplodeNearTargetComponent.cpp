/*
 * Watches a flying projectile and sets it off near its target, or once it stops coming closer.
 * Init gives it both, and enabling it starts the delay. Being disabled removes it from its object,
 * so it doesn't last into another flight.
 */
#include "game/combat/ExplodeNearTargetComponent.h"

#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/Projectile.h"
#include "game/combat/ProjectileTargets.h"
#include "game/core/GameTime.h"

namespace rooftop {

DESCRIBE_DERIVED(ExplodeNearTargetComponent, Component, DistanceToExplode, SplashRadiusExplode, ExplodeSound, ActivateDelay,
	DisableDistanceControlledExplosion)

void ExplodeNearTargetComponent::Init(Projectile& projectile, std::shared_ptr<const IProjectileTarget> target)
{
	_projectile = projectile;
	_target = std::move(target);
}

void ExplodeNearTargetComponent::WhenEnabled() { _enableTime = GameTime(); }

void ExplodeNearTargetComponent::Update()
{
	const Clock& clock = FrameLoop::Current().Time();
	if (clock.DeltaTime() <= 0) // while the game is paused nothing comes closer
		return;
	// IsNear must come last, since it also records the distance. The first check after the delay
	// compares with the largest float and so counts as coming closer.
	if (!_projectile || !_target || !_target->HasTarget() || clock.Time() - _enableTime < ActivateDelay || !IsNear())
		return;
	GlobalAudioPlayer::PlaySFX(ExplodeSound);
	_projectile->Explode(SplashRadiusExplode); // ends the flight, and this component with it
}

bool ExplodeNearTargetComponent::IsNear()
{
	const float distance = Distance(_projectile->Object().Position(), _target->Position());
	// Going from 5 to 4 comes closer; staying at 4 doesn't.
	const bool comesCloser = distance < std::exchange(_lastDistance, distance);
	return distance <= DistanceToExplode || (!comesCloser && !DisableDistanceControlledExplosion);
}

void ExplodeNearTargetComponent::WhenDisabled() { Object().Remove(*this); }

} // namespace rooftop

/*
 * Keeps a marker at the target while the projectile is active, then returns it to its pool. Reset
 * drops both references, so Update does nothing until the next Init.
 */
#include "game/combat/LandingIndicator.h"

#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/Projectile.h"
#include "game/combat/ProjectileTargets.h"

namespace rooftop {

DESCRIBE_DERIVED(LandingIndicator, ProgressivePoolObject, Shadow)

void LandingIndicator::Init(Projectile& projectile, std::shared_ptr<const IProjectileTarget> target)
{
	_projectile = projectile;
	_target = std::move(target);
	FollowTarget();
}

void LandingIndicator::FollowTarget()
{
	const bool hasTarget = _target->HasTarget();
	if (hasTarget)
		Object().SetPosition(_target->Position());
	// Without a target the marker stays where it was, with its shadow hidden.
	if (Shadow)
		Shadow->SetEnabled(hasTarget);
}

void LandingIndicator::Update()
{
	if (!_target)
		return;
	if (_projectile && _projectile->Object().IsActive())
		FollowTarget();
	else
		ReturnElement();
}

void LandingIndicator::Reset()
{
	_projectile = nullptr;
	_target = nullptr;
}

} // namespace rooftop

/*
 * Fires a rocket at a random point around the target for each shoot event of the animation. A
 * weapon must be in hand both when the skill is checked and when a rocket leaves. One delayed
 * target object is shared by the rocket's movement, its explosive and the landing mark, so all
 * three go by the same point and the same moment.
 */
#include "game/skills/ranged/FlameStrikeSkill.h"

#include "base/random/IRandomService.h"
#include "base/random/RandomServiceProvider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ExplodeNearTargetComponent.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/LandingIndicator.h"
#include "game/combat/ProjectileMovements.h"
#include "game/combat/WeaponController.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "studio/pools/PoolsManager.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(FlameStrikeSkillModel, ActiveSkillModel, ShootAnimation, ProjectileKeyId, ProjectileSpeed,
	ProjectileRotationSpeed, MoveToTargetDelay, MissleDamage, AttackRadius, SpreadRadius, SpreadDistance, DistanceToExplode,
	ProjectiveActivateDelay, SplashRadius, ExplodeSound, GroundLayerMask)
MAKES(FlameStrikeSkillModel, FlameStrikeFromTokenSkill)

bool FlameStrikeFromTokenSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return TargetFromTokenSkill::IsAvailable(family, button) && _finder.IsTargetValid(TokenTarget())
		&& Unit().Weapons().CurrentWeapon();
}

Flow<> FlameStrikeFromTokenSkill::SkillSequence() { co_await StartTrigger(_model.ShootAnimation); }

void FlameStrikeFromTokenSkill::AnimatorEventsListener(std::string_view event)
{
	// The target may be gone by the time of the event; then this rocket is left out.
	if (event == AnimatorEventsConfig::Shoot && Target())
		Launch(*Target());
}

void FlameStrikeFromTokenSkill::Launch(const IUnit& target)
{
	WeaponController* weapon = Unit().Weapons().CurrentWeapon();
	if (!weapon)
		return;
	constexpr float AnyHeading = 180;
	const ProjectileMovementConfig flight{
		.Speed = _model.ProjectileSpeed, .TurnToTargetSpeed = _model.ProjectileRotationSpeed};
	// The point is fixed at launch and doesn't follow the target. With a MoveToTargetDelay of 1.5,
	// a shot at game time 20 gets 21.5 as its moment.
	const auto impact = std::make_shared<DelayedPositionProjectileTarget>(
		FindImpact(target.Body().Position()), true, GameTime() + _model.MoveToTargetDelay);
	Projectile* rocket = weapon->Shoot(_model.ProjectileKeyId, *ConstructDamage(_model.MissleDamage),
		std::make_shared<ForwardProjectileMovement>(flight, impact, AnyHeading), _model.SpreadRadius, _model.SpreadDistance);
	if (!rocket)
		return;
	auto& explosive = rocket->Object().Add<ExplodeNearTargetComponent>();
	explosive.ExplodeSound = _model.ExplodeSound;
	explosive.ActivateDelay = _model.ProjectiveActivateDelay;
	explosive.DistanceToExplode = _model.DistanceToExplode;
	explosive.SplashRadiusExplode = _model.SplashRadius;
	explosive.Init(*rocket, impact);
	// The rocket flies without a mark if the pool gives none.
	if (auto* mark = PoolsManager::Instance()->RetrieveElement<LandingIndicator>(PoolableElementId("LandIndicator")))
		mark->Init(*rocket, impact);
	Unit().State().SetThreat(1);
}

Vector3 FlameStrikeFromTokenSkill::FindImpact(const Vector3& target) const
{
	IRandomService& random = *RandomServiceProvider::GetDefault();
	// The drawn distance is the radius of a disc, and the rocket may come down anywhere in it: 4
	// drawn and (0.5, 0) from the circle put it 2 metres aside along x. The height is that of the
	// ground under the target, not under the point itself.
	const float distance = random.Range(_model.AttackRadius.x, _model.AttackRadius.y);
	const Vector2 aside = random.InsideUnitCircle() * distance;
	return {target.x + aside.x, FindGround(target), target.z + aside.y};
}

// A little above the ground, so that the mark is seen.
float FlameStrikeFromTokenSkill::FindGround(const Vector3& place) const
{
	constexpr float AboveGround = 0.1f;
	std::array<CastHit, 8> buffer;
	const auto hits =
		Physics::Current().CastRay(buffer, {place + Vector3::Up, -Vector3::Up}, 10, {_model.GroundLayerMask});
	// The hit nearest to the place counts, so of two floors 0.3 and 3 metres below it the upper
	// one is taken. Without a hit the ground is taken to be at height 0.
	const auto nearest = std::ranges::min_element(hits, {}, [&](const CastHit& hit) { return Distance(hit.Point, place); });
	return (nearest == hits.end() ? 0 : nearest->Point.y) + AboveGround;
}

} // namespace rooftop

/*
 * Carries out a gadget button that either places a stun turret or blows up those that stand.
 * OnBeforeUse settles which, and TakeCharge and SkillSequence follow that choice, so it must run
 * before them; finalizing the skill clears it. For a new turret the camera gives a direction,
 * physics tests look for a free place around the hero, and a copy of the model takes in the
 * upgrades.
 */
#include "game/skills/gadgets/StunTurretSkill.h"

#include "base/AssertUtils.h"
#include "base/records/Copy.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/city/ICar.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitMotion.h"
#include "studio/maths/VectorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(StunTurretSkillModel, ActiveSkillModel, SpawnMaxHorizontalDistance, SpawnMinHorizontalDistance,
	SpawnMaxVerticalDistance, SpawnCheckRadius, RotationAngleOnFailedSpawn, SpawnLayerMask, DetonationButton, StunTurretModel)
MAKES(StunTurretSkillModel, StunTurretSkill)

void StunTurretSkillModel::Check() const
{
	// At 0 the search in FindSpawnPosition could go on without end.
	AssertUtils::Greater(RotationAngleOnFailedSpawn, "RotationAngleOnFailedSpawn", 0, "0");
}

StunTurretSkill::StunTurretSkill(IUnit& unit, const StunTurretSkillModel& model, const IConfigProviderService& configs,
	const ICameraManager& cameras, ISummonsManager& summons)
	: GadgetSkill(unit, model, configs, StatsUtility::GadgetStunTurretMaxCharges), _model(model), _cameras(cameras),
	  _summons(summons)
{
}

bool StunTurretSkill::IsDetonationEnabled() const { return GetUpgrade(StatsUtility::GadgetStunTurretDetonation) > 0; }

// A held button may blow up the turrets even without a charge.
bool StunTurretSkill::IsAvailable(std::string_view family, ButtonState button)
{
	if (button != _model.DetonationButton)
		return GadgetSkill::IsAvailable(family, button);
	// The base class is not asked about this button, so it is refused without the upgrade or a
	// standing turret.
	return IsEnabled() && Family() == family && IsDetonationEnabled() && !IsRunning() && _summons.HasAny<StunTurretModel>();
}

void StunTurretSkill::OnBeforeUse(ButtonState button)
{
	_isDetonating = IsDetonationEnabled() && button == _model.DetonationButton;
}

void StunTurretSkill::TakeCharge()
{
	if (!_isDetonating)
		GadgetSkill::TakeCharge();
}

Flow<> StunTurretSkill::SkillSequence()
{
	if (_isDetonating)
		_summons.DestroyAll<StunTurretModel>();
	else
		PlaceTurret();
	co_return;
}

void StunTurretSkill::PlaceTurret()
{
	const Vector3 direction = GetSpawnDirection();
	// Look needs a direction to face. The turret keeps this rotation even if its place is found to
	// the side.
	const Quaternion rotation = direction == Vector3::Zero ? Quaternion::Identity : Quaternion::Look(direction);
	_summons.Spawn(FindSpawnPosition(direction), rotation, GetStunTurretModel());
}

std::shared_ptr<const StunTurretModel> StunTurretSkill::GetStunTurretModel() const
{
	// The upgrades go into a copy, so the authored figures stay as they are and turrets already
	// placed keep theirs.
	const std::shared_ptr<StunTurretModel> turret = CopyOf(_model.StunTurretModel).Share();
	turret->ShotRange += GetUpgrade(StatsUtility::GadgetStunTurretRange);
	// The stat is added, so a value of -0.2 turns a delay of 1.2 into 1.
	turret->ShotDelay += GetUpgrade(StatsUtility::GadgetStunTurretShotDelay);
	turret->IsDetonationEnabled |= IsDetonationEnabled();
	return turret;
}

// --- Where it stands

// Points away from the camera. Its length decides how far away the turret stands.
Vector3 StunTurretSkill::GetSpawnDirection() const
{
	const IThirdPersonCamera* camera = _cameras.PlayerCamera();
	const IUnitBody& body = Unit().Body();
	const Vector3 up = body.Transform().Up();
	const Vector3 way = camera ? body.Position() - camera->Position() : body.Forward();
	// Taking off the part along up leaves the level one: with y up, (3, 2, 0) becomes (3, 0, 0),
	// whose length 3 is then kept between the limits.
	return VectorUtility::ClampMagnitude(
		way - up * Dot(way, up), _model.SpawnMinHorizontalDistance, _model.SpawnMaxHorizontalDistance);
}

// Tries straight ahead first, then more and more to the left and right. If there is no room at all, the turret stands at the
// hero's feet.
Vector3 StunTurretSkill::FindSpawnPosition(Vector3 direction) const
{
	float side = 1;
	for (float angle = 0; angle <= 360; angle += _model.RotationAngleOnFailedSpawn, side = -side)
	{
		// Each turn adds to the one before. With steps of 30 the turns are 0, -30, 60, -90 and
		// 120, so the places lie at 0, -30, 30, -60 and 60 degrees.
		direction = Quaternion::FromAxis(Vector3::Up, angle * side) * direction;
		if (const auto place = TryStandAt(direction))
			return *place;
	}
	return GroundBelow(Unit()); // he may be in the air
}

std::optional<Vector3> StunTurretSkill::TryStandAt(const Vector3& direction) const
{
	Physics& physics = Physics::Current();
	const Vector3 start = Unit().Body().Position();
	const float radius = _model.SpawnCheckRadius;
	const auto wall = physics.CastRay({start, direction}, _model.SpawnMaxHorizontalDistance, _model.SpawnLayerMask);
	const float reach = wall ? wall->Distance : _model.SpawnMaxHorizontalDistance;
	const Vector3 goal = start + direction * reach; // which may lie behind a wall
	if (reach < _model.SpawnMinHorizontalDistance || physics.CastLine(start, goal, _model.SpawnLayerMask))
		return std::nullopt;
	// Starting a radius higher also finds ground slightly above the goal. With a radius of 0.5 and
	// a depth of 3 the ray is 3.5 long and ends 3 below the goal.
	const Vector3 above = goal + Vector3::Up * radius;
	const auto ground =
		physics.CastRay({above, -Vector3::Up}, _model.SpawnMaxVerticalDistance + radius, _model.SpawnLayerMask);
	if (!ground || ground->Collider->Object().Find<ICar>()) // which may drive off
		return std::nullopt;
	constexpr float gap = 0.1f;
	const Vector3 place = above - Vector3::Up * ground->Distance;
	// The sphere hangs a gap above the ground, which is in the same mask and could otherwise count
	// as an obstacle.
	if (!physics.IsFree(Volume::Sphere(place + Vector3::Up * (radius + gap), radius), _model.SpawnLayerMask))
		return std::nullopt;
	return place;
}

} // namespace rooftop

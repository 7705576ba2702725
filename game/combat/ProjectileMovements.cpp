/*
 * Moves projectiles frame by frame: straight ahead, straight to a target, or in a curve from one
 * target to the next. The base class passes a frame on only between OnMoveStart and OnMoveStop and
 * while the projectile exists. Movements place and turn the projectile but leave the hits to it:
 * forward flight asks it what would stop it and halts there, and aimed flight reports its arrival.
 */
#include "game/combat/ProjectileMovements.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"
#include "game/units/UnitLayers.h"

#include <array>

namespace rooftop {

void AbstractProjectileMovement::SetProjectile(Projectile& projectile)
{
	_projectile = projectile;
	projectile.SetUnitTarget(_config.Target.Get());
}

void AbstractProjectileMovement::Update()
{
	if (_isMoving && _projectile)
		OnUpdate(FrameTime());
}

Quaternion AbstractProjectileMovement::TurnTo(const Vector3& target, float deltaTime) const
{
	const SceneObject& shot = _projectile->Object();
	// At the target itself there is no direction to look in, so the rotation stays.
	if (target == shot.Position())
		return shot.Rotation();
	// Turns by a share of the angle that is left: a speed of 5 over 0.02 seconds gives a tenth. A
	// slow frame of 0.5 seconds would give 2.5, hence the limit of 1.
	return Slerp(shot.Rotation(), Quaternion::Look(target - shot.Position()),
		std::min(_config.TurnToTargetSpeed * deltaTime, 1.0f));
}

// --- Straight ahead

void ForwardProjectileMovement::OnMoveStop()
{
	AbstractProjectileMovement::OnMoveStop();
	_velocity = {};
}

void ForwardProjectileMovement::OnUpdate(float deltaTime)
{
	SceneObject& shot = _projectile->Object();
	const Vector3 position = shot.Position();
	// The wall comes first and shortens the way, so no victim behind it is found. The step uses
	// the velocity of the last frame, which is zero at first: at Speed 30 and frames of 0.1
	// seconds it moves 0 metres, then 3.
	shot.SetPosition(StopAtVictim(position, StopAtWall(position, position + _velocity * deltaTime)));
	shot.SetRotation(FollowTarget(deltaTime));
	_velocity = shot.Forward() * _config.Speed;
}

// A slow frame would carry it through thin walls, and to those behind them.
Vector3 ForwardProjectileMovement::StopAtWall(const Vector3& from, const Vector3& to) const
{
	if (from == to || !_projectile->EndsAtWalls())
		return to;
	constexpr float before = 0.01f; // or the next search would begin behind its face
	const LayerMask walls = Layers::Current().Mask({LayerName::Stage, LayerName::Environment, LayerName::EnvironmentDecor});
	const Vector3 direction = _projectile->Object().Forward();
	const auto wall = Physics::Current().CastRay({from, direction}, Distance(from, to), SearchFilter(walls, false));
	return wall ? wall->Point - direction * before : to;
}

// Physics only finds the victim in its next step, which not every frame has: until then the projectile stays with him.
Vector3 ForwardProjectileMovement::StopAtVictim(const Vector3& from, const Vector3& to) const
{
	if (from == to)
		return to;
	constexpr float reached = 0.25f;
	const Vector3 direction = _projectile->Object().Forward();
	const LayerMask victims = Layers::Current().Mask({LayerName::Player, LayerName::Car, LayerName::Enemy});
	std::array<CastHit, 16> buffer;
	// Begins a little behind the projectile, so that a victim at whose surface it already waits is
	// found again. A step of 1 metre is searched over 1.25.
	const Ray way{from - direction * reached, direction};
	for (const CastHit& hit : Physics::Current().CastRay(buffer, way, reached + Distance(from, to), victims))
	{
		if (_projectile->BlockedReceiveDamage(*hit.Collider))
			continue;
		if (_projectile->IsHittableUnit(hit.Collider->Object().Find<IUnit>()))
			return hit.Point;
		// Goes a little past the car's face, where a unit is only met at the surface.
		if (Projectile::GetCar(*hit.Collider))
			return hit.Point + direction * 0.2f;
	}
	return to;
}

Quaternion ForwardProjectileMovement::FollowTarget(float deltaTime) const
{
	const SceneObject& shot = _projectile->Object();
	// Its own position stands for having no target, which the next line turns into flying on
	// unchanged. With a limit of 60 degrees a target at 59 is followed and one at 60 is not.
	const Vector3 target = HasTarget() ? _target->Position() : shot.Position();
	if (target == shot.Position() || Angle(shot.Forward(), target - shot.Position()) >= _maxRotationAngle)
		return shot.Rotation();
	return TurnTo(target, deltaTime);
}

// --- To its target

void AimProjectileMovement::OnUpdate(float deltaTime)
{
	SceneObject& shot = _projectile->Object();
	const Vector3 target = _target->Position();
	const float step = _config.Speed * deltaTime;
	// Measured before the move. With a step of 1 metre, 0.8 left is an arrival, while exactly 1 is
	// one only in the next frame.
	const bool hasArrived = Distance(shot.Position(), target) < step;
	shot.Place(MoveTowards(shot.Position(), target, step), TurnTo(target, deltaTime));
	// Must stay last, since it may send the projectile back to its pool.
	if (hasArrived)
		_projectile->TrySendTargetDamage();
}

std::shared_ptr<IProjectileMovement> MakeFlight(ProjectileMovementConfig config, std::shared_ptr<const IProjectileTarget> target)
{
	constexpr float MaxTurn = 60; // degrees
	// Chosen once, when fired. A forward flight can still turn to a target that appears later,
	// within its angle.
	if (target && target->HasTarget())
		return std::make_shared<AimProjectileMovement>(std::move(config), std::move(target));
	return std::make_shared<ForwardProjectileMovement>(std::move(config), std::move(target), MaxTurn);
}

// --- In a curve

void MultipleTargetsProjectileCurveMovement::OnMoveStart()
{
	ForwardProjectileMovement::OnMoveStart();
	SetUpPath();
}

void MultipleTargetsProjectileCurveMovement::SetUpPath()
{
	if (!HasTarget())
		return;
	SceneObject& shot = _projectile->Object();
	const Vector3 start = shot.Position();
	const Vector3 target = _target->Position();
	if (_config.ForwardDirection != Vector3::Zero)
		shot.SetRotation(Quaternion::Look(_config.ForwardDirection));
	// A first target less than 70 degrees aside needs no curve. Once there is a curve, later
	// targets get one wherever they are.
	if (!_curve && Angle(_config.ForwardDirection, target - start) < 70)
		return;
	_curve = BezierCurve{start, start + _config.ForwardDirection * 2, start + _config.SideDirection * 3, target};
	_flightTime = 0;
	// A curve of 12 metres at Speed 6 takes 2 seconds.
	_flightDuration = _curve->Length(30) / _config.Speed;
}

void MultipleTargetsProjectileCurveMovement::OnUpdate(float deltaTime)
{
	if (_curve && HasTarget())
	{
		_flightTime += deltaTime;
		// The end follows the target but the duration stays, so the projectile speeds up when the
		// target moves away.
		_curve->End = _target->Position();
		_projectile->Object().SetPosition(_curve->At(_flightDuration > 0 ? _flightTime / _flightDuration : 1));
	}
	else
		ForwardProjectileMovement::OnUpdate(deltaTime);

	const IUnit* target = _projectile->UnitTarget();
	if (target && !IsDead(*target))
		return;
	// Reached when the target is dead or gone. The new path begins where the projectile is now; if
	// nobody is alive, it keeps its present course.
	if (IUnit* next = FindAlive(_config.Targets))
	{
		_projectile->SetUnitTarget(next);
		SetUpPath();
	}
}

} // namespace rooftop

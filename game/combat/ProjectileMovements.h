#pragma once

#include "base/maths/BezierCurve.h"
#include "game/combat/Projectile.h"
#include "game/combat/ProjectileTargets.h"

#include <optional>

namespace rooftop {

struct ProjectileMovementConfig
{
	float Speed = 0;                // metres a second
	float TurnToTargetSpeed = 0;    // how much of the way to its target it turns in a second
	Ref<IUnit> Target;              // the only unit that it may hit; null: anybody
	std::vector<Ref<IUnit>> Targets;   // units that a curve leads to after `Target`, one after another
	Vector3 ForwardDirection, SideDirection; // the curve's first direction, and the side to which it bends
};

class AbstractProjectileMovement : public IProjectileMovement
{
public:
	void SetProjectile(Projectile& projectile) override;
	void OnMoveStart() override { _isMoving = true; }
	void OnMoveStop() override { _isMoving = false; }
	void Update() override;

	bool IsMoving() const { return _isMoving; }

protected:
	AbstractProjectileMovement(ProjectileMovementConfig config, std::shared_ptr<const IProjectileTarget> target)
		: _config(std::move(config)), _target(std::move(target)) {}

	virtual void OnUpdate(float deltaTime) = 0;

	bool HasTarget() const { return _target && _target->HasTarget(); }
	Quaternion TurnTo(const Vector3& target, float deltaTime) const; // the rotation that it reaches in that time

	const ProjectileMovementConfig _config;
	const std::shared_ptr<const IProjectileTarget> _target;
	Ref<Projectile> _projectile;

private:
	bool _isMoving = false;
};

// Flies straight ahead, and follows its target unless that is farther aside than the angle. The first frame only sets it
// going. However fast it is, and however slow the frames are, it passes through nobody whom it may hit, and through no wall
// that stops it.
class ForwardProjectileMovement : public AbstractProjectileMovement
{
public:
	ForwardProjectileMovement(
		ProjectileMovementConfig config, std::shared_ptr<const IProjectileTarget> target, float maxRotationAngle)
		: AbstractProjectileMovement(std::move(config), std::move(target)), _maxRotationAngle(maxRotationAngle) {}

	void OnMoveStop() override;

protected:
	void OnUpdate(float deltaTime) override;

private:
	Vector3 StopAtWall(const Vector3& from, const Vector3& to) const;
	Vector3 StopAtVictim(const Vector3& from, const Vector3& to) const;
	Quaternion FollowTarget(float deltaTime) const;

	const float _maxRotationAngle;
	Vector3 _velocity;
};

// Flies straight to its target, wherever that goes.
class AimProjectileMovement final : public AbstractProjectileMovement
{
public:
	AimProjectileMovement(ProjectileMovementConfig config, std::shared_ptr<const IProjectileTarget> target)
		: AbstractProjectileMovement(std::move(config), std::move(target)) {}

private:
	void OnUpdate(float deltaTime) override;
};

// Flies in a curve to a target that isn't ahead, and on to the next ones. To targets ahead it flies like a bullet.
class MultipleTargetsProjectileCurveMovement final : public ForwardProjectileMovement
{
public:
	MultipleTargetsProjectileCurveMovement(ProjectileMovementConfig config, std::shared_ptr<const IProjectileTarget> target)
		: ForwardProjectileMovement(std::move(config), std::move(target), 60) {}

	void OnMoveStart() override;

private:
	void OnUpdate(float deltaTime) override;
	void SetUpPath();

	std::optional<BezierCurve> _curve;
	float _flightTime = 0;
	float _flightDuration = 0;
};

// Flies to its target, or ahead if there is no target by now.
std::shared_ptr<IProjectileMovement> MakeFlight(ProjectileMovementConfig config, std::shared_ptr<const IProjectileTarget> target);

} // namespace rooftop

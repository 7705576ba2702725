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
	Ref<IUnit> Target;              // for whom alone it is meant, if for anybody
	std::vector<Ref<IUnit>> Targets;   // those who follow him, one after another, for a curve
	Vector3 ForwardDirection, SideDirection; // in which that begins, and to which it bends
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
	Quaternion TurnTo(const Vector3& target, float deltaTime) const; // as far as it gets in that time

	const ProjectileMovementConfig _config;
	const std::shared_ptr<const IProjectileTarget> _target;
	Ref<Projectile> _projectile;

private:
	bool _isMoving = false;
};

// Straight ahead. It follows its target as long as that isn't farther aside than the angle. The first frame only sets it
// going. However fast it is, it passes through nobody whom it may hit.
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
	Vector3 StopAtVictim(const Vector3& from, const Vector3& to) const;
	Quaternion FollowTarget(float deltaTime) const;

	const float _maxRotationAngle;
	Vector3 _velocity;
};

// Straight to its target, wherever that goes.
class AimProjectileMovement final : public AbstractProjectileMovement
{
public:
	AimProjectileMovement(ProjectileMovementConfig config, std::shared_ptr<const IProjectileTarget> target)
		: AbstractProjectileMovement(std::move(config), std::move(target)) {}

private:
	void OnUpdate(float deltaTime) override;
};

// In a curve to a target that isn't ahead, and on from one to the next. To others it flies like a bullet.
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

// To its target and nobody else, or ahead if there is none by now.
std::shared_ptr<IProjectileMovement> MakeFlight(ProjectileMovementConfig config, std::shared_ptr<const IProjectileTarget> target);

} // namespace rooftop

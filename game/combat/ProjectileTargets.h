#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"

#include <vector>

namespace rooftop {

class IUnit;
class SceneObject;
enum class HumanBone;

// Where a projectile flies, which may move or be gone.
class IProjectileTarget
{
public:
	virtual ~IProjectileTarget() = default;

	virtual bool HasTarget() const = 0;
	virtual Vector3 Position() const = 0; // zero without a target, unless it remembers one
};

class PositionProjectileTarget : public IProjectileTarget
{
public:
	PositionProjectileTarget(const Vector3& position, bool hasTarget) : _position(position), _hasTarget(hasTarget) {}

	bool HasTarget() const override { return _hasTarget; }
	Vector3 Position() const override { return _position; }

private:
	const Vector3 _position;
	const bool _hasTarget;
};

// A place that only becomes the target at that time of the game.
class DelayedPositionProjectileTarget final : public PositionProjectileTarget
{
public:
	DelayedPositionProjectileTarget(const Vector3& position, bool hasTarget, double enableTime)
		: PositionProjectileTarget(position, hasTarget), _enableTime(enableTime) {}

	bool HasTarget() const override;

private:
	const double _enableTime;
};

// A thing, such as somebody's chest. Once it has vanished, shots still fly to where it was last.
class TransformProjectileTarget final : public IProjectileTarget
{
public:
	explicit TransformProjectileTarget(Ref<SceneObject> target, const Vector3& offset = {});

	bool HasTarget() const override { return static_cast<bool>(_target); }
	Vector3 Position() const override;

private:
	const Ref<SceneObject> _target;
	const Vector3 _offset;
	mutable Vector3 _last;
};

// The first of these units that is alive.
class UnitsListProjectileTarget final : public IProjectileTarget
{
public:
	UnitsListProjectileTarget(std::vector<Ref<IUnit>> targets, HumanBone bone) : _targets(std::move(targets)), _bone(bone) {}

	bool HasTarget() const override;
	Vector3 Position() const override;

private:
	const std::vector<Ref<IUnit>> _targets;
	const HumanBone _bone;
};

IUnit* FindAlive(const std::vector<Ref<IUnit>>& units); // null if nobody is

} // namespace rooftop

#pragma once

#include "base/Ref.h"
#include "base/events/Property.h"
#include "base/maths/Vector2.h"

namespace rooftop {

class IUnitAttributesState;
class SceneObject;

// What a unit is like at this moment: its attributes, its health, where it was told to go.
class IUnitState
{
public:
	virtual ~IUnitState() = default;

	virtual IUnitAttributesState& Attributes() const = 0;

	virtual const Property<int>& Health() const = 0;
	virtual const Property<int>& HealthLimit() const = 0;
	virtual float HealthNormalized() const = 0; // 1 at the limit
	virtual void InitHealthLimit(int maxHp) = 0; // also fills the health up
	virtual void ReceiveHealth(int health) = 0;
	virtual void SpendHealth(int health) = 0;
	virtual void SetHealth(int newHealth) = 0;   // even above the limit

	// Damage that shields take before the health suffers.
	virtual const Property<float>& AbsorbHealth() const = 0;
	virtual void SetAbsorbHealth(float amount) = 0;

	// The stage of a boss, who changes with each stage. Setting it is told even if it stays the same.
	virtual int HealthStage() const = 0;
	virtual void SetHealthStage(int stage) = 0;
	virtual const Event<int>& OnHealthStageChange() const = 0;

	virtual const Property<int>& SkillEnergy() const = 0;
	virtual float GetSkillEnergyProgress() const = 0; // 1 if there is enough for a use
	virtual bool HaveEnoughSkillEnergy() const = 0;
	virtual void SetSkillEnergy(int amount) = 0;
	virtual void ReceiveSkillEnergy(int amount) = 0;
	virtual void SpendSkillEnergy() = 0;              // what one use costs
	virtual const Event<int>& OnReceiveSkillEnergy() const = 0;
	virtual const Event<int>& OnSpendSkillEnergy() const = 0;

	// How near the unit's next hit is: 1 right before it.
	virtual float Threat() const = 0;
	virtual void SetThreat(float amount) = 0;
	virtual void ResetThreat() = 0;
	virtual const Event<>& OnThreatChanged() const = 0;

	// The higher this factor, the more enemies prefer the unit as a target.
	virtual float AttractivenessAsTarget() const = 0;
	virtual void SetAttractivenessAsTarget(float factor) = 0;

	// These follow from the attributes. They are up to date before anybody else hears of a change.
	virtual const Property<bool>& InBattle() const = 0;
	virtual bool IsOnGround() const = 0;
	virtual bool IsMoving() const = 0;
	virtual bool IsSitting() const = 0;
	virtual bool IsClimbing() const = 0;
	virtual bool PrepareForClimbing() const = 0;
	virtual bool IsWallRunning() const = 0;
	virtual bool PrepareForWallRunning() const = 0;
	virtual bool WallRunningJumping() const = 0;
	virtual bool ReadyToRunAcceleration() const = 0;
	virtual bool IsCinematicPlaying() const = 0;
	virtual bool CanUseSkills() const = 0;
	virtual bool HasAgro() const = 0;
	virtual bool FloatInAir() const = 0;
	virtual bool GlidingInAir() const = 0;

	virtual bool DisableSkillInput() const = 0;
	virtual void SetDisableSkillInput(bool isDisabled) = 0;
	virtual bool DisableMovementInput() const = 0;
	virtual void SetDisableMovementInput(bool isDisabled) = 0;

	// Directions on the ground: x is the world's x, y its z.
	virtual Vector2 StickDirection() const = 0; // as the camera sees it
	virtual void SetStickDirection(Vector2 direction) = 0;
	virtual Vector2 PureStickDirection() const = 0; // right and up on the screen
	virtual void SetPureStickDirection(Vector2 direction) = 0;

	// What the movement was last asked for.
	virtual Vector2 MoveDirection() const = 0;
	virtual void SetMoveDirection(Vector2 direction) = 0;
	virtual Vector2 LookDirection() const = 0;
	virtual void SetLookDirection(Vector2 direction) = 0;
	virtual float MoveSpeed() const = 0;
	virtual void SetMoveSpeed(float speed) = 0;

	// The thing that carries the unit along, such as a car.
	virtual const Ref<SceneObject>& WalkingSurface() const = 0;
	virtual void SetWalkingSurface(Ref<SceneObject> surface) = 0;
};

} // namespace rooftop

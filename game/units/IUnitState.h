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
	virtual void InitHealthLimit(int maxHp) = 0; // full health, too
	virtual void ReceiveHealth(int health) = 0;
	virtual void SpendHealth(int health) = 0;
	virtual void SetHealth(int newHealth) = 0;   // whatever the limit

	// What shields take before health does.
	virtual const Property<float>& AbsorbHealth() const = 0;
	virtual void SetAbsorbHealth(float amount) = 0;

	// Bosses change with each stage. Setting one tells it, even if it is the same.
	virtual int HealthStage() const = 0;
	virtual void SetHealthStage(int stage) = 0;
	virtual const Event<int>& OnHealthStageChange() const = 0;

	virtual const Property<int>& SkillEnergy() const = 0;
	virtual float GetSkillEnergyProgress() const = 0; // 1 where it is enough
	virtual bool HaveEnoughSkillEnergy() const = 0;
	virtual void SetSkillEnergy(int amount) = 0;
	virtual void ReceiveSkillEnergy(int amount) = 0;
	virtual void SpendSkillEnergy() = 0;              // what one use costs
	virtual const Event<int>& OnReceiveSkillEnergy() const = 0;
	virtual const Event<int>& OnSpendSkillEnergy() const = 0;

	// How much whoever it attacks has to fear: 1 right before the hit.
	virtual float Threat() const = 0;
	virtual void SetThreat(float amount) = 0;
	virtual void ResetThreat() = 0;
	virtual const Event<>& OnThreatChanged() const = 0;

	// A factor for whoever chooses among targets.
	virtual float AttractivenessAsTarget() const = 0;
	virtual void SetAttractivenessAsTarget(float factor) = 0;

	// These follow from the attributes, inside each change and before others hear of it.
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

	// What carries it along, such as a car's roof.
	virtual const Ref<SceneObject>& WalkingSurface() const = 0;
	virtual void SetWalkingSurface(Ref<SceneObject> surface) = 0;
};

} // namespace rooftop

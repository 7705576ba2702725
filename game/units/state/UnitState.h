/*
 * Declares the state of one unit, which other systems read and write through its interface. Some
 * values are observable properties, some are plain fields with a separate event, and input,
 * directions and speed are plain fields that tell nobody. The questions about movement and skills
 * store nothing: they look into the attributes at each call, so whoever wants to change such an
 * answer must change the attributes.
 */
#pragma once

#include "game/units/IUnitState.h"
#include "game/units/state/UnitAttributesState.h"

namespace rooftop {

class ISkillEnergyCheatOptions;
class ISkillEnergySettings;
struct UnitSettings;

class UnitState final : public IUnitState
{
public:
	// The energy settings and the cheats are kept by reference, so both must outlive the state. So
	// must the calculated conditions in the settings, which the attributes only view.
	UnitState(const UnitSettings& settings, const ISkillEnergySettings& energySettings,
		const ISkillEnergyCheatOptions& energyCheats);

	// Whoever has a constant state may still change its attributes, which is why the field is
	// mutable.
	IUnitAttributesState& Attributes() const override { return _attributes; }

	const Property<int>& Health() const override { return _health; }
	const Property<int>& HealthLimit() const override { return _healthLimit; }
	// Between 0 and 1 as long as health stays within its limit, which SetHealth doesn't enforce.
	float HealthNormalized() const override;
	void InitHealthLimit(int maxHp) override;
	void ReceiveHealth(int health) override;
	void SpendHealth(int health) override;
	void SetHealth(int newHealth) override;

	const Property<float>& AbsorbHealth() const override { return _absorbHealth; }
	void SetAbsorbHealth(float amount) override;

	int HealthStage() const override { return _healthStage; }
	// Tells the listeners even if the stage is the same as before.
	void SetHealthStage(int stage) override;
	const Event<int>& OnHealthStageChange() const override { return _healthStageChanged; }

	// This is the stored energy, without regard to the cheat. To learn whether a skill can be
	// used, ask HaveEnoughSkillEnergy, which includes it.
	const Property<int>& SkillEnergy() const override { return _skillEnergy; }
	float GetSkillEnergyProgress() const override;
	bool HaveEnoughSkillEnergy() const override;
	void SetSkillEnergy(int amount) override;
	void ReceiveSkillEnergy(int amount) override;
	void SpendSkillEnergy() override;
	const Event<int>& OnReceiveSkillEnergy() const override { return _skillEnergyReceived; }
	const Event<int>& OnSpendSkillEnergy() const override { return _skillEnergySpent; }

	float Threat() const override { return _threat; }
	void SetThreat(float amount) override;
	// Goes through SetThreat, so the listeners hear of a reset, too.
	void ResetThreat() override { SetThreat(0); }
	const Event<>& OnThreatChanged() const override { return _threatChanged; }

	float AttractivenessAsTarget() const override { return _attractivenessAsTarget; }
	void SetAttractivenessAsTarget(float factor) override { _attractivenessAsTarget = factor; }

	// The one answer from the attributes that is stored, so that it can be watched as a property.
	const Property<bool>& InBattle() const override { return _inBattle; }
	// The absence of an attribute is what counts here, so a unit with no attributes at all is on
	// the ground.
	bool IsOnGround() const override { return !Has(UnitAttribute::InAir); }
	bool IsMoving() const override { return Has(UnitAttribute::Moving); }
	// One of the group is enough.
	bool IsSitting() const override { return _attributes.HasAny(UnitAttribute::SittingAttributes); }
	bool IsClimbing() const override { return Has(UnitAttribute::Climbing); }
	// This attribute is separate from the one for climbing itself, and neither answer implies the
	// other. The same goes for wall running below.
	bool PrepareForClimbing() const override { return Has(UnitAttribute::BeginClimbing); }
	bool IsWallRunning() const override { return Has(UnitAttribute::WallRunning); }
	bool PrepareForWallRunning() const override { return Has(UnitAttribute::BeginWallRunning); }
	bool WallRunningJumping() const override { return Has(UnitAttribute::WallRunningJump); }
	bool ReadyToRunAcceleration() const override { return Has(UnitAttribute::RunAccelerationReady); }
	bool IsCinematicPlaying() const override { return Has(UnitAttribute::CinematicPlaying); }
	// Also true by default, and separate from DisableSkillInput, which is a flag of its own.
	bool CanUseSkills() const override { return !Has(UnitAttribute::DisableSkills); }
	bool HasAgro() const override { return Has(UnitAttribute::HasAgro); }
	bool FloatInAir() const override { return Has(UnitAttribute::FloatInAir); }
	bool GlidingInAir() const override { return Has(UnitAttribute::GlidingInAir); }

	// Both input flags are plain fields, so a reset of the attributes doesn't clear them.
	bool DisableSkillInput() const override { return _disableSkillInput; }
	void SetDisableSkillInput(bool isDisabled) override { _disableSkillInput = isDisabled; }
	bool DisableMovementInput() const override { return _disableMovementInput; }
	void SetDisableMovementInput(bool isDisabled) override { _disableMovementInput = isDisabled; }

	// The directions are stored as they are given, neither normalized nor checked against one
	// another.
	Vector2 StickDirection() const override { return _stickDirection; }
	void SetStickDirection(Vector2 direction) override { _stickDirection = direction; }
	Vector2 PureStickDirection() const override { return _pureStickDirection; }
	void SetPureStickDirection(Vector2 direction) override { _pureStickDirection = direction; }
	Vector2 MoveDirection() const override { return _moveDirection; }
	void SetMoveDirection(Vector2 direction) override { _moveDirection = direction; }
	Vector2 LookDirection() const override { return _lookDirection; }
	void SetLookDirection(Vector2 direction) override { _lookDirection = direction; }
	float MoveSpeed() const override { return _moveSpeed; }
	void SetMoveSpeed(float speed) override { _moveSpeed = speed; }

	// A reference to the field, so it shows the next surface as soon as one is set.
	const Ref<SceneObject>& WalkingSurface() const override { return _walkingSurface; }
	void SetWalkingSurface(Ref<SceneObject> surface) override { _walkingSurface = std::move(surface); }

private:
	bool Has(UnitAttribute attribute) const { return _attributes.Has(attribute); }
	int AvailableSkillEnergy() const;

	const ISkillEnergySettings& _energySettings;
	const ISkillEnergyCheatOptions& _energyCheats;
	mutable UnitAttributesState _attributes;

	Property<int> _health;
	Property<int> _healthLimit;
	Property<float> _absorbHealth;
	int _healthStage = 0;
	Event<int> _healthStageChanged;

	Property<int> _skillEnergy;
	Event<int> _skillEnergyReceived;
	Event<int> _skillEnergySpent;

	float _threat = 0;
	Event<> _threatChanged;
	float _attractivenessAsTarget = 1;

	Property<bool> _inBattle;
	// Declared after `_attributes` and `_inBattle`, it is destroyed before both, and its listener
	// uses both.
	Subscription _attributesChanged; // the first listener of all, so that the others find `InBattle` up to date
	bool _disableSkillInput = false;
	bool _disableMovementInput = false;

	Vector2 _stickDirection;
	Vector2 _pureStickDirection;
	Vector2 _moveDirection;
	Vector2 _lookDirection;
	float _moveSpeed = 0;
	Ref<SceneObject> _walkingSurface;
};

} // namespace rooftop

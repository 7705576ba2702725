/*
 * Declares the component that keeps a unit's speeds and its movement states. Speeds are stored
 * without the development scale and multiplied by it when they are read, so a changed scale takes
 * effect at once. The states are owned here, while the layers, the development settings and the
 * factory are only pointed to.
 */
#pragma once

#include "base/events/Event.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/units/UnitComponent.h"

#include <memory>

namespace rooftop {

class AbstractMovementStateMachineFactory;
class IBaseState;
class IDevelopmentSettings;
// Incomplete here, which is why the constructor and the destructor are defined in the .cpp:
// `unique_ptr` needs the whole type to delete it.
class ThirdPersonMovementStateMachine;

// The movement states are made once the unit has its skills, since some states use them. The settings come after that.
class ThirdPersonMovement final : public UnitComponent, public IUnitMovement
{
public:
	ThirdPersonMovement();
	~ThirdPersonMovement() override;

	void Construct(const LayersConfig& layers, const IDevelopmentSettings& developmentSettings,
		AbstractMovementStateMachineFactory& factory);

	const UnitMovementSettings& Settings() const override { return _settings; }
	void SetSettings(const MovementStats& stats) override;

	float GetSpeed(bool isRun) const override { return isRun ? RunSpeed() : WalkSpeed(); }
	float WalkSpeed() const override { return _settings.Stats.WalkSpeed * SpeedScale(); }
	// A stored 4 at a scale of 1.5 gives 6.
	float RunSpeed() const override { return _runSpeed * SpeedScale(); }
	void SetRunSpeed(float speed) override;
	float SpeedScale() const override;
	// Merely kept here for others; no method of this class reads it to move the unit.
	float CachedGroundedSpeed() const override { return _groundedSpeed; }
	void SetCachedGroundedSpeed(float speed) override { _groundedSpeed = speed; }

	void Move(Vector2 moveDirection, bool isRun) override;
	void MoveAndLook(Vector2 moveDirection, Vector2 lookDirection, bool isRun) override;
	void StopMove() override;
	bool TrySlowStop() override;
	void LookAtTarget(const Vector3& target, bool ignoreState) override;

	bool DisableRootMotion() const override { return _isRootMotionDisabled; }
	// While it is set, `OnLateUpdate` leaves the animation's root motion alone.
	void SetDisableRootMotion(bool isDisabled) override { _isRootMotionDisabled = isDisabled; }

	std::string_view CurrentMoveTactic() const override;

	void OnUpdate() override;
	void OnLightUpdate() override;
	void OnLateUpdate() override;

	void PhysicsStep() override;
	// The active state still gets its `Exit`, so it can undo what it began.
	void WhenDestroyed() override { DropStates(); }

	DESCRIBED(ThirdPersonMovement)

private:
	void TakeStates();
	void DropStates();
	void TellState(IBaseState& state);
	bool IsPrepared() const;
	bool HasGroundBelow() const;
	Vector2 TurnTowards(Vector2 direction) const;
	void Ask(Vector2 moveDirection, Vector2 lookDirection, float speed);

	// Null until `Construct`, and not owned.
	const LayersConfig* _layers = nullptr;
	const IDevelopmentSettings* _developmentSettings = nullptr;
	AbstractMovementStateMachineFactory* _factory = nullptr;
	Subscription _built;
	// Null until the first build is complete; each later build replaces it.
	std::unique_ptr<ThirdPersonMovementStateMachine> _states;
	// Declared after `_states`, so it is destroyed before the machine whose event it listens to.
	Subscription _entered;
	UnitMovementSettings _settings;
	float _runSpeed = 0; // without `SpeedScale`
	float _groundedSpeed = 0;
	bool _isRootMotionDisabled = false;
};

} // namespace rooftop

#pragma once

#include "base/events/Event.h"
#include "base/maths/Vector2.h"
#include "game/movement/IUnitInput.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

class ICameraManager;
class IInputManager;

class AbstractUnitInput : public UnitComponent, public IUnitInput
{
public:
	void EnableInput(bool isEnabled) final;

	DESCRIBED(AbstractUnitInput)
};

// Points where the stick leads, as the player's camera sees it.
class PlayerInput final : public AbstractUnitInput
{
public:
	void Construct(ICameraManager& cameraManager, IInputManager& inputManager);

	Vector3 Direction() const override;
	const Property<Vector3>& ReactiveDirection() const override { return _direction; }

	void WhenEnabled() override;
	void WhenDisabled() override { _stick = {}; }

	DESCRIBED(PlayerInput)

private:
	void TakeStick(Vector2 stick);

	ICameraManager* _cameraManager = nullptr;
	IInputManager* _inputManager = nullptr;
	Subscription _stick;
	Property<Vector3> _direction;
};

// Points where the enemy looks. Its brain steers it by `IUnitMovement`.
class EnemyInput final : public AbstractUnitInput
{
public:
	Vector3 Direction() const override;
	const Property<Vector3>& ReactiveDirection() const override;

	DESCRIBED(EnemyInput)

private:
	mutable Property<Vector3> _direction; // set anew whenever somebody asks for it
};

} // namespace rooftop

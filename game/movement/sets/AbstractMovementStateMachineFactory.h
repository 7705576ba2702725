/*
 * Ties the movement configuration to the services that sets of states are built with. It owns only
 * the mock camera and refers to the rest, so those services must outlive it, and it must outlive
 * the factories it hands out.
 */
#pragma once

#include "game/camera/MockCameraManager.h"

#include <memory>

namespace rooftop {

class BaseMovementStateMachineFactory;
class IInputManager;
class IRotationInput;
class IUnit;
class ThirdPersonMovementStateMachine;
struct MovementStateMachineFactoryConfiguration;

// Gives each unit the movement states of its kind.
class AbstractMovementStateMachineFactory
{
public:
	AbstractMovementStateMachineFactory(
		const MovementStateMachineFactoryConfiguration& configuration, ICameraManager& cameraManager,
		IInputManager& inputManager, const IRotationInput& rotationInput)
		: _configuration(configuration), _cameraManager(cameraManager), _inputManager(inputManager),
		  _rotationInput(rotationInput) {}

	// The result's class is only declared here: whoever holds one needs its full definition to
	// destroy it.
	std::unique_ptr<BaseMovementStateMachineFactory> GetFactory(IUnit& unit);
	std::unique_ptr<ThirdPersonMovementStateMachine> GetStateMachine(IUnit& unit);

private:
	template<class Factory>
	std::unique_ptr<BaseMovementStateMachineFactory> Make(IUnit& unit, ICameraManager& cameras) const;

	const MovementStateMachineFactoryConfiguration& _configuration;
	ICameraManager& _cameraManager;
	IInputManager& _inputManager;
	const IRotationInput& _rotationInput;
	MockCameraManager _noCamera; // for all units but the player's
};

} // namespace rooftop

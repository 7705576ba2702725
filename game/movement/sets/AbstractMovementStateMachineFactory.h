#pragma once

#include "game/camera/MockCameraManager.h"

#include <memory>

namespace rooftop {

class BaseMovementStateMachineFactory;
class IUnit;
class ThirdPersonMovementStateMachine;
struct MovementStateMachineFactoryConfiguration;

// Gives each unit the movement states of its kind.
class AbstractMovementStateMachineFactory
{
public:
	AbstractMovementStateMachineFactory(
		const MovementStateMachineFactoryConfiguration& configuration, ICameraManager& cameraManager)
		: _configuration(configuration), _cameraManager(cameraManager) {}

	std::unique_ptr<BaseMovementStateMachineFactory> GetFactory(IUnit& unit);
	std::unique_ptr<ThirdPersonMovementStateMachine> GetStateMachine(IUnit& unit);

private:
	const MovementStateMachineFactoryConfiguration& _configuration;
	ICameraManager& _cameraManager;
	MockCameraManager _noCamera; // of those who aren't the player
};

} // namespace rooftop

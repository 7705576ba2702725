#include "game/movement/sets/AbstractMovementStateMachineFactory.h"

#include "base/text/Format.h"
#include "game/movement/sets/EnemyMovementStateMachineFactory.h"
#include "game/movement/sets/KorvexMovementStateMachineFactory.h"

namespace rooftop {

std::unique_ptr<BaseMovementStateMachineFactory> AbstractMovementStateMachineFactory::GetFactory(IUnit& unit)
{
	using enum MovementStateMachineFactoryType;
	const MovementStateMachineFactoryType type = _configuration.GetStateMachineFactoryType(unit);
	switch (type)
	{
		case BasePlayer:
		case Korvex: return std::make_unique<KorvexMovementStateMachineFactory>(unit, _cameraManager);
		case BaseEnemy: return std::make_unique<EnemyMovementStateMachineFactory>(unit, _noCamera);
		default: throw NotImplementedException(Format("Movement factory for ({0}) not implemented", NameOf(type)));
	}
}

std::unique_ptr<ThirdPersonMovementStateMachine> AbstractMovementStateMachineFactory::GetStateMachine(IUnit& unit)
{
	return GetFactory(unit)->GetStateMachine(_configuration.GetStateMachineSettings(unit));
}

} // namespace rooftop

/*
 * Picks the set of movement states that the configuration names for a unit and builds a state
 * machine from it. `GetStateMachine` asks `GetFactory` for a builder, gives it the unit's settings
 * and takes the finished machine. The builder lives only for that one call, so nothing in the
 * machine may refer to it. A new kind of set needs its own case in the switch.
 */
#include "game/movement/sets/AbstractMovementStateMachineFactory.h"

#include "base/text/Format.h"
#include "game/movement/sets/EnemyMovementStateMachineFactory.h"
#include "game/movement/sets/KorvexMovementStateMachineFactory.h"
#include "game/movement/sets/RuvedMovementStateMachineFactory.h"
#include "game/movement/sets/VaruMovementStateMachineFactory.h"
#include "game/movement/sets/VureverMovementStateMachineFactory.h"
#include "game/movement/sets/VuvaVorMovementStateMachineFactory.h"
#include "game/movement/sets/ZovozizadMovementStateMachineFactory.h"
#include "game/movement/sets/ZuveruzoMovementStateMachineFactory.h"

namespace rooftop {

template<class Factory>
std::unique_ptr<BaseMovementStateMachineFactory> AbstractMovementStateMachineFactory::Make(
	IUnit& unit, ICameraManager& cameras) const
{
	// Each set has to be constructible from these same four arguments to be made here.
	return std::make_unique<Factory>(unit, cameras, _inputManager, _rotationInput);
}

std::unique_ptr<BaseMovementStateMachineFactory> AbstractMovementStateMachineFactory::GetFactory(IUnit& unit)
{
	using enum MovementStateMachineFactoryType;
	const MovementStateMachineFactoryType type = _configuration.GetStateMachineFactoryType(unit);
	switch (type)
	{
		// The enemy set is handed the mock in place of the player's camera.
		case BaseEnemy: return Make<EnemyMovementStateMachineFactory>(unit, _noCamera);
		case BasePlayer:
		case Korvex: return Make<KorvexMovementStateMachineFactory>(unit, _cameraManager);
		case VuvaVor: return Make<VuvaVorMovementStateMachineFactory>(unit, _cameraManager);
		case Varu: return Make<VaruMovementStateMachineFactory>(unit, _cameraManager);
		case Zuveruzo:
		case ZuveruzoVariant: return Make<ZuveruzoMovementStateMachineFactory>(unit, _cameraManager);
		case Ruved: return Make<RuvedMovementStateMachineFactory>(unit, _cameraManager);
		case Vurever: return Make<VureverMovementStateMachineFactory>(unit, _cameraManager);
		case Zovozizad: return Make<ZovozizadMovementStateMachineFactory>(unit, _cameraManager);
	}
	// Reached by a value that no case lists, such as one added to the enum later.
	throw NotImplementedException(Format("Movement factory for ({0}) not implemented", NameOf(type)));
}

std::unique_ptr<ThirdPersonMovementStateMachine> AbstractMovementStateMachineFactory::GetStateMachine(IUnit& unit)
{
	return GetFactory(unit)->GetStateMachine(_configuration.GetStateMachineSettings(unit));
}

} // namespace rooftop

/*
 * Decides which set of states a unit gets and with which settings. Both getters look for an entry
 * of the unit's own through Find, and fall back on the defaults of its team. They do so
 * independently, so an entry can choose a set and still borrow the team's settings.
 */
#include "game/movement/sets/MovementStateMachineFactoryConfiguration.h"

#include "base/text/Format.h"
#include "game/movement/states/ClimbingMovementStates.h"
#include "game/movement/states/FlightMovementState.h"
#include "game/movement/states/FloatInAirMovementState.h"
#include "game/movement/states/FreeFallLandingMovementState.h"
#include "game/movement/states/FreeFallMoveStateSettings.h"
#include "game/movement/states/GliderMovementStates.h"
#include "game/movement/states/GroundedAccelerationMovementState.h"
#include "game/movement/states/GroundedMovementState.h"
#include "game/movement/states/PillarMovementStates.h"
#include "game/movement/states/WallRunningMovementStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

// Names the fields of the structs in the header, so a field renamed there has to be renamed here.
DESCRIBE(ThirdPersonMovementSettings, GroundedSettings, GroundedAccelerationSettings, FreeFallSettings,
	BeginClimbSettings, ClimbSettings, BeginWallRunSettings, WallRunningSettings, OnPillarSettings, FloatInAirSettings,
	GliderSettings, ParachuteSettings, FlightSettings, FlightLandingSettings, VuvaVorLandingMovementStateSettings)
DESCRIBE(UnitMovementFactoryTypeContainer, Id, FactoryType, Settings)
DESCRIBE(MovementStateMachineFactoryConfiguration, UnitMovementFactoryTypeSet, PlayerBaseFactoryType,
	EnemyBaseFactoryType, PlayerBaseFactorySettings, EnemyBaseFactorySettings)

const UnitMovementFactoryTypeContainer* MovementStateMachineFactoryConfiguration::Find(const IUnit& unit) const
{
	// Takes the first entry with the preset's id, so a second entry with the same id has no
	// effect.
	const auto found = std::ranges::find(
		UnitMovementFactoryTypeSet, unit.Stats().Preset().Id, &UnitMovementFactoryTypeContainer::Id);
	return found == UnitMovementFactoryTypeSet.end() ? nullptr : &*found;
}

MovementStateMachineFactoryType MovementStateMachineFactoryConfiguration::GetStateMachineFactoryType(
	const IUnit& unit) const
{
	if (const UnitMovementFactoryTypeContainer* own = Find(unit))
		return own->FactoryType;
	// Whoever isn't a player, neutral units included, gets the enemy default.
	return unit.Team() == UnitType::Player ? PlayerBaseFactoryType : EnemyBaseFactoryType;
}

const ThirdPersonMovementSettings& MovementStateMachineFactoryConfiguration::GetStateMachineSettings(
	const IUnit& unit) const
{
	// An entry without settings falls through: a listed player with FactoryType Korvex and null
	// Settings gets the Korvex set with PlayerBaseFactorySettings.
	if (const UnitMovementFactoryTypeContainer* own = Find(unit); own && own->Settings)
		return *own->Settings;
	const auto& settings = unit.Team() == UnitType::Player ? PlayerBaseFactorySettings : EnemyBaseFactorySettings;
	// The reference returned below must have something to refer to, so a missing default ends in
	// an exception that names the preset.
	if (!settings)
		throw InvalidOperationException(
			Format("There are no movement settings for {0}.", unit.Stats().Preset().Id));
	return *settings;
}

} // namespace rooftop

/*
 * Holds the data that says how units move: a list of entries for particular units, and defaults
 * for players and for enemies. Each entry and each default pairs a set of states with a settings
 * record. The two getters resolve that pair for a unit, and the chosen factory's Build then hands
 * the parts of the record to its states.
 */
#pragma once

#include "base/ids/UnitId.h"
#include "base/records/Describe.h"

namespace rooftop {

class IUnit;
// Declarations are enough for the shared pointers below. Code that reads the figures has to
// include the header of the state.
struct BeginClimbMoveStateSettings;
struct BeginWallRunningMovementStateSettings;
struct ClimbMoveStateSettings;
struct FlightLandingMovementStateSettings;
struct FlightMovementSettings;
struct FloatInAirMovementStateSettings;
struct FreeFallMoveStateSettings;
struct GliderMoveStateSettings;
struct GroundedAccelerationMovementSettings;
struct GroundedMovementSettings;
struct ParachuteMovementSettings;
struct SittingOnPillarStateSettings;
struct VuvaVorLandingMovementStateSettings;
struct WallRunningMovementStateSettings;

// The figures of the states that a set may have. A set needs only those of its own.
struct ThirdPersonMovementSettings
{
	// Also feeds the sprint state in the sets that have one. The movement check demands this part
	// in each record it is given.
	std::shared_ptr<const rooftop::GroundedMovementSettings> GroundedSettings;
	std::shared_ptr<const GroundedAccelerationMovementSettings> GroundedAccelerationSettings;
	// The VuvaVor set gives these to its stomp too, beside the stomp's own settings.
	std::shared_ptr<const FreeFallMoveStateSettings> FreeFallSettings;
	std::shared_ptr<const BeginClimbMoveStateSettings> BeginClimbSettings;
	std::shared_ptr<const ClimbMoveStateSettings> ClimbSettings;
	std::shared_ptr<const BeginWallRunningMovementStateSettings> BeginWallRunSettings;
	std::shared_ptr<const WallRunningMovementStateSettings> WallRunningSettings;
	std::shared_ptr<const SittingOnPillarStateSettings> OnPillarSettings;
	std::shared_ptr<const FloatInAirMovementStateSettings> FloatInAirSettings;
	std::shared_ptr<const GliderMoveStateSettings> GliderSettings;
	std::shared_ptr<const ParachuteMovementSettings> ParachuteSettings;
	std::shared_ptr<const FlightMovementSettings> FlightSettings;
	std::shared_ptr<const FlightLandingMovementStateSettings> FlightLandingSettings;
	// The member bears the name of its type, so the type has to be qualified for the declaration
	// to be valid.
	std::shared_ptr<const rooftop::VuvaVorLandingMovementStateSettings> VuvaVorLandingMovementStateSettings;

	DESCRIBED(ThirdPersonMovementSettings)
};

// The sets of movement states.
enum class MovementStateMachineFactoryType
{
	// The numbers are written out, so moving an entry doesn't change its value.
	BasePlayer = 0,
	BaseEnemy = 1,
	Korvex = 2,
	VuvaVor = 3,
	Varu = 4,
	Zuveruzo = 5,
	Ruved = 6,
	ZuveruzoVariant = 7,
	Vurever = 8,
	Zovozizad = 9,
};
// Repeats the names above; a new set has to be added in both places.
ENUM(MovementStateMachineFactoryType, BasePlayer, BaseEnemy, Korvex, VuvaVor, Varu, Zuveruzo, Ruved, ZuveruzoVariant,
	Vurever, Zovozizad)

struct UnitMovementFactoryTypeContainer
{
	UnitId Id;
	// An entry that leaves this alone gets BasePlayer even for an enemy, since the entry counts
	// before the team.
	MovementStateMachineFactoryType FactoryType = MovementStateMachineFactoryType::BasePlayer;
	std::shared_ptr<const ThirdPersonMovementSettings> Settings; // without them, those of all players or all enemies count

	DESCRIBED(UnitMovementFactoryTypeContainer)
};

// How each kind of unit moves. Who isn't listed moves like all players or, if he is none, like all enemies.
struct MovementStateMachineFactoryConfiguration
{
	List<UnitMovementFactoryTypeContainer> UnitMovementFactoryTypeSet = Empty;
	MovementStateMachineFactoryType PlayerBaseFactoryType = MovementStateMachineFactoryType::BasePlayer;
	MovementStateMachineFactoryType EnemyBaseFactoryType = MovementStateMachineFactoryType::BaseEnemy;
	// Needed by each player without settings of his own; without it GetStateMachineSettings throws
	// for him.
	std::shared_ptr<const ThirdPersonMovementSettings> PlayerBaseFactorySettings;
	std::shared_ptr<const ThirdPersonMovementSettings> EnemyBaseFactorySettings;

	MovementStateMachineFactoryType GetStateMachineFactoryType(const IUnit& unit) const;
	const ThirdPersonMovementSettings& GetStateMachineSettings(const IUnit& unit) const;

	DESCRIBED(MovementStateMachineFactoryConfiguration)

private:
	// Gives null for a unit that isn't listed. The result points into UnitMovementFactoryTypeSet
	// and mustn't outlive its entry.
	const UnitMovementFactoryTypeContainer* Find(const IUnit& unit) const;
};

} // namespace rooftop

/*
 * Looks through the configured movement settings and reports values with which a unit couldn't
 * stand, fall or sprint properly. CheckMovement finds the configuration and sends each settings
 * record through CheckSettings, which passes the optional parts to CheckFall and CheckSprint. All
 * findings go to the one reader, and checking goes on after an error.
 */
#include "base/records/ContentReader.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/ConfigData.h"
#include "game/movement/sets/MovementStateMachineFactoryConfiguration.h"
#include "game/movement/states/FreeFallMoveStateSettings.h"
#include "game/movement/states/GroundedAccelerationMovementState.h"

namespace rooftop {

namespace {

void CheckFall(const FreeFallMoveStateSettings& fall, ContentReader& reader)
{
	if (fall.BeginFallIdVariants.IsEmpty())
		reader.AddError(fall.BeginFallIdVariants, "A fall needs an animation.");
	// The value of the pattern at -1 has to exceed the minimum: with a minimum of 0.5, a value of
	// 0.5 is an error and 0.6 passes.
	if (fall.FallingStateVelocityPattern.Evaluate(-1) <= fall.MinFallingStateToLand)
		reader.AddError(fall.MinFallingStateToLand, "Nobody ever falls fast enough to land.");
}

void CheckSprint(const GroundedAccelerationMovementSettings& sprint, ContentReader& reader)
{
	// Goes over pointers so that the reader is given the field itself, not a local copy.
	for (const float* time : {&sprint.AccelerationTime, &sprint.FastAccelerationTime, &sprint.DeccelerationTime})
		if (*time <= 0)
			reader.AddError(*time, "This takes some time.");
}

void CheckSettings(const std::shared_ptr<const ThirdPersonMovementSettings>& settings, ContentReader& reader)
{
	// Null is no error at this point, since a listed unit may do without settings of its own.
	if (!settings)
		return;
	if (!settings->GroundedSettings)
		reader.Refuse(settings->GroundedSettings, "Everybody stands and walks.");
	if (settings->FreeFallSettings)
		CheckFall(*settings->FreeFallSettings, reader);
	if (settings->GroundedAccelerationSettings)
		CheckSprint(*settings->GroundedAccelerationSettings, reader);
}

// Checks how units move. Settings that a set needs and lacks aren't found here: they are an error when a unit is born.
void CheckMovement(const Assets& assets, const AssetLibrary&, ContentReader& reader)
{
	const auto configs = assets.Find<ConfigData>("ConfigData");
	const auto* movement = configs ? configs->MovementStateMachineFactoryConfiguration.get() : nullptr;
	if (!movement)
		return;
	for (const auto* settings : {&movement->PlayerBaseFactorySettings, &movement->EnemyBaseFactorySettings})
	{
		// A missing record is reported here once; CheckSettings then returns at once on the null.
		if (!*settings)
			reader.AddError(*settings, "This is missing.");
		CheckSettings(*settings, reader);
	}
	for (const UnitMovementFactoryTypeContainer& unit : movement->UnitMovementFactoryTypeSet)
		CheckSettings(unit.Settings, reader);
}

const ContentCheck movementCheck(&CheckMovement);

} // namespace

} // namespace rooftop

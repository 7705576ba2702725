/*
 * Reads and changes the car chase section of the game config. Getters and setters all reach it
 * through Config(), so a value that is set is written into the section itself, and no copy is kept
 * here.
 */
#include "metagame/config/missions/CarChaseMissionConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/CarChaseMissionConfig.h"

namespace rooftop {

float CarChaseMissionConfiguration::DefaultCarTargetColliderSize() const
{
	return Config().DefaultCarColliderSize;
}

void CarChaseMissionConfiguration::SetDefaultCarTargetColliderSize(float size)
{
	Config().DefaultCarColliderSize = size;
}

float CarChaseMissionConfiguration::MissionCarSearchDistance() const
{
	return Config().MissionCarSearchDistance;
}

void CarChaseMissionConfiguration::SetMissionCarSearchDistance(float distance)
{
	Config().MissionCarSearchDistance = distance;
}

float CarChaseMissionConfiguration::GetWebHandleSizeForCharacter(UnitId unitId) const
{
	const CarChaseMissionConfig& config = Config();
	const WebHandleSizeForCharacter* handle = FindFirst(config.OverrideWebHandleSizeForCharacter,
		&WebHandleSizeForCharacter::CharacterId, CharacterId(unitId));
	// An override wins even if its size is 0. Otherwise the default holds, so
	// SetDefaultCarTargetColliderSize(3) also gives 3 to a character without an override.
	return handle ? handle->Size : config.DefaultCarColliderSize;
}

// Const, yet it hands out a mutable section, because the setters write through it.
CarChaseMissionConfig& CarChaseMissionConfiguration::Config() const
{
	return Need(_gameConfigProvider.Get().CarChaseMissionConfig, "CarChaseMissionConfig");
}

} // namespace rooftop

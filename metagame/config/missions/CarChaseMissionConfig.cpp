/*
 * Names the fields of the car chase record and of its handle sizes per hero.
 */
#include "metagame/config/missions/CarChaseMissionConfig.h"

namespace rooftop {

DESCRIBE(WebHandleSizeForCharacter, CharacterId, Size)
DESCRIBE(CarChaseMissionConfig, MissionCarSearchDistance, DefaultCarColliderSize,
	OverrideWebHandleSizeForCharacter)

} // namespace rooftop

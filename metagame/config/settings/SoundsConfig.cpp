/*
 * Lists the fields of SoundsConfig for its record description.
 */
#include "metagame/config/settings/SoundsConfig.h"

namespace rooftop {

DESCRIBE(SoundsConfig, MinTimeToPlayNextStepSound, MinTimeToPlayNextPlayerTakeDamageSound,
	MinTimeToPlayNextEnemyTakeDamageSound)

} // namespace rooftop

/*
 * Names the fields of the hero sense record for DESCRIBE.
 */
#include "metagame/config/heroes/HeroSenseConfig.h"

namespace rooftop {

DESCRIBE(HeroSenseConfig, IsVibrationEnabled, HapticPresetType)

} // namespace rooftop

/*
 * Lists the one field of LanguageSettingsConfig for its record description.
 */
#include "metagame/config/settings/LanguageSettingsConfig.h"

namespace rooftop {

DESCRIBE(LanguageSettingsConfig, Languages)

} // namespace rooftop

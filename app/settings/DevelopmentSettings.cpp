/*
 * Stores the two values a tester sets in the encrypted preferences, each under its own key, while
 * the getters keep returning constants.
 */
#include "app/settings/DevelopmentSettings.h"

#include "engine/preferences/Preferences.h"

namespace rooftop {

void DevelopmentSettings::SetUnitsSpeed(float value)
{
	Preferences::Current().Encrypted.SetFloat("UnitSpeed", value);
}

void DevelopmentSettings::SetCameraSensitivity(float value)
{
	Preferences::Current().Encrypted.SetFloat("CameraSensitivity", value);
}

} // namespace rooftop

#pragma once

#include "game/movement/InputType.h"
#include "metagame/core/ApplicationStoreName.h"

#include <string>

namespace rooftop {

// What the game asks of the phone that it is installed on.
class IDeviceSettingsProvider
{
public:
	virtual ~IDeviceSettingsProvider() = default;

	virtual std::string GetDeviceId() const = 0;                 // made on the first start and kept
	virtual ApplicationStoreName GetApplicationStore() const = 0;
	virtual std::string GetDeviceLocaleCountryCode() const = 0;  // "US" where it is unknown
	virtual std::string GetDeviceLocaleLanguageCode() const = 0; // "en" where it is unknown
	virtual InputType GetInputType() const = 0;                  // a keyboard only where the phone's games run on a PC
};

} // namespace rooftop

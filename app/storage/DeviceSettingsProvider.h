/*
 * One object serves both those who ask for all the settings and those who need just the id. Both
 * ways lead to GetDeviceId, so they can't disagree.
 */
#pragma once

#include "app/storage/IDeviceSettingsProvider.h"
#include "metagame/rules/game/IDeviceIdProvider.h"

namespace rooftop {

class DeviceSettingsProvider final : public IDeviceSettingsProvider, public IDeviceIdProvider
{
public:
	std::string Get() const override { return GetDeviceId(); }
	std::string GetDeviceId() const override;
	ApplicationStoreName GetApplicationStore() const override;
	std::string GetDeviceLocaleCountryCode() const override;
	std::string GetDeviceLocaleLanguageCode() const override;
	InputType GetInputType() const override;
};

} // namespace rooftop

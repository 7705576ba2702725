#include "app/storage/DeviceSettingsProvider.h"

#include "base/Guid.h"
#include "engine/phone/IDevice.h"
#include "engine/preferences/Preferences.h"
#include "studio/DevLogs.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr std::string_view PrefsDeviceIdentityKey = "DeviceId";
constexpr std::string_view GamesOnPcFeature = "com.google.android.play.feature.HPE_EXPERIENCE";

std::string Or(const std::string& code, std::string_view missing)
{
	bool isBlank = code.find_first_not_of(" \t\n\r") == std::string::npos;
	return isBlank ? std::string(missing) : code;
}

} // namespace

std::string DeviceSettingsProvider::GetDeviceId() const
{
	PreferenceEntries& saved = Preferences::Current().Encrypted;
	std::string id = saved.GetText(PrefsDeviceIdentityKey);
	if (!id.empty())
		return id;
	id = Preferences::Current().ReadCopy().GetText(PrefsDeviceIdentityKey);
	if (id.empty())
	{
		DevLogs::Log("Player prefs and storage are empty. This is a new installation. "
			"Generate device identity and store it.");
		id = Guid::New().ToString();
	}
	saved.SetText(PrefsDeviceIdentityKey, id);
	return id;
}

ApplicationStoreName DeviceSettingsProvider::GetApplicationStore() const
{
	const bool isApple = IDevice::Current().Facts().Platform == Platform::Ios;
	return isApple ? ApplicationStoreName::Apple : ApplicationStoreName::Google;
}

std::string DeviceSettingsProvider::GetDeviceLocaleCountryCode() const
{
	return Or(IDevice::Current().Facts().CountryCode, "US");
}

std::string DeviceSettingsProvider::GetDeviceLocaleLanguageCode() const
{
	return Or(IDevice::Current().Facts().LanguageCode, "en");
}

InputType DeviceSettingsProvider::GetInputType() const
{
	const std::vector<std::string>& features = IDevice::Current().Facts().SystemFeatures;
	const bool isOnPc = std::ranges::find(features, GamesOnPcFeature) != features.end();
	return isOnPc ? InputType::KEYBOARD : InputType::TOUCHSCREEN;
}

} // namespace rooftop

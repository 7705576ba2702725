/*
 * Answers questions about the phone from the facts of the current device and from the preferences.
 * The device id is the part that lasts: it is looked for in the encrypted entries, then in the
 * names of the games saved there, then in the same places of the copy, and is made anew if none of
 * these has it. Whatever is found gets stored, so later calls end at the first lookup. The other
 * answers are worked out at each call.
 */
#include "app/storage/DeviceSettingsProvider.h"

#include "app/storage/GameStateStorage.h"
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
	// Blank counts as missing: "" and " \n" both give the fallback, while " de" comes back with
	// its space.
	bool isBlank = code.find_first_not_of(" \t\n\r") == std::string::npos;
	return isBlank ? std::string(missing) : code;
}

// A saved game bears the device's id in its name. Of several the longest one counts.
std::string FindId(const PreferenceEntries& saved)
{
	std::string id = saved.GetText(PrefsDeviceIdentityKey);
	if (!id.empty())
		return id;
	const std::string beginning = GameStateStorage::KeyOf("");
	// Starts at zero, so a game whose text is empty never gives its id. Of two equally long ones
	// the first stays.
	std::size_t longest = 0;
	for (const std::string& key : saved.KeysFrom(beginning))
	{
		const bool isGame = key.find('_', beginning.size()) == std::string::npos; // and not one that was set aside
		if (const std::size_t size = saved.GetText(key).size(); isGame && size > longest)
		{
			longest = size;
			// "GameState_ab12" gives "ab12"; "GameState_ab12_Broken1" has a second underscore and
			// is passed over.
			id = key.substr(beginning.size());
		}
	}
	return id;
}

} // namespace

std::string DeviceSettingsProvider::GetDeviceId() const
{
	PreferenceEntries& saved = Preferences::Current().Encrypted;
	std::string id = saved.GetText(PrefsDeviceIdentityKey);
	if (!id.empty())
		return id;
	// The id is part of the key of the saved game, so a different id would leave that game
	// unfound.
	id = FindId(saved);
	if (id.empty())
		id = FindId(Preferences::Current().ReadCopy());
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

/*
 * Decides which language the game uses: a saved choice first, then the phone's language if the
 * game knows it, then English.
 */
#include "app/settings/LanguageController.h"

#include "base/text/Format.h"
#include "engine/localisation/Localization.h"
#include "engine/phone/IDevice.h"
#include "engine/preferences/Preferences.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr std::string_view SavedLanguageKey = "SavedLanguage";
// Marks that nothing is saved, so no SystemLanguage may have the value -1.
constexpr int NoChoice = -1;

bool IsSpoken(SystemLanguage language)
{
	return std::ranges::any_of(DescriptionOf<SystemLanguage>()->Names,
		[&](const EnumName& name) { return name.Value == static_cast<int>(language); });
}

} // namespace

SystemLanguage LanguageController::Language()
{
	const int saved = Preferences::Current().Plain.GetInt(SavedLanguageKey, NoChoice);
	// The saved number is cast without a look at the known names. Renumbering SystemLanguage would
	// therefore change what players have chosen.
	if (saved != NoChoice)
		return static_cast<SystemLanguage>(saved);
	// The phone's language is not saved, so it is asked for again at each call until SetLanguage
	// is used.
	const SystemLanguage device = IDevice::Current().Facts().SystemLanguage;
	return IsSpoken(device) ? device : SystemLanguage::English;
}

void LanguageController::SetLanguage(SystemLanguage language)
{
	Preferences::Current().Plain.SetInt(SavedLanguageKey, static_cast<int>(language));
	// Localization takes the name of the language, while the preferences keep its number.
	Localization::Current().SetCurrentLanguage(Format("{0}", language));
}

} // namespace rooftop

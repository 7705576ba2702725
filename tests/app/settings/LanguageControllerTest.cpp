/*
 * Checks that the language follows the phone until SetLanguage is called, which also switches
 * Localization and stores the choice.
 */
#include "app/settings/LanguageController.h"
#include "engine/localisation/Localization.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/preferences/Preferences.h"

using namespace rooftop;

TEST(LanguageController, FollowsThePhoneUntilThePlayerChooses)
{
	Context context;
	SystemLanguage& phone = DeviceStandIn::Current().Told.SystemLanguage;
	phone = SystemLanguage::Portuguese;
	EXPECT_EQ(LanguageController::Language(), SystemLanguage::Portuguese);
	// A phone may speak what the game doesn't offer; English stands in then.
	phone = static_cast<SystemLanguage>(15); // German
	EXPECT_EQ(LanguageController::Language(), SystemLanguage::English);

	LanguageController::SetLanguage(SystemLanguage::French);
	EXPECT_EQ(LanguageController::Language(), SystemLanguage::French);
	EXPECT_EQ(Localization::Current().CurrentLanguage(), "French");
	// Saved as the number of the enumeration, so renumbering it would change what players chose.
	EXPECT_EQ(Preferences::Current().Plain.GetInt("SavedLanguage"), 14);
}

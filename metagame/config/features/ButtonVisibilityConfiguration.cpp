/*
 * Decides from the campaign level whether an action button is shown. Both questions go through
 * FindButton, and a family without an entry counts as unrestricted.
 */
#include "metagame/config/features/ButtonVisibilityConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/features/ButtonVisibilityConfig.h"

namespace rooftop {

bool ButtonVisibilityConfiguration::IsButtonVisible(int currentCampaignLevel,
	std::string_view buttonFamily) const
{
	const ButtonVisibilityConfig* button = FindButton(buttonFamily);
	// With a required level of 5 the button is hidden at 4 and visible at 5; without an entry it
	// is visible at any level.
	return !button || currentCampaignLevel >= button->CampaignLevelRequired;
}

bool ButtonVisibilityConfiguration::IsButtonCheckExcluded(std::string_view buttonFamily) const
{
	return !FindButton(buttonFamily);
}

const ButtonVisibilityConfig* ButtonVisibilityConfiguration::FindButton(std::string_view buttonFamily) const
{
	// The names must match exactly, case included.
	return FindFirst(_provider.Get().ButtonVisibilitySet,
		[&](const ButtonVisibilityConfig& button) { return button.ButtonFamily.View() == buttonFamily; });
}

} // namespace rooftop

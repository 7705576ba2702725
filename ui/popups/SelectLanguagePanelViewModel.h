#pragma once

#include "ui/popups/SetLanguageButtonViewModel.h"

namespace rooftop {

// The languages that the player can choose from. They are only added and removed: the view doesn't follow
// other changes of the collection.
struct SelectLanguagePanelViewModel : ComponentViewModelBase
{
	Collection<std::shared_ptr<SetLanguageButtonViewModel>> LanguageButtons;

	SHOWN_WITH(ComponentViewModelBase, (LanguageButtons, Language))
};

} // namespace rooftop

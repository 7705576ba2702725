#pragma once

#include "ui/popups/SetLanguageButtonViewModel.h"

namespace rooftop {

// The languages that the player can choose from.
struct SelectLanguagePanelViewModel : ComponentViewModelBase
{
	Collection<std::shared_ptr<SetLanguageButtonViewModel>> LanguageButtons;

	SHOWN_WITH(ComponentViewModelBase, (LanguageButtons, ListParent))
};

} // namespace rooftop

#pragma once

#include "base/text/SystemLanguage.h"
#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// One language that the player can choose.
struct SetLanguageButtonViewModel : ComponentViewModelBase
{
	Property<std::string> LanguageLabel; // its name in the language itself
	Property<SystemLanguage> Language;
	Property<bool> IsSelected;
	NotifyCommand<SystemLanguage> Select;

	SHOWN_WITH(ComponentViewModelBase, (LanguageLabel, LanguageNameLabel), IsSelected)
};

} // namespace rooftop

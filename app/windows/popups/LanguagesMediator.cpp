/*
 * Applies the player's language at the start, builds a button for each configured language, and
 * keeps the selection and the label of the current language in step with his choice.
 */
#include "app/windows/popups/LanguagesMediator.h"

#include "app/settings/LanguageController.h"
#include "base/text/Format.h"
#include "engine/localisation/Localization.h"
#include "metagame/config/settings/ILanguageSettingsConfiguration.h"

#include <algorithm>

namespace rooftop {

// The language's name in the language itself.
static std::string NameOf(SystemLanguage language)
{
	// The same text is the key to look up and the fallback where there is no translation.
	const std::string name = Format("{0}", language);
	return Localization::Current().Translate(LocalizationId("Languages"), name).value_or(name);
}

// Is to run once, since buttons are added to the list without clearing it.
void LanguagesMediator::Initialize()
{
	const SystemLanguage current = LanguageController::Language();
	Localization::Current().SetCurrentLanguage(Format("{0}", current));
	for (SystemLanguage language : _languages.Languages())
	{
		auto button = std::make_shared<SetLanguageButtonViewModel>();
		button->Language.Set(language);
		button->LanguageLabel.Set(NameOf(language));
		button->IsSelected.Set(language == current);
		Window.LanguageSelector.LanguageButtons.Add(button);
	}
}

void LanguagesMediator::OnShow()
{
	for (const auto& button : Window.LanguageSelector.LanguageButtons)
		WhileShown(button->Select.Subscribe([this](SystemLanguage language) {
			LanguageController::SetLanguage(language);
			// Goes over all buttons, so that the one selected before is switched off too.
			for (const auto& other : Window.LanguageSelector.LanguageButtons)
				other->IsSelected.Set(other->Language.Value() == language);
		}));
	auto showCurrent = [this] {
		const SystemLanguage current = LanguageController::Language();
		// A current language that is not among the configured ones leaves the label as it was.
		if (std::ranges::count(_languages.Languages(), current))
			Window.CurrentLanguage.Set(NameOf(current));
	};
	showCurrent();
	WhileShown(Window.HideLanguagesView.Subscribe(showCurrent));
}

} // namespace rooftop

#pragma once

#include "app/windows/WindowPart.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "ui/popups/SettingsPopupViewModel.h"

namespace rooftop {

class ILanguageSettingsConfiguration;

// The languages among the settings.
class LanguagesMediator final : public WindowPart<SettingsPopupViewModel>, public INeedInitialize
{
public:
	LanguagesMediator(IWindowModelsFactory& windows, const ILanguageSettingsConfiguration& languages)
		: WindowPart(windows), _languages(languages) {}

	// The player's language holds from here on.
	void Initialize() override;

protected:
	void OnShow() override;

private:
	const ILanguageSettingsConfiguration& _languages;
};

} // namespace rooftop

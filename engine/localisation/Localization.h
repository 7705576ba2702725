#pragma once

#include "base/events/Event.h"
#include "base/ids/LocalizationId.h"
#include "base/records/Map.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>

namespace rooftop {

// The game's texts in every language it speaks, found by their terms. `content/localisation` holds one file a
// language. One a context.
class Localization
{
public:
	using Texts = Map<LocalizationId, std::string>;

	static Localization& Current();

	void SetTexts(const std::string& language, Texts texts);
	void SetTexts(const std::string& language, std::shared_ptr<const Texts> texts);

	// English until someone chooses. A language that has no texts shows every term itself, which testers use.
	const std::string& CurrentLanguage() const { return _currentLanguage; }
	void SetCurrentLanguage(std::string_view language);
	Event<> LanguageChanged;

	// Nothing for a term that this language doesn't know.
	std::optional<std::string> Translate(const LocalizationId& term) const;
	std::optional<std::string> Translate(const LocalizationId& term, const std::string& language) const;

private:
	Map<std::string, std::shared_ptr<const Texts>> _languages;
	std::string _currentLanguage = "English";
};

} // namespace rooftop

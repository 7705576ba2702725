/*
 * Keeps one shared, read-only table of texts for each language and looks terms up in it. A missing
 * or empty term gives nothing, a language without a table gives the term itself, and a table
 * without the term gives nothing.
 */
#include "engine/localisation/Localization.h"

#include "base/Context.h"

namespace rooftop {

Localization& Localization::Current() { return Context::Current().Get<Localization>(); }

void Localization::SetTexts(const std::string& language, Texts texts)
{
	SetTexts(language, std::make_shared<const Texts>(std::move(texts)));
}

void Localization::SetTexts(const std::string& language, std::shared_ptr<const Texts> texts)
{
	// Replaces an earlier table of that language without raising LanguageChanged.
	_languages[language] = std::move(texts);
}

void Localization::SetCurrentLanguage(std::string_view language)
{
	if (language == _currentLanguage)
		return;
	// Set before the event, so that listeners already get texts in the new language.
	_currentLanguage = language;
	LanguageChanged.Raise();
}

std::optional<std::string> Localization::Translate(const LocalizationId& term) const
{
	return Translate(term, _currentLanguage);
}

std::optional<std::string> Localization::Translate(const LocalizationId& term,
	const std::string& language) const
{
	if (term.IsMissingOrEmpty())
		return std::nullopt;
	const std::shared_ptr<const Texts>* texts = _languages.Find(language);
	if (!texts)
		return std::string(term.View());
	const std::string* text = (*texts)->Find(term);
	return text ? std::optional(*text) : std::nullopt;
}

} // namespace rooftop

/*
 * Holds a term and looks its text up at each reading, so a change of language needs no update
 * here.
 */
#include "engine/localisation/LocalizedString.h"

#include "base/records/Describe.h"
#include "engine/localisation/Localization.h"

namespace rooftop {

std::string LocalizedString::ToString() const
{
	return Localization::Current().Translate(_term).value_or("");
}

static constexpr WordForm TermForm{
	[](const void* value, std::string& text) {
		// Documents get the term rather than its translation, whatever language is current. False
		// tells that the term is missing.
		const LocalizationId& term = static_cast<const LocalizedString*>(value)->Term();
		text += term.View();
		return !term.IsMissing();
	},
	[](void* value, std::string_view text) {
		*static_cast<LocalizedString*>(value) = LocalizedString(LocalizationId(text));
	}};

constinit const Description ValueDescription<LocalizedString>::Info =
	DescribeWord<LocalizedString>("localized text", TermForm);

} // namespace rooftop

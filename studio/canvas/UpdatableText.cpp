/*
 * Fills a label either with a translated phrase or with formatted values, and does nothing without
 * a label.
 */
#include "studio/canvas/UpdatableText.h"

#include "engine/canvas/Label.h"
#include "engine/localisation/Localization.h"

namespace rooftop {

DESCRIBE(UpdatableText, Text, Pattern, Frase)

void UpdatableText::Show(std::span<const FormatArgument> values) const
{
	if (!Text)
		return;
	if (std::optional<std::string> phrase = Localization::Current().Translate(Frase))
		Text->Text = std::move(*phrase);
	else
		Text->Text = FormatAll(Pattern.empty() ? "{0}" : Pattern, values);
}

} // namespace rooftop

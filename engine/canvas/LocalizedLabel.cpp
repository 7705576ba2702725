/*
 * Writes a term, filled with its parameters, into the Label on the same object: when enabled, when
 * SetTerm is called and when the language changes.
 */
#include "engine/canvas/LocalizedLabel.h"

#include "engine/localisation/Localization.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(LocalizedLabel, Component, Term)

void LocalizedLabel::SetTerm(LocalizationId term)
{
	Term = LocalizedString(term);
	Refresh();
}

void LocalizedLabel::Refresh()
{
	if (Label* label = Object().Find<Label>())
		label->Text = _params.Fill(Term.ToString());
}

void LocalizedLabel::WhenEnabled()
{
	// Without a term, the label keeps the text it has.
	if (!Term.Term().IsMissing())
		Refresh();
	_language = Localization::Current().LanguageChanged.Subscribe([this] {
		if (!Term.Term().IsMissing())
			Refresh();
	});
}

} // namespace rooftop

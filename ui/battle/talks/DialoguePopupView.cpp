/*
 * Shows a message with its author's name in colour and lets the panel appear, stay and vanish. The
 * details are kept, so that a change of language can write the text again without starting the
 * panel anew.
 */
#include "ui/battle/talks/DialoguePopupView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/localisation/Localization.h"
#include "studio/canvas/StyledText.h"
#include "ui/effects/PassingPanel.h"

namespace rooftop {

DESCRIBE_DERIVED(DialoguePopupView, ViewBase, AuthorColor, Message, MessagePanel, RevealDuration, HideDuration)

void DialoguePopupView::ShowMessage(const MessageDetails& details)
{
	_shown = details;
	ChangeLocalization();
	_reveal.Start(PassingPanel::Show(*MessagePanel, RevealDuration, details.Duration, HideDuration));
}

void DialoguePopupView::ChangeLocalization()
{
	const Localization& texts = Localization::Current();
	// A missing translation leaves its part empty, but the colon stays.
	Message->Text = StyledText::SetColorAndOpacity(texts.Translate(_shown.Author).value_or(""), AuthorColor) + ": "
		+ texts.Translate(_shown.Message).value_or("");
}

} // namespace rooftop

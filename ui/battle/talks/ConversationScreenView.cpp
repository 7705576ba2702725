/*
 * Plays a talk line by line: ShowDialog translates a line and starts the flow that types it, and
 * RequestNextAction asks the view model for what follows. The request comes when the waiting time
 * after the last letter is over, when the player skips a finished line, or at once for an empty
 * one. _isMessageCompleted tells the two kinds of skip apart.
 */
#include "ui/battle/talks/ConversationScreenView.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/localisation/Localization.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(ShortAnswerButtonView, Button, ShortAnswerImage, Label)
DESCRIBE_DERIVED(ConversationScreenView, ViewBase, ShortAnswers, DividerImage, CharacterNameLabel, DialogMessageLabel,
	SkipDialogButton)

void ConversationScreenView::OnBind()
{
	for (int i = 0; i < ShortAnswers.Count(); ++i)
		OnClick(*ShortAnswers[i].Button, [this, i] { ViewModel()->ClickShortAnswerButton.Execute(i); });
	OnClick(*SkipDialogButton, [this] { SkipDialog(); });
}

void ConversationScreenView::SetShortAnswer(const ConversationResponseShortAnswerData& answer, int index)
{
	ShortAnswerButtonView& button = ShortAnswers[index];
	button.Label->SetTerm(answer.Message);
	button.ShortAnswerImage->Sprite = answer.Icon;
	button.Button->Object().SetActive(true);
}

void ConversationScreenView::HideAnswerButtons()
{
	for (const ShortAnswerButtonView& button : ShortAnswers)
		button.Button->Object().SetActive(false);
}

void ConversationScreenView::ShowDialog(const ConversationResponseData& line)
{
	// Otherwise the old line could still write into the label or ask for the next action.
	_typing.Stop();
	SetDialogActive(true);
	_dialogMessageTerm = line.UnitMessage;
	_dialogMessage = Localization::Current().Translate(_dialogMessageTerm).value_or("");
	CharacterNameLabel->SetTerm(line.UnitName);
	_isMessageCompleted = _dialogMessage.empty();
	if (_isMessageCompleted)
		ViewModel()->RequestNextAction.Execute();
	else
		_typing = Flows().Start(TypeMessage());
}

void ConversationScreenView::HideDialog()
{
	_typing.Stop();
	SetDialogActive(false);
}

// The typing goes on in the new language.
void ConversationScreenView::ChangeLocalization()
{
	// TypeMessage reads this text anew at each letter, so its count goes on in the new text.
	_dialogMessage = Localization::Current().Translate(_dialogMessageTerm).value_or("");
	DialogMessageLabel->Text = _dialogMessage;
}

// The first press completes the line, which then stays; the next one goes on.
void ConversationScreenView::SkipDialog()
{
	// Also ends the wait after a typed line, which would otherwise send a request of its own.
	_typing.Stop();
	if (std::exchange(_isMessageCompleted, true))
		ViewModel()->RequestNextAction.Execute();
	else
		DialogMessageLabel->Text = _dialogMessage;
}

void ConversationScreenView::SetDialogActive(bool isActive)
{
	CharacterNameLabel->Object().SetActive(isActive);
	DialogMessageLabel->Object().SetActive(isActive);
	DividerImage->SetActive(isActive);
}

// The letters to come are there already, but transparent, so that the text never moves.
Flow<> ConversationScreenView::TypeMessage()
{
	std::string& shown = DialogMessageLabel->Text;
	for (int letters = 1; letters <= CountLetters(_dialogMessage); ++letters)
	{
		// At the second letter of "Hello" the tag goes in between "He" and "llo"; at the last
		// letter there is nothing left to hide.
		shown = _dialogMessage;
		if (const std::size_t end = EndOfLetters(shown, letters); end < shown.size())
			shown.insert(end, "<alpha=#00>");
		co_await Seconds(ViewModel()->TypingDelay.Value());
	}
	// Set before the wait, so that a press during it goes on to the next line.
	_isMessageCompleted = true;
	co_await Seconds(ViewModel()->WaitingTime.Value());
	ViewModel()->RequestNextAction.Execute();
}

} // namespace rooftop

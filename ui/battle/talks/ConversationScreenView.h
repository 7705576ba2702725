#pragma once

#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"
#include "ui/battle/talks/ConversationScreenViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Image;
class Label;
class LocalizedLabel;

// What the player can answer.
struct ShortAnswerButtonView
{
	Ref<rooftop::Button> Button;
	Ref<Image> ShortAnswerImage;
	Ref<LocalizedLabel> Label;

	DESCRIBED(ShortAnswerButtonView)
};

// Types what is said, letter by letter. Hiding the screen ends the typing.
class ConversationScreenView : public View<ConversationScreenView, ConversationScreenViewModel>
{
public:
	List<ShortAnswerButtonView> ShortAnswers; // no talk may offer more
	Ref<SceneObject> DividerImage;
	Ref<LocalizedLabel> CharacterNameLabel;
	Ref<Label> DialogMessageLabel;
	Ref<Button> SkipDialogButton;

	void SetShortAnswer(const ConversationResponseShortAnswerData& answer, int index);
	void HideAnswerButtons();

	void ShowDialog(const ConversationResponseData& line);
	void HideDialog();
	void ChangeLocalization();

	DESCRIBED(ConversationScreenView)

protected:
	void OnBind() override;

private:
	void SkipDialog();
	void SetDialogActive(bool isActive);
	Flow<> TypeMessage();

	LocalizationId _dialogMessageTerm;
	std::string _dialogMessage;
	bool _isMessageCompleted = false;
	Task<> _typing;
};

} // namespace rooftop

#pragma once

#include "base/maths/Color.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/talks/DialoguePopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Label;

// Shows one message at a time: a new one takes the place of the one before.
class DialoguePopupView : public View<DialoguePopupView, DialoguePopupViewModel>
{
public:
	Color AuthorColor;
	Ref<Label> Message;
	Ref<rooftop::CanvasGroup> MessagePanel;
	float RevealDuration = 0; // seconds
	float HideDuration = 0;

	void ShowMessage(const MessageDetails& details);
	void ChangeLocalization();

	DESCRIBED(DialoguePopupView)

private:
	MessageDetails _shown;
	CoroutineContainer _reveal; // goes on while the popup is hidden
};

} // namespace rooftop

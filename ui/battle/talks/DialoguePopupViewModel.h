/*
 * Brings messages and changes of language to the popup. A message carries ids instead of texts, so
 * it can be translated again while it shows.
 */
#pragma once

#include "base/ids/LocalizationId.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

struct MessageDetails
{
	LocalizationId Author;
	LocalizationId Message;
	float Duration = 0; // seconds
};

// The dialogue over the radio.
struct DialoguePopupViewModel : PopupViewModelBase
{
	NotifyCommand<MessageDetails> ShowMessage;
	ActionCommand ChangeLocalization;

	SHOWN_WITH(PopupViewModelBase, ShowMessage, ChangeLocalization)
};

} // namespace rooftop

#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/talks/DialoguePopupViewModel.h"

namespace rooftop {

class IWindowProvider;
class SignalBus;

// Shows what somebody says over the radio, in the language that the player reads.
class DialoguePopupViewMediator final : public WindowMediator<DialoguePopupViewModel>
{
public:
	DialoguePopupViewMediator(IWindowModelsFactory& windows, IWindowProvider& views, SignalBus& game);

private:
	Subscription _message;
	Subscription _language;
};

} // namespace rooftop

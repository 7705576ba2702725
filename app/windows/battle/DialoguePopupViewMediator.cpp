/*
 * Hands radio messages from the signal bus to the popup's model, with author, text and duration,
 * and tells it when the language changes. Both subscriptions begin in the constructor and don't
 * depend on whether the popup is shown.
 */
#include "app/windows/battle/DialoguePopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "engine/localisation/Localization.h"
#include "game/signals/MissionMessageSignals.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

DialoguePopupViewMediator::DialoguePopupViewMediator(IWindowModelsFactory& windows, IWindowProvider& views,
	SignalBus& game)
	: WindowMediator(windows),
	  _message(game.Subscribe<WalkieTalkieMessageSignal>([this](const WalkieTalkieMessageSignal& message) {
		  Window.ShowMessage.Execute({message.Author, message.Message, message.Duration});
	  })),
	  _language(Localization::Current().LanguageChanged.Subscribe([this] { Window.ChangeLocalization.Execute(); }))
{
	views.GetPopup<DialoguePopupViewModel>(true); // somebody may speak before the popup is first shown
}

} // namespace rooftop

/*
 * Opens the conversation screen and keeps the caller waiting until it reports that it hides.
 */
#include "game/interactions/talks/ConversationService.h"

#include "engine/flow/Waits.h"
#include "ui/battle/talks/ConversationScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

Flow<> ConversationService::ShowConversation(ConversationId id)
{
	// Set before the screen shows, or CurrentConversationId would still name the previous talk
	// while it opens.
	_current = id;
	const std::shared_ptr<ConversationScreenViewModel> screen = _windows.GetScreen<ConversationScreenViewModel>();
	bool isHidden = false;
	const Subscription end = screen->Hide.Subscribe([&isHidden] { isHidden = true; }); // it may end in its very start
	_navigator.Show(screen);
	while (!isHidden)
		co_await NextUpdate();
}

} // namespace rooftop

/*
 * Turns the fade popup's callback into something a flow can await, and lets one more update pass
 * before it ends.
 */
#include "game/flow/scenes/CoverScreen.h"

#include "engine/flow/CompletionSource.h"
#include "engine/flow/Waits.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/popups/FadePopupViewModel.h"

namespace rooftop {

Flow<> CoverScreen(IUINavigator& navigator)
{
	const CompletionSource<> covered;
	navigator.Show<FadePopupViewModel>(true, [covered] { covered.Succeed(); });
	co_await covered.Task();
	co_await NextUpdate();
}

} // namespace rooftop

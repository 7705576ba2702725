#include "app/testing/CheatMenuPresenter.h"

#include "app/testing/IDebugOptionsPanel.h"
#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"

namespace rooftop {

DESCRIBE_DERIVED(CheatMenuPresenter, Component, ShowAction)
RULE(CheatMenuPresenter, ShowAction, Defines("button"))

void CheatMenuPresenter::Construct(IInputManager& input, IDebugOptionsPanel& panel)
{
	input.States().OnSetState.Subscribe([this, &panel](std::string_view action, ButtonState state, float) {
		if (state != ButtonState::Press || action != ShowAction)
			return;
		if (panel.IsVisible())
			panel.Hide();
		else
			panel.Show();
	}).EndWith(*this);
}

} // namespace rooftop

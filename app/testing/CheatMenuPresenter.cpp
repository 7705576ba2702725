/*
 * Connects an input action with the panel of debug options, so that one button both opens and
 * closes it.
 */
#include "app/testing/CheatMenuPresenter.h"

#include "app/testing/IDebugOptionsPanel.h"
#include "app/testing/WhenPressed.h"
#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE_DERIVED(CheatMenuPresenter, Component, ShowAction)
RULE(CheatMenuPresenter, ShowAction, Defines("button"))

void CheatMenuPresenter::Construct(IInputManager& input, IDebugOptionsPanel& panel)
{
	// The callback keeps a reference to the panel, which therefore has to outlive it.
	WhenPressed(*this, input, ShowAction, [&panel] {
		if (panel.IsVisible())
			panel.Hide();
		else
			panel.Show();
	});
}

} // namespace rooftop

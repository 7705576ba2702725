#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class IDebugOptionsPanel;
class IInputManager;

// Shows and hides the testers' options at the press of an action's button.
class CheatMenuPresenter : public Component
{
public:
	std::string ShowAction;

	void Construct(IInputManager& input, IDebugOptionsPanel& panel);

	DESCRIBED(CheatMenuPresenter)
};

} // namespace rooftop

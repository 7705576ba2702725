#pragma once

#include "base/events/Event.h"

namespace rooftop {

struct TutorialStep;

// Leads new players through the menus, one step at a time.
class ITutorialController
{
public:
	virtual ~ITutorialController() = default;

	Event<const TutorialStep*> StepUpdate; // another one is current; null for none

	virtual const TutorialStep* CurrentStep() const = 0;
};

} // namespace rooftop

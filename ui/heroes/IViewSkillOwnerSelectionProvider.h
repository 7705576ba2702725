#pragma once

#include "base/events/Event.h"
#include "base/text/Text.h"

namespace rooftop {

// Whose skills the screens show: those of a hero or of a gadget.
class IViewSkillOwnerSelectionProvider
{
public:
	virtual ~IViewSkillOwnerSelectionProvider() = default;

	Event<Text> SkillOwnerSelected; // missing for none, as below

	virtual Text SelectedSkillOwnerId() const = 0;
};

} // namespace rooftop

#pragma once

#include "base/maths/Vector3.h"
#include "ui/battle/messages/MessageViewSettings.h"
#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// One floating text of combat. Its class tells the view.
struct CombatMessageViewModel : ComponentViewModelBase
{
	bool IsPooled = false; // the text has gone and may be used again
	NotifyCommand<MessageViewInfo, int, Vector3, Vector3> Setup; // look, value, place in the world, direction of the hit
	ActionCommand Move;

	SHOWN_WITH(ComponentViewModelBase, Setup, Move)

protected:
	CombatMessageViewModel() = default;
};

} // namespace rooftop

#pragma once

#include "ui/battle/input/QTEButtonView.h"
#include "ui/core/ViewList.h"

namespace rooftop {

// Lies over the play view while there are buttons that must be hit in time.
class QuickTimeEventsPopupView : public View<QuickTimeEventsPopupView, QuickTimeEventsPopupViewModel>
{
public:
	ViewList<QTEButtonView> Buttons;

	DESCRIBED(QuickTimeEventsPopupView)
};

} // namespace rooftop

#pragma once

#include "base/maths/Vector3.h"
#include "ui/battle/marks/IndicatorViewModel.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

class Camera;
class Rectangle;

// The markers of targets, on and off the screen.
struct IndicatorsPopupViewModel : PopupViewModelBase
{
	// Whoever adds or removes a marker also executes the command below, which is what the view hears.
	Collection<std::shared_ptr<IndicatorViewModel>> Indicators;
	NotifyCommand<std::shared_ptr<IndicatorViewModel>> AddIndicator;
	NotifyCommand<std::string> RemoveIndicator;    // by its id

	Property<Ref<Camera>> MainCamera;
	Property<Vector3> WebIndicatorPosition;        // where the hero's web would go
	Property<bool> IsWebIndicatorVisible;
	Property<bool> IsWebIndicatorHasMissionStyle;  // with a line from the chased car to the zip button
	Property<Ref<Rectangle>> CarIndicator;
	Property<Ref<Rectangle>> ZipButton;

	SHOWN_WITH(PopupViewModelBase, WebIndicatorPosition, (IsWebIndicatorVisible, WebIndicator),
		(IsWebIndicatorHasMissionStyle, WebIndicatorStyle), AddIndicator, RemoveIndicator)
};

} // namespace rooftop

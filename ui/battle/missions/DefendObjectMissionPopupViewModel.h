#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// The state of what has to be defended.
struct DefendObjectMissionPopupViewModel : PopupViewModelBase
{
	Property<SpriteAssetId> UnitImage;
	Property<LocalizationId> UnitName;
	Property<LocalizationId> ProgressLabelKey; // takes the percentage
	Property<float> Duration;                  // seconds
	Property<float> TimeLeft;                  // seconds that are over: it counts up
	Property<float> MaxHealth;
	Property<float> Health;
	NotifyCommand<bool> EnablePopup;
	Property<bool> DefendMissionActivated;

	SHOWN_WITH(PopupViewModelBase, UnitImage, UnitName, TimeLeft, Health, EnablePopup)
};

} // namespace rooftop

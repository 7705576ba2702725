#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "ui/notifications/ProgressionExperienceNotificationViewModel.h"

namespace rooftop {

// Experience gained in a district.
struct DistrictProgressionExperienceNotificationViewModel : ProgressionExperienceNotificationViewModel
{
	Property<SpriteAssetId> DistrictIcon;
	Property<SpriteAssetId> Background;
	Property<SpriteAssetId> SliderBg;
	NotifyCommand<Color, Color> SetBarBgColor;   // from left to right
	Property<SpriteAssetId> SliderFill;
	NotifyCommand<Color, Color> SetBarFillColor;
	Property<LocalizationId> TitleKey;           // the district's name
	ActionCommand ChangeLocalization;            // the language is another one now

	SHOWN_WITH(ProgressionExperienceNotificationViewModel, DistrictIcon, Background, SliderBg, SetBarBgColor, SliderFill,
		SetBarFillColor, (TitleKey, Title), ChangeLocalization)
};

} // namespace rooftop

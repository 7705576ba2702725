#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "ui/core/NotificationViewModelBase.h"

namespace rooftop {

// A banner with an icon and a line of text. All values are set before `ShowNotification`.
struct TextNotificationViewModel : NotificationViewModelBase
{
	Color MainColor;
	Color TextColor;
	SpriteAssetId MissionIcon;
	LocalizationId NotificationLabel;

	SHOWN_WITH(NotificationViewModelBase, ShowNotification)
};

} // namespace rooftop

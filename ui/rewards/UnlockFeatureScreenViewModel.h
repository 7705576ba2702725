/*
 * Carries the icon and the three texts that announce a feature, and pairs each property with the
 * member of the view that displays it. `Close` isn't paired, since the view's button executes it.
 */
#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A feature that was unlocked.
struct UnlockFeatureScreenViewModel : ScreenViewModelBase
{
	Property<SpriteAssetId> BodyIcon;
	Property<LocalizationId> LocalizedHeaderTextKey;
	Property<LocalizationId> LocalizedBodyTextKey;
	Property<LocalizationId> LocalizedBottomTextKey;
	ActionCommand Close;

	// The second name of a pair must match a member of UnlockFeatureScreenView.
	SHOWN_WITH(ScreenViewModelBase, (BodyIcon, BodyImage), (LocalizedHeaderTextKey, HeaderText),
		(LocalizedBodyTextKey, BodyText), (LocalizedBottomTextKey, BottomText))
};

} // namespace rooftop

#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A skin that was unlocked.
struct UnlockSkinScreenViewModel : ScreenViewModelBase
{
	CharacterSkinId SkinId;
	int DescriptionCount = 0; // the number that the description takes
	Property<SpriteAssetId> SkinIcon;
	Property<LocalizationId> DescriptionKey;
	ActionCommand Close;

	SHOWN_WITH(ScreenViewModelBase, (SkinIcon, Icon), DescriptionKey)
};

} // namespace rooftop

#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Vector2.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// Covers the screen from the start until the first mission.
struct LoadingPopupViewModel : PopupViewModelBase
{
	Property<SpriteAssetId> SplashImage;
	Property<SpriteAssetId> LogoImage;
	Property<SpriteAssetId> AdditionalLogoImage; // none hides it
	Property<Vector2> LogoOffset;                // from where the template has it
	Property<Vector2> ProgressBarOffset;
	Property<Vector2> AdditionalLogoOffset;
	Property<Vector2> AdditionalLogoSize;
	NotifyCommand<float, float, float> UpdateProgress; // a value from 0 to 1, seconds before and after the move

	SHOWN_WITH(PopupViewModelBase, (SplashImage, Splash), (LogoImage, Logo), AdditionalLogoImage, LogoOffset,
		ProgressBarOffset, AdditionalLogoOffset, AdditionalLogoSize, (UpdateProgress, OnUpdateProgress))
};

} // namespace rooftop

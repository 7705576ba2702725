#pragma once

#include "engine/canvas/Image.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/core/View.h"
#include "ui/popups/LoadingPopupViewModel.h"

namespace rooftop {

class Rectangle;
class Slider;

class LoadingPopupView : public View<LoadingPopupView, LoadingPopupViewModel>
{
public:
	Ref<Rectangle> LogoRoot;
	Ref<Rectangle> ProgressBarRoot;
	Ref<Image> Splash;
	Ref<Image> Logo;
	Ref<Image> AdditionalLogo;
	Ref<Slider> ProgressBar; // from 0 to 1

	void SetAdditionalLogoImage(const SpriteAssetId& sprite);

	// These move from where the parts stand now, so they add up when the view is bound again.
	void SetLogoOffset(Vector2 offset);
	void SetProgressBarOffset(Vector2 offset);
	void SetAdditionalLogoOffset(Vector2 offset);
	void SetAdditionalLogoSize(Vector2 size);

	// The newest request wins.
	void OnUpdateProgress(float value, float delayBefore, float delayAfter);

	// Unlike other windows it shows or hides again, and calls back, even if it is shown or hidden already.
	void Show(const CompleteAction& onComplete) override;
	void Hide(const CompleteAction& onComplete) override;

	DESCRIBED(LoadingPopupView)

private:
	void FitSplash();
	Flow<> MoveProgress(float value, float delayBefore, float delayAfter);

	CoroutineContainer _progress; // goes on while the popup is hidden
};

} // namespace rooftop

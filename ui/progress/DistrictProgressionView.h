/*
 * Declares the district screen, whose panels are bound to the nested view models and whose
 * animations are played by a separate part.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "engine/tween/Sequence.h"
#include "ui/core/View.h"
#include "ui/progress/DistrictProgressionViewModel.h"

namespace rooftop {

class DistrictProgressionCountersView;
class DistrictProgressionHeaderButtonsView;
class DistrictProgressionProgressView;
class DistrictProgressionRewardsView;
class DistrictProgressionViewAnimation;

class DistrictProgressionView : public View<DistrictProgressionView, DistrictProgressionViewModel>
{
public:
	Ref<Button> CloseButton;
	Ref<Image> Background;
	Ref<DistrictProgressionHeaderButtonsView> HeaderButtonsView;
	Ref<DistrictProgressionProgressView> ProgressView;
	Ref<DistrictProgressionCountersView> CountersView;
	Ref<DistrictProgressionRewardsView> RewardsView;
	Ref<DistrictProgressionViewAnimation> ViewAnimation;

	// The action runs 0.25 seconds in, when the fade is at full opacity, not at the end of the
	// animation.
	void PlayOpenAnimation(const CompleteAction& middleAction);
	void PlayFadeInOutAnimation(const CompleteAction& middleAction);
	void PlayBackgroundAnimation();
	void ResetFade();

	DESCRIBED(DistrictProgressionView)

protected:
	void OnBind() override;

private:
	// The open or fade animation started last, kept so that the next one can kill it.
	Sequence _sequence;
};

} // namespace rooftop

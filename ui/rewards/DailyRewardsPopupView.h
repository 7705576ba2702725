/*
 * Declares the reward calendar: a popup with a claim button around a nested view that lists the
 * day cells.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "engine/tween/Sequence.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/rewards/DailyRewardView.h"

namespace rooftop {

class DistrictProgressionRewardViewAnimation;

class DailyRewardsView : public View<DailyRewardsView, DailyRewardsViewModel>
{
public:
	ViewList<DailyRewardView> Items;

	DESCRIBED(DailyRewardsView)
};

// The calendar of rewards.
class DailyRewardsPopupView : public View<DailyRewardsPopupView, DailyRewardsPopupViewModel>
{
public:
	Ref<Button> CloseButton;
	Ref<DailyRewardsView> RewardsView;
	Ref<Image> BackgroundImage;
	Ref<Image> RewardWrapperImage;
	Ref<Button> ButtonClaim;
	Ref<SceneObject> ButtonTransform;  // throbs
	Ref<Image> ButtonImage;
	Ref<DistrictProgressionRewardViewAnimation> ButtonAnimation;

	void SetRewardWrapperColor(const Color& color);
	void SetIsCollectButtonActive(bool isActive);

	// The throb repeats without end, so it has to be stopped here. It starts again only through
	// SetIsCollectButtonActive with true.
	void WhenDisabled() override { _throb.Kill(); }

	DESCRIBED(DailyRewardsPopupView)

protected:
	void OnBind() override;

private:
	Sequence _throb;
};

} // namespace rooftop

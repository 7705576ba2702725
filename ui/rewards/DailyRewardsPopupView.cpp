/*
 * Binds the reward calendar popup and animates its claim button. The throb is an endless sequence
 * kept in _throb, which is killed before a new one starts and when the popup is disabled.
 */
#include "ui/rewards/DailyRewardsPopupView.h"

#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "ui/progress/DistrictProgressionRewardViewAnimation.h"

namespace rooftop {

DESCRIBE_DERIVED(DailyRewardsView, ViewBase, Items)
DESCRIBE_DERIVED(DailyRewardsPopupView, ViewBase, CloseButton, RewardsView, BackgroundImage, RewardWrapperImage,
	ButtonClaim, ButtonTransform, ButtonImage, ButtonAnimation)

void DailyRewardsPopupView::OnBind()
{
	OnClick(*CloseButton, ViewModel()->Close);
	OnClick(*ButtonClaim, ViewModel()->ClaimReward);
	BindChild(*RewardsView, ViewModel()->RewardsViewModel);
}

void DailyRewardsPopupView::SetRewardWrapperColor(const Color& color) { RewardWrapperImage->Color = color; }

void DailyRewardsPopupView::SetIsCollectButtonActive(bool isActive)
{
	SetShown(ButtonClaim, isActive);
	if (!isActive)
		return;
	// Two sequences would otherwise pull at the same scale.
	_throb.Kill();
	_throb = Sequence::Create();
	// One round takes 1.3 seconds: three quick steps of 0.1 to 1.1, 1.05 and 1.1, then a slow
	// return to normal size.
	for (const auto& [scale, seconds] : {std::pair(1.1f, 0.1f), std::pair(1.05f, 0.1f), std::pair(1.1f, 0.1f), std::pair(1.0f, 1.0f)})
		_throb.Append(ObjectTweens::ScaleTo(*ButtonTransform, Vector3::One * scale, seconds));
	_throb.SetLoops(-1).SetUnscaled();
	ButtonAnimation->PlayStartAnimation();
	ButtonAnimation->PlayLoopAnimation();
}

} // namespace rooftop

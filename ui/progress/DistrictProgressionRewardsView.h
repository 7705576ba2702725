#pragma once

#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/progress/DistrictProgressionRewardView.h"

namespace rooftop {

class RewardRow;

// The row of rewards. The next big one that is out of sight stands pinned beside it.
class DistrictProgressionRewardsView : public View<DistrictProgressionRewardsView, DistrictProgressionRewardsViewModel>
{
public:
	ViewList<DistrictProgressionBaseRewardView> Items;
	Ref<RewardRow> Track;
	Ref<SceneObject> LastRewardParent; // the place of the pinned one
	Ref<Image> LeftShadow;
	Ref<Image> RightShadow;

	void SnapToCurrentElement(int level);
	void FirstStart(int count, const CompleteAction& onComplete);
	void ResetSettings() { _pinnedLevel = None; }

	void Update() override;

	DESCRIBED(DistrictProgressionRewardsView)

private:
	static constexpr int None = -1;

	void ShadeEnds();
	void PinNextBigReward();
	void PutBack(SceneObject& cell, int level);
	void Pin(SceneObject& cell, int level);

	int _pinnedLevel = None;
};

} // namespace rooftop

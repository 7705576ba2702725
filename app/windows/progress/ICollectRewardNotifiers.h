#pragma once

namespace rooftop {

struct DistrictId;
struct IContent;
struct LocalizationId;

// They show the popup of a reward that the player has just collected, or fill it anew while it stands. The next level is
// the one whose reward the popup offers to collect then; -1 where there is none.

class IBattlePassCollectRewardNotifier
{
public:
	virtual ~IBattlePassCollectRewardNotifier() = default;

	virtual void Notify(const IContent& rewardContent, const LocalizationId& rewardLabelKey, int nextRewardLevel) = 0;
};

class IDistrictProgressionCollectRewardNotifier
{
public:
	virtual ~IDistrictProgressionCollectRewardNotifier() = default;

	virtual void Notify(const IContent& droppedRewardContent, const LocalizationId& droppedRewardLabelKey,
		bool isNextRewardAds, const DistrictId& districtId, int nextRewardLevel) = 0;
};

} // namespace rooftop

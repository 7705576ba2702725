#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "base/records/Describe.h"

namespace rooftop {

// The layouts of the calendar. In the default one players tap on the day, in the others on a button.
enum class DailyRewardViewType
{
	Default = 0,
	Variant1 = 1,
	Variant2 = 2,
};
ENUM(DailyRewardViewType, Default, Variant1, Variant2)

struct DailyRewardViewConfig
{
	DailyRewardViewType Type = DailyRewardViewType::Default;
	SpriteAssetId BackgroundSprite;
	Color RewardWrapperColor;
	SpriteAssetId HighlightedBorder; // of highlighted days, like the next one
	SpriteAssetId HighlightedBackground;
	SpriteAssetId ButtonSprite;

	DESCRIBED(DailyRewardViewConfig)
};

struct DailyRewardViewSetConfig
{
	DailyRewardViewType CurrentViewType = DailyRewardViewType::Default;
	List<Owned<DailyRewardViewConfig>> Items;

	DESCRIBED(DailyRewardViewSetConfig)
};

} // namespace rooftop

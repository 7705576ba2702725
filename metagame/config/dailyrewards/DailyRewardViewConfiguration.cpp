/*
 * Picks the art for the calendar's current layout: the view set names a type, and the item of that
 * type is the answer.
 */
#include "metagame/config/dailyrewards/DailyRewardViewConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/dailyrewards/DailyRewardViewSetConfig.h"

namespace rooftop {

const DailyRewardViewConfig& DailyRewardViewConfiguration::Get() const
{
	const DailyRewardViewSetConfig& set = Need(_provider.Get().DailyRewardViewSet, "DailyRewardViewSet");
	// With CurrentViewType Variant1, the first item of type Variant1 is taken, and a later one of
	// that type is ignored.
	return Found(FindFirst(set.Items, &DailyRewardViewConfig::Type, set.CurrentViewType),
		"Can't find {0} for Type {1}", "DailyRewardViewConfig", set.CurrentViewType);
}

} // namespace rooftop

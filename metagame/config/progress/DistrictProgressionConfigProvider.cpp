/*
 * Finds the progression of a district by a linear search through the game config, and treats a
 * missing one as an error instead of returning null.
 */
#include "metagame/config/progress/DistrictProgressionConfigProvider.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/progress/DistrictProgressionConfig.h"

namespace rooftop {

const DistrictProgressionConfig& DistrictProgressionConfigProvider::Get(DistrictId districtId) const
{
	AssertUtils::NotEmpty(districtId, "districtId");
	// FindFirst takes the earliest entry if a district occurs twice, which fits CheckProgress,
	// where another entry for the same district is marked as ignored.
	return Found(
		FindFirst(_provider.Get().DistrictProgressionSet, &DistrictProgressionConfig::DistrictId, districtId),
		"Can't find {0} for district {1}", "DistrictProgressionConfig", districtId);
}

} // namespace rooftop

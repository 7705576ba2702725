#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What skills do besides being used, and analytics count.
enum class CustomAnalyticsSkillEventType
{
	None = 0,
	KorvexLaunchBoost = 1,
};
ENUM(CustomAnalyticsSkillEventType, None, KorvexLaunchBoost)

} // namespace rooftop

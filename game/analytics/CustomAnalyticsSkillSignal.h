/*
 * Carries which custom skill event happened.
 */
#pragma once

#include "game/analytics/CustomAnalyticsSkillEventType.h"

namespace rooftop {

struct CustomAnalyticsSkillSignal
{
	// Qualified, since the member has the same name as its type.
	rooftop::CustomAnalyticsSkillEventType CustomAnalyticsSkillEventType =
		rooftop::CustomAnalyticsSkillEventType::None;
};

} // namespace rooftop

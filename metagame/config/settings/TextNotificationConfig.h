/*
 * Makes the view info of a text notification readable as a configuration record.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/info/ITextNotificationViewInfo.h"

namespace rooftop {

struct TextNotificationConfig final : ITextNotificationViewInfo
{
	DESCRIBED(TextNotificationConfig)
};

} // namespace rooftop

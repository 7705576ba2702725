#pragma once

#include "base/Describe.h"
#include "metagame/info/IProgressBarNotificationViewInfo.h"

namespace rooftop {

struct ProgressBarNotificationConfig final : IProgressBarNotificationViewInfo
{
	DESCRIBED(ProgressBarNotificationConfig)
};

} // namespace rooftop

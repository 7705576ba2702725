/*
 * Makes the view info of a progress bar notification readable as a configuration record.
 */
#pragma once

#include "base/records/Describe.h"
#include "metagame/info/IProgressBarNotificationViewInfo.h"

namespace rooftop {

struct ProgressBarNotificationConfig final : IProgressBarNotificationViewInfo
{
	DESCRIBED(ProgressBarNotificationConfig)
};

} // namespace rooftop

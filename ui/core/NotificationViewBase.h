#pragma once

#include "ui/core/ViewBase.h"

namespace rooftop {

// The view of a notification: fades in, stays for a while, fades out and executes `NotificationHidden`.
class NotificationViewBase : public ViewBase
{
protected:
	static constexpr float FadeTime = 0.25f;
	static constexpr float ActiveDurationTime = 2;
};

} // namespace rooftop

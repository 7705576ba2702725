#pragma once

#include "base/records/Describe.h"
#include "base/text/Text.h"

namespace rooftop {

// A key that a badge is authored with.
struct VisualNotificationKeySelector
{
	Text Value;

	DESCRIBED(VisualNotificationKeySelector)
};

} // namespace rooftop

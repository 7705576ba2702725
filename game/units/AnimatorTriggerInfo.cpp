/*
 * Describes the two fields of an animation trigger and formats them as one text.
 */
#include "game/units/AnimatorTriggerInfo.h"

#include "base/text/Format.h"

namespace rooftop {

DESCRIBE(AnimatorTriggerInfo, ParameterName, ParameterValue)

std::string AnimatorTriggerInfo::ToString() const
{
	return Format("Animation(Key:{0} Value:{1})", ParameterName, ParameterValue);
}

} // namespace rooftop

/*
 * Describes the agent's sizes and limits for records.
 */
#include "engine/navigation/NavigationSettings.h"

namespace rooftop {

DESCRIBE(NavigationSettings, AgentHeight, AgentRadius, StepHeight, SlopeLimit)

} // namespace rooftop

#include "metagame/config/progress/IGoalConfig.h"

namespace rooftop {

DESCRIBE(IGoalConfig, Target)

IGoalConfig::~IGoalConfig() = default;

} // namespace rooftop

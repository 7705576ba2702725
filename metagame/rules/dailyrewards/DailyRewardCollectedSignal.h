#pragma once

namespace rooftop {

struct DailyRewardCollectedSignal {};

} // namespace rooftop

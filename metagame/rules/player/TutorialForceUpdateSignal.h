#pragma once

namespace rooftop {

// Another tutorial may be due.
struct TutorialForceUpdateSignal {};

} // namespace rooftop

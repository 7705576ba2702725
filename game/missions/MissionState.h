#pragma once

namespace rooftop {

// How far a mission is, or one of its phases.
enum class MissionState
{
	Initialization = 0,
	Prepared = 1,
	InProgress = 2,
	CompleteWithSuccess = 3,
	CompleteWithFail = 4,
};

} // namespace rooftop

#pragma once

namespace rooftop {

class IMissionRestartService
{
public:
	virtual ~IMissionRestartService() = default;

	// The player wants to begin the mission again.
	virtual void InitiateRestart() = 0;
};

} // namespace rooftop

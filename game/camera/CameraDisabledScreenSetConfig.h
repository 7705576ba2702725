/*
 * Keeps the screen names as described data, so that the interface's question is answered from
 * content and not from code.
 */
#pragma once

#include "base/records/Describe.h"
#include "game/camera/ICameraDisabledScreenSetConfig.h"

namespace rooftop {

struct CameraDisabledScreenSetConfig final : ICameraDisabledScreenSetConfig
{
	List<std::string> Screens = Empty; // by their mediators' names

	bool IsCameraDisabledOnScreen(const std::string& screenName) const override;

	DESCRIBED(CameraDisabledScreenSetConfig)
};

} // namespace rooftop

#pragma once

#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// What a hero does on the way along his web.
struct WebZipConfig
{
	bool HasShootAnimation = false; // or else he shoots while he jumps
	AnimatorTriggerInfo WebShootAniamtion;
	AnimatorTriggerInfo JumpAniamtion;
	AnimatorTriggerInfo FlyAniamtion; // or else a style: a trigger, and its variant
	std::string FlyStyle;
	int FlyStyleId = 0;

	DESCRIBED(WebZipConfig)
};

} // namespace rooftop

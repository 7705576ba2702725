#pragma once

#include "base/maths/Curve.h"
#include "game/skills/MathWebConfig.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// What a hero does on the way along his web.
struct WebZipConfig
{
	bool HasShootAnimation = false; // if false, he shoots his webs while he jumps
	AnimatorTriggerInfo WebShootAniamtion;
	AnimatorTriggerInfo JumpAniamtion;
	AnimatorTriggerInfo FlyAniamtion; // if missing, a variant of the skill's own style or, on the way up a wall, of `FlyStyle`
	std::string FlyStyle = "WebZip";
	int FlyStyleId = 0;

	// How a zip gets there: it speeds up, flies on, and lands on the last metres. Curves go over the time of the first and the
	// last part.
	Curve AccelerationPattern; // the speed, while he speeds up
	float AccelerationDuration = 0;
	float FlySpeed = 0;        // metres a second, unless he was faster before
	Curve LandingPattern;      // how much of the last metres is done
	float LandTimeScale = 1;
	float CompleteFlyDistance = 0;
	MathWebConfig WebData;     // if set, replaces the look that all webs have

	DESCRIBED(WebZipConfig)
};

} // namespace rooftop

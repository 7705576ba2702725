#pragma once

#include "base/text/Text.h"
#include "game/interactions/IActionConfig.h"

namespace rooftop {

// Each works on all objects that `ITutorialTargetObjectRegistry` knows under the tag.

struct ToggleAnimationActionConfig final : IActionConfig
{
	std::string TargetObjectTag;
	std::string AnimationClipName;
	bool Play = false; // otherwise the object goes back to how its animation begins

	DESCRIBED(ToggleAnimationActionConfig)
};

struct ToggleTutorialTargetObjectActionConfig final : IActionConfig
{
	std::string TargetObjectTag;
	bool State = false; // whether it is active from now on

	DESCRIBED(ToggleTutorialTargetObjectActionConfig)
};

} // namespace rooftop

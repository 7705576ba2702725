#pragma once

#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"

#include <string>

namespace rooftop {

// One step of how a skill is used.
struct SkillComboViewModel : ComponentViewModelBase
{
	bool IsPassive = false;
	std::string TextType; // "Tap", "Hold" or "BeforeZip"
	SpriteAssetId Icon;
	int Count = 0;
	bool UseCounter = false;
};

} // namespace rooftop

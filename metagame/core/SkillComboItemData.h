#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"

namespace rooftop {

// A step of the input combo that runs a skill.
struct SkillComboItemData
{
	enum class ComboType
	{
		Tap = 0,
		Hold = 1,
		BeforeZip = 2,
	};

	ComboType Type = ComboType::Tap;
	SpriteAssetId IconId;
	int Count = 0;
	bool UseCounter = false; // whether the count is shown

	DESCRIBED(SkillComboItemData)
};
ENUM(SkillComboItemData::ComboType, Tap, Hold, BeforeZip)

} // namespace rooftop

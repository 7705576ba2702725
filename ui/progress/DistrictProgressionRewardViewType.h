#pragma once

namespace rooftop {

// What kind of reward a window shows.
enum class DistrictProgressionRewardViewType
{
	Cash = 0,
	Character = 1,
	Skill = 2,
	Gadget = 3,
	Skin = 4,
};

} // namespace rooftop

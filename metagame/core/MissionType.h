#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What a mission asks the player to do.
enum class MissionType
{
	Fight = 0,
	BossFight = 1,
	Delivery = 2,
	ChaseCar = 3,
	Tutorial = 4,
	ReachPoint = 5,
	Cutscene = 6,
	DefendObject = 7,
	Staged = 8,
	None = 100,
};
ENUM(MissionType, Fight, BossFight, Delivery, ChaseCar, Tutorial, ReachPoint, Cutscene, DefendObject, Staged,
	None)

} // namespace rooftop

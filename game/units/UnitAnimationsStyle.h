#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// How a unit stands and walks: variants of the animations "IdleStyle" and "MoveStyle".
struct UnitAnimationsStyle
{
	int Idle = 0;
	List<int> SpecialIdleSet = Empty; // played one after another when nothing happens
	int MoveStyle = 0;

	DESCRIBED(UnitAnimationsStyle)
};

// The two styles of a kind of unit, or of whoever holds a weapon.
struct UnitAnimationsStyles
{
	UnitAnimationsStyle Battle;
	std::optional<UnitAnimationsStyle> Relax; // the style out of battle, if that is another one

	DESCRIBED(UnitAnimationsStyles)
};

} // namespace rooftop

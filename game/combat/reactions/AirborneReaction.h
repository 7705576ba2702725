#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

class IUnitBody;

// What throws a unit into the air or brings it down. Others pass through it meanwhile.
class AirborneReaction : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	// Seconds. Who still hangs somewhere after so long is let go.
	static constexpr float LongestFlight = 3;

	void CleanUp() override;

	IUnitBody& Body() const;
	void PassThroughOthers();

	// From now on it falls, as far as `FlyOn` moves it.
	void StartFalling();

	// Moves the body by its velocity and answers how long this frame lasts.
	float FlyOn();

	// The variant of its animations that the last hit asks for.
	int KnockDownType() const;
};

} // namespace rooftop

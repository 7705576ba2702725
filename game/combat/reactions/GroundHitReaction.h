#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

class ICameraManager;

// A unit slams into the ground and lies there. A deep fall kills all but the hero, when it would stand up.
class GroundHitReaction final : public UnitReaction
{
public:
	GroundHitReaction(IUnit& unit, const ICameraManager& cameras) : UnitReaction(unit), _cameras(cameras) {}

	bool HasDeathValidator() const override { return true; }

protected:
	Flow<> Run() override;
	void CleanUp() override;

private:
	bool IsFallFatal() const;
	void DieOfFall();

	const ICameraManager& _cameras;
};

} // namespace rooftop

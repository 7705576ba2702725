#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

// A flinch, for as long as the unit's animation lasts.
class HitReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

	bool HasDeathValidator() const override; // as its data says

protected:
	Flow<> Run() override;
	void CleanUp() override;

private:
	Flow<> ControlDistance(Ref<IUnit> inflictor, float duration);
	Flow<> FallOn() const;
};

} // namespace rooftop

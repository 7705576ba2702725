#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

struct Color;

// The unit's skin takes on the colour of the poison for a while.
class PoisonHitReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	Flow<> Run() override;
	void CleanUp() override;

private:
	void SetTint(const Color& color);
};

} // namespace rooftop

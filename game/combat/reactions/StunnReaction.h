/*
 * Declares the reaction that keeps a unit stunned for a while.
 */
#pragma once

#include "game/combat/reactions/UnitReaction.h"

namespace rooftop {

class StunnReaction final : public UnitReaction
{
public:
	using UnitReaction::UnitReaction;

protected:
	Flow<> Run() override;
};

} // namespace rooftop

/*
 * Joins both bases; the using-declarations make Take and Told mean SkillWorld's.
 */
#pragma once

#include "tests/FlowFixture.h"
#include "tests/game/skills/SkillWorld.h"

namespace rooftop {

struct SkillFixture : FlowFixture, SkillWorld
{
	using SkillWorld::Take;
	using SkillWorld::Told;
};

} // namespace rooftop

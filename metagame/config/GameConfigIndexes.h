#pragma once

#include "base/ids/GadgetId.h"
#include "base/records/Describe.h"
#include "metagame/config/skills/SkillIndex.h"
#include "metagame/config/skins/SkinIndex.h"

namespace rooftop {

struct GameConfig;

// What facades look up by id instead of searching. It leads to the records of the root that it was built
// from, so a copy of that root has none.
struct GameConfigIndexes
{
	GameConfigIndexes() = default;
	explicit GameConfigIndexes(const GameConfig& config);

	// The indexes of the root; empty ones until they are built.
	static const GameConfigIndexes& Of(const GameConfig& config);

	SkinIndex Skins;
	SkillIndex<CharacterId> CharacterSkills;
	SkillIndex<GadgetId> GadgetSkills;

	DESCRIBED(GameConfigIndexes)
};

} // namespace rooftop

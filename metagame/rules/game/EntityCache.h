#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/DistrictId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"

#include <memory>
#include <optional>
#include <unordered_map>
#include <vector>

namespace rooftop {

class Character;
class ICharacterSkinUnlocker;
class IProgressionCounter;
class Skill;
template<class T> class DAGraph;
using SkillTree = DAGraph<Skill>;

// The entities that are the same object for everybody, from their first use until another game is played: its
// storage then empties this. The container owns one cache; each domain fills and reads its own part.
struct EntityCache
{
	// Heroes that the player has or had.
	std::unordered_map<CharacterId, std::shared_ptr<Character>> Characters;

	// Null for a skill that was looked for and isn't there.
	std::unordered_map<SkillId, std::shared_ptr<Skill>> Skills;

	// They hold the skills above, so they go when a skill is taken away.
	std::unordered_map<CharacterId, std::shared_ptr<SkillTree>> CharacterSkillTrees;
	std::unordered_map<GadgetId, std::shared_ptr<SkillTree>> GadgetSkillTrees;

	std::optional<std::vector<std::shared_ptr<ICharacterSkinUnlocker>>> SkinUnlockers; // in authored order

	std::unordered_map<DistrictId, std::vector<std::shared_ptr<IProgressionCounter>>> DistrictCounters;
};

} // namespace rooftop

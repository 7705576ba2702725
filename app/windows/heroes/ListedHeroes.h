#pragma once

#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"

#include <algorithm>

namespace rooftop {

// The player's heroes whom their screen lists: all, or the one who is lent to him as long as that lasts.
inline std::vector<std::shared_ptr<Character>> ListedHeroes(const ICharacterProvider& heroes, const IHeroesSquadService& squad)
{
	auto listed = heroes.GetObtained();
	if (squad.HasTemporaryCharacter())
		std::erase_if(listed, [&](const std::shared_ptr<Character>& hero) {
			return std::ranges::none_of(
				squad.Members(), [&](const auto& member) { return member->CharacterId() == hero->Id(); });
		});
	return listed;
}

} // namespace rooftop

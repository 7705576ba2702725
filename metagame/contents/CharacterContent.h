/*
 * Pairs a hero id with a level, where only the id decides a match.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A hero at a level.
struct CharacterContent final : IUniqueContent
{
	// Runs no Check, so the id may still be empty.
	CharacterContent() = default;
	CharacterContent(rooftop::CharacterId characterId, int level);
	void Check() const;

	// Level 3 and level 5 of one hero match.
	bool IsMatch(const IContent& other) const override
	{
		return NamesSame(other, &CharacterContent::CharacterId);
	}

	rooftop::CharacterId CharacterId;
	int Level = 0;

	DESCRIBED(CharacterContent)
};

} // namespace rooftop

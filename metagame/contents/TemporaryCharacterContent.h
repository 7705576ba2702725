/*
 * Pairs a hero id with a level under a kind of its own.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A hero lent for a while.
struct TemporaryCharacterContent final : IUniqueContent
{
	// Runs no Check, so the id may still be empty.
	TemporaryCharacterContent() = default;
	TemporaryCharacterContent(rooftop::CharacterId characterId, int level);
	void Check() const;

	// Ignores the level, but a CharacterContent of the same hero is another kind and doesn't
	// match.
	bool IsMatch(const IContent& other) const override
	{
		return NamesSame(other, &TemporaryCharacterContent::CharacterId);
	}

	rooftop::CharacterId CharacterId;
	int Level = 0;

	DESCRIBED(TemporaryCharacterContent)
};

} // namespace rooftop

/*
 * Holds a skin id under a kind of its own, apart from CharacterSkinContent.
 */
#pragma once

#include "base/ids/CharacterSkinId.h"
#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A skin that a progression rewards.
struct CharacterSkinProgressionRewardContent final : IUniqueContent
{
	// Runs no Check, so the id may still be empty.
	CharacterSkinProgressionRewardContent() = default;
	explicit CharacterSkinProgressionRewardContent(rooftop::CharacterSkinId characterSkinId);
	void Check() const;

	// Kinds are compared first, so a CharacterSkinContent with the same id doesn't match.
	bool IsMatch(const IContent& other) const override
	{
		return NamesSame(other, &CharacterSkinProgressionRewardContent::CharacterSkinId);
	}

	rooftop::CharacterSkinId CharacterSkinId;

	DESCRIBED(CharacterSkinProgressionRewardContent)
};

} // namespace rooftop

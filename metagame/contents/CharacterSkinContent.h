/*
 * Holds a skin id, which alone decides whether two contents of this kind match.
 */
#pragma once

#include "base/ids/CharacterSkinId.h"
#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A skin of a hero.
struct CharacterSkinContent final : IUniqueContent
{
	// Runs no Check; call it once the id is filled in.
	CharacterSkinContent() = default;
	explicit CharacterSkinContent(rooftop::CharacterSkinId characterSkinId);
	void Check() const;

	bool IsMatch(const IContent& other) const override
	{
		return NamesSame(other, &CharacterSkinContent::CharacterSkinId);
	}

	// Qualified, because the member takes the type's name.
	rooftop::CharacterSkinId CharacterSkinId;

	DESCRIBED(CharacterSkinContent)
};

} // namespace rooftop

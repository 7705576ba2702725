/*
 * Gives out a CharacterSkinUnlockerSet by value; callers of Get need its full definition.
 */
#pragma once

namespace rooftop {

class CharacterSkinUnlockerSet;

class ICharacterSkinUnlockerSetProvider
{
public:
	virtual ~ICharacterSkinUnlockerSetProvider() = default;

	virtual CharacterSkinUnlockerSet Get() const = 0;
};

} // namespace rooftop

/*
 * Gives out a CharacterSkinSet by value; callers of Get need its full definition.
 */
#pragma once

namespace rooftop {

class CharacterSkinSet;

class ICharacterSkinSetProvider
{
public:
	virtual ~ICharacterSkinSetProvider() = default;

	virtual CharacterSkinSet Get() const = 0;
};

} // namespace rooftop

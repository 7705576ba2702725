/*
 * Turns a shared `CharacterSetState` into a `CharacterSet`, which is handed back by value.
 */
#pragma once

#include <memory>

namespace rooftop {

class CharacterSet;
struct CharacterSetState;

class ICharacterSetFactory
{
public:
	virtual ~ICharacterSetFactory() = default;

	virtual CharacterSet Create(std::shared_ptr<CharacterSetState> characterSetState) = 0;
};

} // namespace rooftop

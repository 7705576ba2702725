/*
 * Builds a CharacterSet on the given saved state, adding the collaborators that the factory holds.
 */
#include "metagame/rules/heroes/CharacterSetFactory.h"

#include "metagame/rules/heroes/CharacterSet.h"

namespace rooftop {

CharacterSet CharacterSetFactory::Create(std::shared_ptr<CharacterSetState> characterSetState)
{
	return CharacterSet(std::move(characterSetState), _characters, _configuration, _cache);
}

} // namespace rooftop

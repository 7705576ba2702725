/*
 * Describes the hero content's fields and checks its id on construction.
 */
#include "metagame/contents/CharacterContent.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(CharacterContent, CharacterId, Level)

CharacterContent::CharacterContent(rooftop::CharacterId characterId, int level)
	: CharacterId(characterId), Level(level)
{
	Check();
}

// Looks at the id only; any level passes.
void CharacterContent::Check() const
{
	AssertUtils::NotEmpty(CharacterId, "characterId");
}

} // namespace rooftop

/*
 * Describes the lent hero's fields and checks the id on construction.
 */
#include "metagame/contents/TemporaryCharacterContent.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(TemporaryCharacterContent, CharacterId, Level)

TemporaryCharacterContent::TemporaryCharacterContent(rooftop::CharacterId characterId, int level)
	: CharacterId(characterId), Level(level)
{
	Check();
}

// Looks at the id only; neither the level nor a duration is tested.
void TemporaryCharacterContent::Check() const
{
	AssertUtils::NotEmpty(CharacterId, "characterId");
}

} // namespace rooftop

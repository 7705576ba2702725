/*
 * Describes the skin content's single field and checks it on construction.
 */
#include "metagame/contents/CharacterSkinContent.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(CharacterSkinContent, CharacterSkinId)

CharacterSkinContent::CharacterSkinContent(rooftop::CharacterSkinId characterSkinId)
	: CharacterSkinId(characterSkinId)
{
	Check();
}

// Public, so that an object filled after default construction can be checked too.
void CharacterSkinContent::Check() const
{
	AssertUtils::NotEmpty(CharacterSkinId, "characterSkinId");
}

} // namespace rooftop

/*
 * Describes the rewarded skin's single field and checks it on construction.
 */
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(CharacterSkinProgressionRewardContent, CharacterSkinId)

CharacterSkinProgressionRewardContent::CharacterSkinProgressionRewardContent(rooftop::CharacterSkinId characterSkinId)
	: CharacterSkinId(characterSkinId)
{
	Check();
}

// The constructor runs this itself; after default construction it has to be called separately.
void CharacterSkinProgressionRewardContent::Check() const
{
	AssertUtils::NotEmpty(CharacterSkinId, "characterSkinId");
}

} // namespace rooftop

#pragma once

#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A skill of a hero, chosen when it is given.
struct CharacterRandomSkillContent final : IUniqueContent
{
	DESCRIBED(CharacterRandomSkillContent)
};

} // namespace rooftop

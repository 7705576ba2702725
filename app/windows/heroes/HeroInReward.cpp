/*
 * Finds a reward's hero by a checked cast of its content; any other content gives a default id.
 */
#include "app/windows/heroes/HeroInReward.h"

#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/ContentItem.h"

namespace rooftop {

CharacterId HeroInReward(const ContentItem& reward)
{
	const auto* hero = dynamic_cast<const CharacterContent*>(reward.Content.Get());
	return hero ? hero->CharacterId : CharacterId();
}

} // namespace rooftop

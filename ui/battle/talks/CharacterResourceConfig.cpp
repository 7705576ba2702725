/*
 * Looks up which resource a hero's screens show: the first entry in Overrides with his id decides,
 * and without one the default holds.
 */
#include "ui/battle/talks/CharacterResourceConfig.h"

namespace rooftop {

DESCRIBE(CharacterResource, CharacterId, ResourceType)
DESCRIBE(CharacterResourceConfig, DefaultResourceType, Overrides)

ResourceType CharacterResourceConfig::GetResource(const CharacterId& character) const
{
	const auto found = std::ranges::find(Overrides, character, &CharacterResource::CharacterId);
	return found == Overrides.end() ? DefaultResourceType : found->ResourceType;
}

} // namespace rooftop

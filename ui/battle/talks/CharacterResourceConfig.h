#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"

namespace rooftop {

struct CharacterResource
{
	rooftop::CharacterId CharacterId;
	rooftop::ResourceType ResourceType = ResourceType::Cash;

	DESCRIBED(CharacterResource)
};

// What the counter shows on the screens of a hero.
struct CharacterResourceConfig
{
	ResourceType DefaultResourceType = ResourceType::Cash;
	List<CharacterResource> Overrides = Empty; // of a hero's entries the first one holds

	ResourceType GetResource(const CharacterId& character) const;

	DESCRIBED(CharacterResourceConfig)
};

} // namespace rooftop

#pragma once

#include "base/Ref.h"

namespace rooftop {

struct CharacterId;

// A box in the city that holds a hero.
class IHeroBox
{
public:
	virtual ~IHeroBox() = default;

	virtual void EnableHighlight() = 0; // shows the player where it stands
};

class IHeroBoxService
{
public:
	virtual ~IHeroBoxService() = default;

	virtual bool IsCharacterAvailableInHeroBox(const CharacterId& characterId) const = 0; // now or later
	virtual Ref<IHeroBox> FindHeroBox(const CharacterId& characterId) const = 0;          // the box that stands there now
};

} // namespace rooftop

#pragma once

#include "base/records/Describe.h"

#include <string>
#include <string_view>

namespace rooftop {

class OutlineHighlight;

enum class HeroSenseObjectType
{
	Enemy = 0,
	LootBox = 1,
};
ENUM(HeroSenseObjectType, Enemy, LootBox)

// Something that the hero's sense finds.
class IHeroSenseObject
{
public:
	virtual ~IHeroSenseObject() = default;

	virtual std::string Id() const = 0;
	virtual HeroSenseObjectType ObjectType() const = 0;

	virtual bool IsActive() const = 0; // there is still something to find
	virtual void SetIsActive(bool isActive) = 0;

	virtual bool IsHighlighted() const = 0;
	virtual OutlineHighlight* OutlineEffect() const = 0;
	virtual void EnableHighlight() = 0;
	virtual void DisableHighlight() = 0;
};

// A loot box that the hero's sense finds. Its owner tells it its id.
class IHeroSenseLootBox
{
public:
	virtual ~IHeroSenseLootBox() = default;

	virtual void Init(std::string_view id) = 0;
};

} // namespace rooftop

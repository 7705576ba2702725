#pragma once

#include "base/events/Property.h"
#include "base/ids/CharacterId.h"

namespace rooftop {

// A hero that the player can switch to. Health and energy aren't saved.
class IHeroSquadMember
{
public:
	virtual ~IHeroSquadMember() = default;

	virtual bool IsSelected() const = 0;
	virtual bool HasUltimate() const = 0;
	virtual rooftop::CharacterId CharacterId() const = 0;
	virtual Property<float>& HealthNormalized() = 0; // 0 is dead, 1 is full health
	virtual Property<int>& SkillEnergy() = 0;
};

} // namespace rooftop

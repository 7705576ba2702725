/*
 * The read-only view of the settings for switching between heroes; the text and the list are
 * returned by reference.
 */
#pragma once

#include "base/records/List.h"
#include "base/text/Text.h"

namespace rooftop {

class IHeroSquadConfiguration
{
public:
	virtual ~IHeroSquadConfiguration() = default;

	virtual float SkillEnergyScale() const = 0;
	virtual const Text& ChangeEffect() const = 0;
	virtual const List<std::string>& AvailableToInterruptFamilies() const = 0;
};

} // namespace rooftop

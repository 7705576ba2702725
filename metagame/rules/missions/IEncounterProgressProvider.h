/*
 * Gives out an EncounterProgress by value; callers need its full definition.
 */
#pragma once

namespace rooftop {

class EncounterProgress;

class IEncounterProgressProvider
{
public:
	virtual ~IEncounterProgressProvider() = default;

	virtual EncounterProgress Get() const = 0;
};

} // namespace rooftop

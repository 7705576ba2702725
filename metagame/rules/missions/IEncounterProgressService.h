#pragma once

#include "metagame/contents/Contents.h"

namespace rooftop {

// Fights that turn up in the streets.
class IEncounterProgressService
{
public:
	virtual ~IEncounterProgressService() = default;

	virtual int CurrentEncounterActivationId() const = 0;
	virtual void ActivateEncounter() = 0;
	virtual void CompleteEncounter(bool hasCompleteScreen, const Contents& reward) = 0;
};

} // namespace rooftop

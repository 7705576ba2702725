#pragma once

#include "base/time/Duration.h"
#include "metagame/contents/Contents.h"
#include "metagame/contents/Rarity.h"

namespace rooftop {

class IDazuCampMissionConfiguration
{
public:
	virtual ~IDazuCampMissionConfiguration() = default;

	virtual int CampaignLevelRequired() const = 0;
	virtual float AcceptanceDistance() const = 0;
	virtual float AppearanceDistance() const = 0;
	virtual float FailDistance() const = 0;
	virtual float DetectionDistance() const = 0;
	virtual Duration CheckInterval() const = 0;
	virtual rooftop::Rarity SuitcaseRarity() const = 0;
	virtual int SuitcasesCount() const = 0;
	virtual Contents Reward() const = 0; // what each camp gives beside its own
};

} // namespace rooftop

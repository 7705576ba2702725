/*
 * Gives the settings of a camp mission: the campaign level it requires, the distances that drive
 * it, the check interval and the loot. There are no setters, so users of the interface can only
 * read.
 */
#pragma once

#include "base/time/Duration.h"
#include "metagame/contents/Rarity.h"

namespace rooftop {

struct IContent;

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
	virtual const IContent* Reward() const = 0; // may be null
	virtual int RewardCount() const = 0;
};

} // namespace rooftop

/*
 * Declares the sender of suitcase reports, which keeps no state of its own beyond references to
 * its sources, so each report reflects the missions at that moment.
 */
#pragma once

#include "game/city/ISuitcases.h"

#include <memory>
#include <string>

namespace rooftop {

class AnalyticUtility;
class IAnalytics;
class IDazuCampMissionInfoProvider;
class IEncounterMissionInfoProvider;
class IMissionInfo;

class SuitcaseAnalyticService final : public ISuitcaseAnalyticService
{
public:
	SuitcaseAnalyticService(IAnalytics& analytics, const AnalyticUtility& missions,
		const IEncounterMissionInfoProvider& encounters, const IDazuCampMissionInfoProvider& camps)
		: _analytics(analytics), _missions(missions), _encounters(encounters), _camps(camps) {}

	void SendSuitcaseDropped(const EnemyGroupId& group) override;
	// The damage may be null. SuitcaseLootBox passes it only for a blow.
	void SendSuitcaseVanished(
		std::string_view reason, const EnemyGroupId& group, const std::vector<int>* damageDealt) override;

private:
	struct Level
	{
		// The start point of the mission, or else the Id of the chain.
		std::string Type;
		// The name of the mission, or else the scheme of the base level.
		std::string Scheme;
	};

	Level FindLevel(const EnemyGroupId& group) const;
	std::shared_ptr<const IMissionInfo> FindMission(const EnemyGroupId& group) const;

	IAnalytics& _analytics;
	const AnalyticUtility& _missions;
	const IEncounterMissionInfoProvider& _encounters;
	const IDazuCampMissionInfoProvider& _camps;
};

} // namespace rooftop

#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "base/ids/CharacterId.h"
#include "base/records/Map.h"
#include "game/analytics/ILevelAnalyticService.h"

namespace rooftop {

class AnalyticUtility;
class EventData;
class ICharacterProvider;
class ICurrentMissionLoopProvider;
class IHeroesSquadService;
class SkillAnalyticsService;

// Tells of a mission who played it, for which share of its time, and with which skills.
class LevelAnalyticService final : public ILevelAnalyticService, public IInitialize
{
public:
	LevelAnalyticService(const AnalyticUtility& reports, const ICurrentMissionLoopProvider& missions,
		const IHeroesSquadService& squad, const ICharacterProvider& heroes, SkillAnalyticsService& skills)
		: _reports(reports), _missions(missions), _squad(squad), _heroes(heroes), _skills(skills) {}

	void Initialize() override;

	// Does nothing while there is no mission.
	void SendLevelEvent(LevelPlayAction action, const std::string& reason,
		const PerformanceTrackingData* performance) override;
	void SendCutsceneStartedEvent(const std::string& cutsceneId) override;

private:
	void BeginToCount(double time);
	void CountFor(const CharacterId& hero);
	EventData GetShares() const;

	const AnalyticUtility& _reports;
	const ICurrentMissionLoopProvider& _missions;
	const IHeroesSquadService& _squad;
	const ICharacterProvider& _heroes;
	SkillAnalyticsService& _skills;
	Subscription _switch;
	Map<CharacterId, double> _activeSeconds; // in this mission
	double _countedUntil = 0;                // unscaled
};

} // namespace rooftop

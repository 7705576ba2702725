#pragma once

#include "base/ids/MissionChainId.h"
#include "game/analytics/BaseLevelAnalytic.h"
#include "game/analytics/EventData.h"

#include <memory>

namespace rooftop {

class Character;
class IAnalytics;
class ICurrentMissionDataProvider;
class ICurrentMissionInfoProvider;
class IMissionLoop;
class ISideMissionProgressProvider;
class ISideMissionProvider;
struct IContent;
struct PerformanceTrackingData;

// Where in the chains of missions the player is.
struct ChainAnalytic
{
	MissionChainId ChainId;
	int ChainMissionNumber = 0; // from 1
};

// Tells analytics of the level that is played, and turns what the player has into what events tell.
class AnalyticUtility
{
public:
	using Characters = std::vector<std::shared_ptr<Character>>;

	AnalyticUtility(IAnalytics& analytics, const ICurrentMissionInfoProvider& missions,
		const ICurrentMissionDataProvider& chains, const ISideMissionProvider& sideMissions,
		const ISideMissionProgressProvider& sideProgress)
		: _analytics(analytics), _missions(missions), _chains(chains), _sideMissions(sideMissions),
		  _sideProgress(sideProgress) {}

	// Whatever there isn't is called "NotSelected".
	BaseLevelAnalytic GetBaseLevelAnalytic() const;
	ChainAnalytic GetChainAnalytic() const;

	void SendLevelStarted(const EventData& heroesActivated) const;
	void SendLevelCompleted(const IMissionLoop& loop, const EventData& heroesActivated,
		const PerformanceTrackingData* performance, const Characters& characters, const EventData& skills) const;
	void SendLevelFailed(std::string_view reason, const IMissionLoop& loop, const EventData& heroesActivated,
		const PerformanceTrackingData* performance, const Characters& characters) const;
	void SendLevelAccepted() const;
	void SendCutsceneStarted(std::string_view cutsceneId) const;
	void SendCutsceneSkipped(std::string_view cutsceneId, double playedTime, double duration) const;
	void SendGeneratorDestroyed() const;

	static int GetDuration(const IMissionLoop& loop);                      // milliseconds since the level started
	static EventData GetEquippedGadgets(const Characters& characters);     // only of heroes who have any
	static EventData GetSelectedSkins(const Characters& characters);
	static std::string GetRewardString(const IContent& reward);            // "Cash 250"; empty for a kind that isn't told

private:
	template<class Send>
	void Tell(const Send& send) const;

	IAnalytics& _analytics;
	const ICurrentMissionInfoProvider& _missions;
	const ICurrentMissionDataProvider& _chains;
	const ISideMissionProvider& _sideMissions;
	const ISideMissionProgressProvider& _sideProgress;
};

} // namespace rooftop

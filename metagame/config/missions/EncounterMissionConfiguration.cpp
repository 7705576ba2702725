/*
 * Serves the settings of street encounters from the game config. Plain values are read afresh
 * through Config() at each call. Skip distances take another path: FindSkipDistance turns the
 * SkipConfig list into a map on first use and keeps it in the current Context, and both skip
 * queries look into that map.
 */
#include "metagame/config/missions/EncounterMissionConfiguration.h"

#include "base/Context.h"
#include "base/records/Map.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/missions/EncounterMissionConfig.h"

namespace rooftop {

namespace {

// Read once and then kept for the rest of the process.
struct SkipDistances
{
	// Absent until the first lookup; an empty map means that the config was read and lists no
	// type.
	Map<MissionType, float> ByMissionType;
};

} // namespace

float EncounterMissionConfiguration::NewEncounterTimer() const
{
	return Config().NewEncounterTimer;
}

float EncounterMissionConfiguration::EncounterSkipTime() const
{
	return Config().EncounterSkipTime;
}

float EncounterMissionConfiguration::EncounterAcceptanceDistance() const
{
	return Config().EncounterAcceptanceDistance;
}

float EncounterMissionConfiguration::EncounterSkipDistance() const
{
	return Config().EncounterSkipDistance;
}

float EncounterMissionConfiguration::EncounterFailDistance() const
{
	return Config().EncounterFailDistance;
}

float EncounterMissionConfiguration::EncounterDestroyDistance() const
{
	return Config().EncounterDestroyDistance;
}

float EncounterMissionConfiguration::MinEncounterAppearanceDistance() const
{
	return Config().MinEncounterAppearanceDistance;
}

float EncounterMissionConfiguration::MaxEncounterAppearanceDistance() const
{
	return Config().MaxEncounterAppearanceDistance;
}

int EncounterMissionConfiguration::SpawnEncountersStartingFromLevel() const
{
	return Config().SpawnEncountersStartingFromLevel;
}

bool EncounterMissionConfiguration::CanSkipForCampaignMission(MissionType missionType) const
{
	// A found pointer counts as true whatever it points to, so a distance of 0 still means that
	// encounters give way.
	return FindSkipDistance(missionType);
}

float EncounterMissionConfiguration::GetDistanceToCampaignMissionForSkip(MissionType missionType) const
{
	const float* distance = FindSkipDistance(missionType);
	// -1 keeps a type without an entry apart from an entry whose distance is 0.
	return distance ? *distance : -1;
}

const float* EncounterMissionConfiguration::FindSkipDistance(MissionType missionType) const
{
	Map<MissionType, float>& kept = Context::Current().Get<SkipDistances>().ByMissionType;
	if (kept.IsAbsent())
	{
		// Filled aside and moved in at the end: if reading the config throws halfway, the kept map
		// stays absent and the next call starts over.
		Map<MissionType, float> distances = Empty;
		for (const EncounterMissionSkipConfig& skip : Records(Config().SkipConfig))
			distances.Add(skip.CampaignMissionType, skip.DistanceToCampaignMissionPoint);
		kept = std::move(distances);
	}
	return kept.Find(missionType);
}

const EncounterMissionConfig& EncounterMissionConfiguration::Config() const
{
	return Need(_gameConfigProvider.Get().EncounterMissionConfig, "EncounterMissionConfig");
}

} // namespace rooftop

/*
 * Answers for the encounter settings on top of the game config provider. Most getters return one
 * field of the section, while the two skip queries share FindSkipDistance, so they can't disagree
 * on whether a mission type is listed.
 */
#pragma once

#include "metagame/config/missions/IEncounterMissionConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct EncounterMissionConfig;

class EncounterMissionConfiguration final : public IEncounterMissionConfiguration
{
public:
	explicit EncounterMissionConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	float NewEncounterTimer() const override;
	float EncounterSkipTime() const override;
	float EncounterAcceptanceDistance() const override;
	float MinEncounterAppearanceDistance() const override;
	float MaxEncounterAppearanceDistance() const override;
	float EncounterSkipDistance() const override;
	float EncounterFailDistance() const override;
	float EncounterDestroyDistance() const override;
	int SpawnEncountersStartingFromLevel() const override;
	bool CanSkipForCampaignMission(MissionType missionType) const override;
	float GetDistanceToCampaignMissionForSkip(MissionType missionType) const override;

private:
	const EncounterMissionConfig& Config() const;
	// Points into a map that belongs to the Context and not to this object, so it stays usable
	// after the call.
	const float* FindSkipDistance(MissionType missionType) const; // null if encounters don't give way

	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop

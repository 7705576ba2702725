#pragma once

#include "base/container/Hooks.h"
#include "base/ids/SceneId.h"
#include "base/records/Map.h"
#include "game/missions/SpawnPointId.h"
#include "studio/maths/Sphere.h"

#include <memory>
#include <optional>
#include <vector>

namespace rooftop {

class ICampaignMissionInfoProvider;
class IEncounterMissionConfiguration;
class IEncounterMissionDatabase;
class IPlayerProvider;
class ISceneService;
class ISideMissionInfoProvider;
class ISpawnPointsProvider;
class PlacedMission;
class PlacedMissions;
struct EncounterMissionDatabaseEntity;
struct EncounterPoint;
struct LevelsGeneratorConfig;

// Chooses where the next encounter turns up, and which one it is. Both differ from the last time.
class EncounterMissionGenerator final : public IInitialize
{
public:
	EncounterMissionGenerator(const LevelsGeneratorConfig& levels, PlacedMissions& missions, const IPlayerProvider& players,
		const ISpawnPointsProvider& points, const ICampaignMissionInfoProvider& campaign,
		const ISideMissionInfoProvider& sideMissions, const IEncounterMissionConfiguration& configuration,
		const ISceneService& scenes)
		: _levels(levels), _missions(missions), _players(players), _points(points), _campaign(campaign),
		  _sideMissions(sideMissions), _configuration(configuration), _scenes(scenes) {}

	void Initialize() override;

	bool HasEncounters() const; // in the current scene

	// Where the campaign's mission needs the streets for itself. There may be no such place.
	std::optional<Sphere> FindCampaignArea() const;

	// Null if there is no place for one near the player.
	std::shared_ptr<PlacedMission> TryGenerate();

	std::shared_ptr<PlacedMission> Generate(const EncounterMissionDatabaseEntity& encounter, const EncounterPoint& point);

private:
	struct Candidate
	{
		const EncounterMissionDatabaseEntity* Encounter;
		const EncounterPoint* Point;
	};
	struct Place
	{
		SpawnPointId Point;
		std::vector<Candidate> Candidates;
	};

	const Place* FindPlace(const std::vector<Place>& places) const;
	bool IsFree(const SpawnPointId& point) const;

	const LevelsGeneratorConfig& _levels;
	PlacedMissions& _missions;
	const IPlayerProvider& _players;
	const ISpawnPointsProvider& _points;
	const ICampaignMissionInfoProvider& _campaign;
	const ISideMissionInfoProvider& _sideMissions;
	const IEncounterMissionConfiguration& _configuration;
	const ISceneService& _scenes;

	Map<SceneId, std::vector<Place>> _places; // in authored order
	SpawnPointId _lastPoint;
	const EncounterMissionDatabaseEntity* _lastEncounter = nullptr;
};

} // namespace rooftop

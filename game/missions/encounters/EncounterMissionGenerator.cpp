/*
 * Picks a place near the player and an encounter for it, and has the mission placed there.
 * Initialize regroups the authored encounters by scene and point, so that a place knows all its
 * candidates. TryGenerate finds the nearest suitable place, draws a candidate at random and passes
 * it to Generate, which remembers point and encounter so that the next draw avoids both.
 */
#include "game/missions/encounters/EncounterMissionGenerator.h"

#include "base/random/IRandomService.h"
#include "base/random/RandomServiceProvider.h"
#include "game/flow/ISceneService.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/missions/IEncounterMissionConfiguration.h"
#include "metagame/core/CompleteScreenType.h"
#include "metagame/core/MissionFamily.h"

#include <algorithm>

namespace rooftop {

void EncounterMissionGenerator::Initialize()
{
	for (const EncounterMissionSceneSet& set : _levels.Encounters->Encounters)
		for (const EncounterMissionDatabaseEntity& encounter : set.DatabaseEntities)
			for (const EncounterPoint& point : encounter.MissionPointSet)
			{
				// Looked up inside the innermost loop, so a scene without any points gets no
				// entry. HasEncounters depends on that.
				std::vector<Place>& places = _places[set.Scene];
				auto place = std::ranges::find(places, point.PointId, &Place::Point);
				// Encounters that share a point share a place: two of them at the same point give
				// one Place with two candidates. Appending keeps the authored order, which decides
				// ties in FindPlace.
				if (place == places.end())
					place = places.insert(place, {.Point = point.PointId, .Candidates = {}});
				// Points into `_levels`, whose records must stay where they are as long as this
				// generator lives.
				place->Candidates.push_back({&encounter, &point});
			}
}

bool EncounterMissionGenerator::HasEncounters() const { return _places.Find(_scenes.CurrentSceneId()) != nullptr; }

std::optional<Sphere> EncounterMissionGenerator::FindCampaignArea() const
{
	const std::shared_ptr<const IMissionInfo> mission = _campaign.CurrentMissionInfo();
	// Without a campaign mission, or with one of a type that tolerates encounters, no area is
	// closed.
	if (!mission || !_configuration.CanSkipForCampaignMission(mission->Type()))
		return std::nullopt;
	return Sphere(_points.Get(mission->MissionStartPoint()).Position(),
		_configuration.GetDistanceToCampaignMissionForSkip(mission->Type()));
}

std::shared_ptr<PlacedMission> EncounterMissionGenerator::TryGenerate()
{
	const std::vector<Place>* places = _places.Find(_scenes.CurrentSceneId());
	const Place* place = places ? FindPlace(*places) : nullptr;
	if (!place)
		return nullptr;
	// Works on a copy, since the last encounter is barred for this draw only.
	std::vector<Candidate> candidates = place->Candidates;
	std::erase_if(candidates, [this](const Candidate& candidate) { return candidate.Encounter == _lastEncounter; });
	// Happens when the last encounter is the only one here. The next nearest place isn't tried;
	// the caller has to ask again later.
	if (candidates.empty())
		return nullptr;
	const int index = RandomServiceProvider::GetDefault()->Range(0, static_cast<int>(candidates.size()));
	return Generate(*candidates[index].Encounter, *candidates[index].Point);
}

// The nearest place that is neither too near nor too far away.
const EncounterMissionGenerator::Place* EncounterMissionGenerator::FindPlace(const std::vector<Place>& places) const
{
	// Distances are compared as squares, which spares a root for each place. Limits of 20 and 60
	// become 400 and 3600.
	const auto squared = [](float distance) { return distance * distance; };
	const float nearest = squared(_configuration.MinEncounterAppearanceDistance());
	float farthest = squared(_configuration.MaxEncounterAppearanceDistance());
	const Vector3 player = _players.Player()->Body().Position();
	const std::optional<Sphere> campaign = FindCampaignArea();
	const Place* found = nullptr;
	for (const Place& place : places)
	{
		const Vector3 position = _points.Get(place.Point).Position();
		if (!IsFree(place.Point) || (campaign && campaign->Contains(position)))
			continue;
		const float distance = (position - player).SquaredLength();
		// The test for `found` lets a first place exactly at the upper limit pass, while of two
		// equally near places the earlier one stays.
		if (distance < nearest || distance > farthest || (found && distance == farthest))
			continue;
		// The upper limit shrinks to the best distance so far: after a place at 30 metres it is
		// 900, and one at 50 metres with 2500 drops out.
		farthest = distance;
		found = &place;
	}
	return found;
}

bool EncounterMissionGenerator::IsFree(const SpawnPointId& point) const
{
	// The casts give both providers one type, which the braced list needs.
	for (const IMissionInfoProvider* provider : {static_cast<const IMissionInfoProvider*>(&_campaign),
			 static_cast<const IMissionInfoProvider*>(&_sideMissions)})
		if (const auto mission = provider->CurrentMissionInfo(); mission && mission->MissionStartPoint() == point)
			return false;
	// The last point is refused even if its encounter is long gone, so two in a row never share a
	// place.
	return point != _lastPoint && !_points.Get(point).IsInsideLocker();
}

std::shared_ptr<PlacedMission> EncounterMissionGenerator::Generate(
	const EncounterMissionDatabaseEntity& encounter, const EncounterPoint& point)
{
	MissionPlan plan{.Family = MissionFamily::Encounter,
		.StartPoint = point.PointId,
		.Angles = {0, point.PrefabRotation, 0},
		.Reward = ContentsOf(encounter.Reward),
		.CompleteScreenType = CompleteScreenType::Skills,
		.IndicatorType = IndicatorType::Encounter};
	const std::shared_ptr<PlacedMission> mission = _missions.Place(std::move(plan), {&encounter.MissionPrefab, 1});
	// Remembered as soon as the mission is placed, before it is prepared, so a mission dropped
	// during preparation also counts as the last one. Testers' encounters come through here too.
	_lastPoint = point.PointId;
	_lastEncounter = &encounter;
	return mission;
}

} // namespace rooftop

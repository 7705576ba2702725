/*
 * Checks loaded missions for names that lead nowhere and for settings that leave a wave or a
 * cutscene empty. The constructor collects all spawn points; then the objects and the family
 * databases are walked, and Visit picks out the values worth checking by their type. During a walk
 * the scene named last decides which points are valid. Templates that were named are remembered on
 * the way, so the search for unused missions has to come last.
 */
#include "base/records/ContentReader.h"
#include "base/records/Walk.h"
#include "base/text/Format.h"
#include "base/text/NearestName.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneTemplate.h"
#include "game/flow/ICutscene.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/DebugMissionConfiguration.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/phases/CutscenePhases.h"
#include "game/missions/places/ActionPoint.h"
#include "game/missions/places/MissionEnvironment.h"
#include "game/missions/places/SpawnPoint.h"
#include "game/missions/waves/WaveConfig.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/rewards/Uses.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/IResource.h"

#include <algorithm>
#include <map>
#include <set>

namespace rooftop {

namespace {

using Points = std::set<std::string_view>;

// Finds places, templates and enemies of waves that missions name, but that don't exist.
class MissionsCheck final : private Visitor
{
public:
	// Sorts the spawn points by the scene that holds them. The sets keep views of names and not
	// copies, so the loaded assets have to outlive this check.
	MissionsCheck(const Assets& assets, const AssetLibrary& loaded, ContentReader& reader) : _assets(assets), _reader(reader)
	{
		for (const Asset& asset : loaded.Assets)
			if (asset.Object && asset.Kind == &RecordOf<SceneTemplate>::Info)
				AddPoints(*asset.Object, _pointsOfScenes[asset.Name]);
			else if (asset.Object)
				AddPoints(*asset.Object, _points);
		// From here on _points holds the points of all scenes as well. It serves where no scene is
		// known.
		for (const auto& [scene, points] : _pointsOfScenes)
			_points.insert(points.begin(), points.end());
	}

	void CheckObject(const ObjectTemplate& object)
	{
		for (const Owned<Component>& component : object.Components)
		{
			if (const auto* mission = dynamic_cast<const MissionEnvironment*>(component.Get()))
				CheckMission(*mission);
			if (const auto* point = dynamic_cast<const ActionPoint*>(component.Get()))
				CheckEnemies(*point);
		}
		for (const ObjectTemplate& child : object.Children)
			CheckObject(child);
	}

	// For a mission that is referred to as an object and not by an id, which CheckTemplate would
	// have noted.
	void Use(const SceneObject& mission) { _used.insert(mission.Name()); }

	// Where there are families, each mission belongs to one.
	void CheckIsUsed(const Asset& mission)
	{
		// The cast relies on the caller, which passes only assets of the kind ObjectTemplate.
		const auto& object = *static_cast<const ObjectTemplate*>(mission.Record.get());
		// Looks at the template's own components only; a mission in one of its children doesn't
		// count.
		const bool isMission = std::ranges::any_of(object.Components,
			[](const Owned<Component>& component) { return dynamic_cast<const MissionEnvironment*>(component.Get()); });
		if (isMission && _hasFamilies && !_used.contains(mission.Name))
			_reader.AddError(object, "Nothing brings this mission: see Campaign.json and its neighbours.");
	}

	// Checks the missions of a family. Their records name the scene before the places in it.
	void CheckFamily(const Asset& database)
	{
		// While _isFamily is set, CheckTemplate demands a mission in each template that is named.
		// It is reset after the walk, because missions may name other templates too. _hasFamilies
		// stays set for CheckIsUsed.
		_isFamily = _hasFamilies = true;
		Walk(*database.Kind, database.Record.get(), *this);
		_isFamily = false;
		_pointsOfScene = nullptr;
	}

private:
	static void AddPoints(const SceneObject& object, Points& points)
	{
		object.ForAll<SpawnPoint>([&](const SpawnPoint& point) { points.insert(point.Key.View()); });
		for (const SceneObject& child : object.Children())
			AddPoints(child, points);
	}

	void CheckMission(const MissionEnvironment& mission)
	{
		// Leaves here, since the check and the walk below need a configuration.
		if (!mission.MissionConfig)
			return _reader.Refuse(mission.MissionConfig, "What is the player to do here?");
		mission.MissionConfig->Check(_reader);
		Walk(*DescriptionOf<MissionConfig>(), mission.MissionConfig.Get(), *this);
		_pointsOfScene = nullptr; // it may have led to another scene
	}

	// Each group is reported by itself, so one bad group doesn't hide the next. A Count of 0 or a
	// missing Preset is enough for an error.
	void CheckEnemies(const ActionPoint& point)
	{
		if (point.UnitGroupConfigs.IsAbsent())
			_reader.AddError(point, "Without UnitGroupConfigs nobody comes here, and the wave is won at once.");
		for (const WaveUnitGroupConfig& group : point.UnitGroupConfigs)
			if (!group.Preset || group.Count < 1)
				_reader.AddError(group, "Enemies need a Preset and a Count above 0.");
	}

	// Types are told apart by the address of their description. The order of visits matters: a
	// SceneId changes which points are accepted for each SpawnPointId that comes after it. The
	// result is false just for values of the shape Asset.
	bool Visit(const Description& type, const void* value) override
	{
		if (&type == DescriptionOf<SceneId>())
			Enter(*static_cast<const SceneId*>(value));
		if (&type == DescriptionOf<SpawnPointId>())
			CheckPoint(*static_cast<const SpawnPointId*>(value));
		if (&type == DescriptionOf<GameObjectAssetId>())
			CheckTemplate(*static_cast<const GameObjectAssetId*>(value));
		if (&type == DescriptionOf<TimelineCutscenePhaseConfig>())
			CheckCutscene(*static_cast<const TimelineCutscenePhaseConfig*>(value));
		if (&type == DescriptionOf<ResourceContent>())
			CheckReward(*static_cast<const ResourceContent*>(value));
		if (&type == DescriptionOf<WaveConfig>() && static_cast<const WaveConfig*>(value)->ActionPoints.IsEmpty())
			_reader.AddError(*static_cast<const WaveConfig*>(value), "A wave without ActionPoints has no enemies.");
		return type.Shape != Shape::Asset;
	}

	// Without a game configuration or a resource there is nothing to compare, and the reward
	// passes without an error.
	void CheckReward(const ResourceContent& reward)
	{
		const std::shared_ptr<const GameConfig> config = _assets.Find<GameConfig>("config");
		const std::string fault = config && reward.Resource ? FaultOfReward(*reward.Resource, *config) : "";
		if (!fault.empty())
			_reader.AddError(reward, fault);
	}

	// An id that is missing or empty is an error, and so is an object without an ICutscene. An id
	// for which no object is found isn't reported here.
	void CheckCutscene(const TimelineCutscenePhaseConfig& phase)
	{
		const std::shared_ptr<const SceneObject> film = _assets.Find<SceneObject>(phase.CutsceneId.View());
		if (phase.CutsceneId.IsMissingOrEmpty() || (film && !film->Find<ICutscene>()))
			_reader.AddError(phase, Format("{0} is no cutscene.", phase.CutsceneId));
	}

	// An unknown scene sets the pointer to null, so CheckPoint falls back to the points of all
	// scenes. The pointer into the map stays valid, since the map isn't changed after the
	// constructor.
	void Enter(const SceneId& scene)
	{
		const auto known = _pointsOfScenes.find(scene.View());
		_pointsOfScene = known == _pointsOfScenes.end() ? nullptr : &known->second;
	}

	// Other content may have its own places, so nothing is said where none are known.
	void CheckPoint(const SpawnPointId& point)
	{
		// If scene A has the point "Gate" and scene B has "Roof", "Roof" is refused after A was
		// entered, but accepted while no scene is known. A known scene without any points has an
		// empty set, so every name is refused there as long as points exist elsewhere.
		const Points& points = _pointsOfScene ? *_pointsOfScene : _points;
		if (!point.IsMissingOrEmpty() && !_points.empty() && !points.contains(point.View()))
			_reader.Refuse(point, Format("There is no spawn point {0}.{1}", point,
				NearestName(point.View(), points, std::identity()).Question()));
	}

	void CheckTemplate(const GameObjectAssetId& id)
	{
		// Noted before the lookup, and for every walk: a template named inside another mission
		// counts as used, too.
		_used.insert(id.View());
		const std::shared_ptr<const SceneObject> object = _assets.Find<SceneObject>(id.View());
		if (_isFamily && object && !object->Find<MissionEnvironment>())
			_reader.Refuse(id, Format("The template {0} has no mission.", id));
	}

	const Assets& _assets;
	ContentReader& _reader;
	Points _points;
	std::map<std::string_view, Points> _pointsOfScenes;
	// Null means that no scene is known at this point of the walk.
	const Points* _pointsOfScene = nullptr;
	Points _used; // templates
	bool _isFamily = false; // that is being checked
	bool _hasFamilies = false;
};

// The order is needed: objects and families fill the set of used templates, the testers'
// configurations add theirs, and only then can CheckIsUsed tell which missions nobody names. Run
// earlier, it would report missions whose family is still to come.
void CheckMissionsOf(const Assets& assets, const AssetLibrary& loaded, ContentReader& reader)
{
	static constexpr const Description* families[] = {&RecordOf<CampaignMissionDatabase>::Info,
		&RecordOf<EncounterMissionDatabase>::Info, &RecordOf<DazuCampMissionDatabase>::Info,
		&RecordOf<PortalMissionDatabase>::Info, &RecordOf<SideMissionDatabase>::Info, &RecordOf<ArenaMissionDatabase>::Info,
		&RecordOf<EventMissionDatabase>::Info};
	MissionsCheck check(assets, loaded, reader);
	for (const ObjectTemplate* object : loaded.All<ObjectTemplate>())
		check.CheckObject(*object);
	for (const SceneTemplate* scene : loaded.All<SceneTemplate>())
		for (const ObjectTemplate& object : scene->Objects)
			check.CheckObject(object);
	// Each family is a database of one of the kinds above; a new family has to be added to that
	// list, or its missions are reported as unused.
	for (const Asset& asset : loaded.Assets)
		if (asset.Record && std::ranges::find(families, asset.Kind) != std::end(families))
			check.CheckFamily(asset);
	for (const DebugMissionConfiguration* testers : loaded.All<DebugMissionConfiguration>())
		if (testers->MissionEnvironmentPrefab)
			check.Use(*testers->MissionEnvironmentPrefab);
	for (const Asset& asset : loaded.Assets)
		if (asset.Kind == &RecordOf<ObjectTemplate>::Info)
			check.CheckIsUsed(asset);
}

// Hands the function over when the program starts; nothing here calls it directly.
const ContentCheck missionsCheck(&CheckMissionsOf);

} // namespace

} // namespace rooftop

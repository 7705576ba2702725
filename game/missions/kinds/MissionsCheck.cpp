#include "base/records/ContentReader.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneTemplate.h"
#include "game/missions/debug/DebugFightMissionConfig.h"
#include "game/missions/kinds/FightMissionConfig.h"
#include "game/missions/places/ActionPoint.h"
#include "game/missions/places/MissionEnvironment.h"

namespace rooftop {

namespace {

void CheckMission(const MissionEnvironment& mission, ContentReader& reader)
{
	if (!mission.MissionConfig)
		reader.AddError(mission.MissionConfig, "What is the player to do here?");
	const MissionConfig* config = mission.MissionConfig.Get();
	if (const auto* testers = dynamic_cast<const DebugFightMissionConfig*>(config))
	{
		if (!testers->FightMissionConfig)
			reader.AddError(*testers, "Testers need a FightMissionConfig.");
		config = testers->FightMissionConfig.Get();
	}
	const auto* fight = dynamic_cast<const FightMissionConfig*>(config);
	if (!fight)
		return;
	if (fight->Waves.IsEmpty())
		reader.AddError(fight->Waves, "A fight needs waves.");
	for (const WaveConfig& wave : fight->Waves)
		if (wave.ActionPoints.IsEmpty())
			reader.AddError(wave, "A wave without ActionPoints has no enemies.");
}

void CheckPoint(const ActionPoint& point, ContentReader& reader)
{
	for (const WaveUnitGroupConfig& group : point.UnitGroupConfigs)
		if (!group.Preset || group.Count < 1)
			reader.AddError(group, "Enemies need a Preset and a Count above 0.");
}

void CheckObject(const ObjectTemplate& object, ContentReader& reader)
{
	for (const Owned<Component>& component : object.Components)
	{
		if (const auto* mission = dynamic_cast<const MissionEnvironment*>(component.Get()))
			CheckMission(*mission, reader);
		if (const auto* point = dynamic_cast<const ActionPoint*>(component.Get()))
			CheckPoint(*point, reader);
	}
	for (const ObjectTemplate& child : object.Children)
		CheckObject(child, reader);
}

void CheckMissions(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const Asset& asset : loaded.Assets)
	{
		if (asset.Kind == &RecordOf<ObjectTemplate>::Info && asset.Record)
			CheckObject(*static_cast<const ObjectTemplate*>(asset.Record.get()), reader);
		if (asset.Kind == &RecordOf<SceneTemplate>::Info && asset.Record)
			for (const ObjectTemplate& object : static_cast<const SceneTemplate*>(asset.Record.get())->Objects)
				CheckObject(object, reader);
	}
}

const ContentCheck missionsCheck(&CheckMissions);

} // namespace

} // namespace rooftop

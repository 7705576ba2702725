/*
 * Looks through loaded object and scene templates for missions and action points that are set up
 * wrongly, and reports each finding to the reader. The path goes from an asset to its objects,
 * then through components and child objects, and from a mission into its phases, including groups
 * within groups. An error doesn't stop the walk, so one run can report several.
 */
#include "base/records/ContentReader.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneTemplate.h"
#include "game/missions/phases/PhaseGroup.h"
#include "game/missions/phases/PlayerLaunchSkillPhase.h"
#include "game/missions/places/ActionPoint.h"
#include "game/missions/places/MissionEnvironment.h"
#include "game/missions/waves/InfiniteWavesPhase.h"
#include "game/missions/waves/SingleWavePhase.h"
#include "game/missions/waves/WavesPhase.h"

namespace rooftop {

namespace {

void CheckWave(const WaveConfig& wave, ContentReader& reader)
{
	if (wave.ActionPoints.IsEmpty())
		reader.AddError(wave, "A wave without ActionPoints has no enemies.");
}

void CheckWaves(const List<WaveConfig>& waves, ContentReader& reader)
{
	if (waves.IsEmpty())
		reader.AddError(waves, "A fight needs waves.");
	for (const WaveConfig& wave : waves)
		CheckWave(wave, reader);
}

// Declared ahead because CheckPhases and CheckPhase call each other: a group's phases are checked
// like those of a mission.
void CheckPhases(const List<Owned<IPhaseConfig>>& phases, ContentReader& reader);

void CheckPhase(const IPhaseConfig& phase, ContentReader& reader)
{
	// The tests don't exclude one another. A config that matches several of these types gets the
	// check of each, such as one for its spawn point and one for its waves.
	if (const auto* group = dynamic_cast<const PhaseGroupConfig*>(&phase))
		CheckPhases(group->Phases, reader);
	if (const auto* fight = dynamic_cast<const WavePhaseConfig*>(&phase); fight && fight->SpawnPointId.IsMissing())
		reader.AddError(fight->SpawnPointId, "A fight needs a SpawnPointId, or nobody knows where its kills count.");
	if (const auto* fight = dynamic_cast<const SingleWavePhaseConfig*>(&phase))
		CheckWave(fight->Wave, reader);
	if (const auto* fight = dynamic_cast<const WavesPhaseConfig*>(&phase))
		CheckWaves(fight->WavesConfig, reader);
	if (const auto* fight = dynamic_cast<const InfiniteWavesPhaseConfig*>(&phase))
		CheckWaves(fight->WavesConfig, reader);
	if (const auto* launch = dynamic_cast<const PlayerLaunchSkillPhaseConfig*>(&phase); launch && !launch->Skill)
		reader.AddError(launch->Skill, "Which Skill?");
}

// An empty group would never end.
void CheckPhases(const List<Owned<IPhaseConfig>>& phases, ContentReader& reader)
{
	if (phases.IsEmpty())
		reader.AddError(phases, "This needs phases.");
	// An empty entry is reported here, so CheckPhase can take a reference.
	for (const Owned<IPhaseConfig>& phase : phases)
		if (phase)
			CheckPhase(*phase, reader);
		else
			reader.AddError(phase, "This is no phase.");
}

void CheckPoint(const ActionPoint& point, ContentReader& reader)
{
	// A Count of 0 is an error and 1 is enough. A group that lacks both a Preset and a Count gets
	// one error, not two.
	for (const WaveUnitGroupConfig& group : point.UnitGroupConfigs)
		if (!group.Preset || group.Count < 1)
			reader.AddError(group, "Enemies need a Preset and a Count above 0.");
}

void CheckObject(const ObjectTemplate& object, ContentReader& reader)
{
	for (const Owned<Component>& component : object.Components)
	{
		if (const auto* mission = dynamic_cast<const MissionEnvironment*>(component.Get()))
			CheckPhases(mission->Phases, reader);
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
		// Kind is compared by address with the type's record info. Only that match makes the
		// static_cast of the untyped record valid.
		if (asset.Kind == &RecordOf<ObjectTemplate>::Info && asset.Record)
			CheckObject(*static_cast<const ObjectTemplate*>(asset.Record.get()), reader);
		if (asset.Kind == &RecordOf<SceneTemplate>::Info && asset.Record)
			for (const ObjectTemplate& object : static_cast<const SceneTemplate*>(asset.Record.get())->Objects)
				CheckObject(object, reader);
	}
}

// CheckMissions has no direct caller here: it is handed over by its address when this constant is
// constructed.
const ContentCheck missionsCheck(&CheckMissions);

} // namespace

} // namespace rooftop

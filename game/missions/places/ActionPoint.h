#pragma once

#include "engine/scene/Component.h"
#include "game/missions/places/ISpawnBehaviour.h"
#include "game/missions/SpawnVariantsConfig.h"

namespace rooftop {

struct UnitPreset;

struct WaveUnitGroupConfig
{
	int Count = 0;
	std::shared_ptr<const UnitPreset> Preset;
	List<Owned<ISpawnBehaviour>> SpawnBehaviours = Empty;

	DESCRIBED(WaveUnitGroupConfig)
};

// Where some enemies of a wave stand. They are numbered from 0, group by group.
class ActionPoint : public Component
{
public:
	List<WaveUnitGroupConfig> UnitGroupConfigs;
	rooftop::SpawnVariantType SpawnVariantType = rooftop::SpawnVariantType::Circle;
	Ref<SceneObject> InstancePoint; // where they are born and come from, such as a door; otherwise where they stand

	void Construct(const SpawnVariantsConfig& spawnVariants) { _spawnVariants = &spawnVariants; }

	int GetTotalUnitsCount() const;
	const WaveUnitGroupConfig& GetUnitGroup(int unitIndex) const; // each unit's preset and what is special about it

	// Where he stands. Each answer differs a little.
	SpawnPlace GetActionPointInfo(int unitIndex) const;

	// Where he is born.
	SpawnPlace GetInstancePointInfo(int unitIndex) const;

	DESCRIBED(ActionPoint)

private:
	const SpawnVariantsConfig* _spawnVariants = nullptr;
};

} // namespace rooftop

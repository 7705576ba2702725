#pragma once

#include "engine/scene/Component.h"
#include "game/missions/places/ISpawnBehaviour.h"

namespace rooftop {

class IUnitFactory;
struct UnitPreset;

// Somebody stands here for as long as the place does. He belongs to no side.
class SpawnEnvironmentNPCPlaceholderView : public Component
{
public:
	std::shared_ptr<const rooftop::UnitPreset> UnitPreset;
	List<Owned<ISpawnBehaviour>> SpawnBehaviours = Empty;

	void Construct(IUnitFactory& units) { _units = &units; }

	void WhenStarted() override;

	DESCRIBED(SpawnEnvironmentNPCPlaceholderView)

private:
	IUnitFactory* _units = nullptr;
};

} // namespace rooftop

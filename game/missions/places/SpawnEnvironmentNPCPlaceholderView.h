#pragma once

#include "base/maths/Color.h"
#include "engine/scene/Component.h"
#include "game/missions/places/ISpawnBehaviour.h"

namespace rooftop {

class IUnitFactory;
struct UnitPreset;

// Marks for authors where somebody stands.
class SpawnEnvironmentUnitPlaceholderView : public Component
{
public:
	rooftop::Color Color = {0, 0, 1, 1}; // of the sphere that they see there
	float SphereRadius = 1;
	List<Owned<ISpawnBehaviour>> SpawnBehaviours = Empty;

	DESCRIBED(SpawnEnvironmentUnitPlaceholderView)
};

// Somebody stands here for as long as the place does. He belongs to no side.
class SpawnEnvironmentNPCPlaceholderView : public SpawnEnvironmentUnitPlaceholderView
{
public:
	std::shared_ptr<const rooftop::UnitPreset> UnitPreset;

	void Construct(IUnitFactory& units) { _units = &units; }

	void WhenStarted() override;

	DESCRIBED(SpawnEnvironmentNPCPlaceholderView)

private:
	IUnitFactory* _units = nullptr;
};

} // namespace rooftop

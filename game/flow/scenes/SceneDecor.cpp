/*
 * Changes scene objects when they come to life: one component hides decoration within a radius,
 * the others act only if their feature is on. FeatureDecor makes that check and leaves the effect
 * to the Change of the derived class.
 */
#include "game/flow/scenes/SceneDecor.h"

#include "base/container/Container.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/rendering/LodGroup.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"

namespace rooftop {

DESCRIBE_DERIVED(EnvironmentDecorDisabler, Component, Radius)
DESCRIBE_DERIVED(FeatureDecor, Component, FeatureId)
DESCRIBE_DERIVED(GameEnvironmentDisabler, FeatureDecor)
DESCRIBE_DERIVED(MaterialChanger, FeatureDecor, MeshRenderers, Material)

// Objects that share an LOD group count as one thing.
void EnvironmentDecorDisabler::WhenCreated()
{
	const LayerMask decor = Layers::Current().Mask({"EnvironmentDecor"});
	std::vector<Collider*> found;
	std::size_t count = 0;
	// A full buffer may have cut the result short, so the search repeats with more room: 64
	// places, then 192, then 448. It ends once some stay unused.
	while (count == found.size()) // there may be more
	{
		found.resize(2 * count + 64);
		count = Physics::Current().FindIn(found, Volume::Sphere(Object().Position(), Radius), decor).size();
	}
	found.resize(count);
	for (Collider* near : found)
		if (auto* group = near->Object().FindInParents<LodGroup>())
			group->Object().SetActive(false);
}

void FeatureDecor::WhenEnabled()
{
	// Construct must have run before this, as the pointer starts out null.
	if (_features->Get().Find(FeatureId).value_or(false))
		Change();
}

void GameEnvironmentDisabler::Change() { Object().SetActive(false); }

void MaterialChanger::Change()
{
	// The whole material list is replaced, so a mesh that had several ends up with one.
	for (const Ref<SkinnedMeshRenderer>& mesh : MeshRenderers)
		if (mesh)
			mesh->Materials = {Material};
}

} // namespace rooftop

/*
 * Keeps track of the suitcases that are enabled, by rarity, so that they can all be destroyed at
 * once.
 */
#include "game/city/loot/SuitcasesService.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

void SuitcasesService::RegisterSuitcase(Rarity rarity, SceneObject& suitcase)
{
	_suitcaseStorage[rarity].push_back(suitcase);
}

void SuitcasesService::UnregisterSuitcase(Rarity rarity, SceneObject& suitcase)
{
	// A suitcase that isn't in the list is ignored.
	std::erase(_suitcaseStorage[rarity], Ref<SceneObject>(suitcase));
}

void SuitcasesService::ForceDestroySuitcases()
{
	// The storage is emptied before the loop, because a destroyed suitcase may unregister itself
	// and would otherwise change the list being walked.
	for (const auto& [rarity, suitcases] : std::exchange(_suitcaseStorage, {}))
		for (const Ref<SceneObject>& suitcase : suitcases)
			if (suitcase)
				suitcase->Destroy();
}

} // namespace rooftop

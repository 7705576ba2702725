/*
 * Declares the register of suitcases, which destroys those still listed when the scene is left.
 */
#pragma once

#include "base/Ref.h"
#include "game/city/ISuitcases.h"
#include "game/core/ISceneTenant.h"

#include <map>

namespace rooftop {

class SuitcasesService final : public ISuitcasesService, public ISceneTenant
{
public:
	void RegisterSuitcase(Rarity rarity, SceneObject& suitcase) override;
	void UnregisterSuitcase(Rarity rarity, SceneObject& suitcase) override;
	void ForceDestroySuitcases() override;
	void LeaveScene() override { ForceDestroySuitcases(); }

private:
	// A suitcase may be gone while its Ref is still here, so check each one before use.
	std::map<Rarity, std::vector<Ref<SceneObject>>> _suitcaseStorage;
};

} // namespace rooftop

#pragma once

#include "base/Ref.h"
#include "game/city/ISuitcases.h"

#include <map>

namespace rooftop {

class SuitcasesService final : public ISuitcasesService
{
public:
	void RegisterSuitcase(Rarity rarity, SceneObject& suitcase) override;
	void UnregisterSuitcase(Rarity rarity, SceneObject& suitcase) override;
	void ForceDestroySuitcases() override;

private:
	std::map<Rarity, std::vector<Ref<SceneObject>>> _suitcaseStorage;
};

} // namespace rooftop

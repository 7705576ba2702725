#pragma once

#include "game/city/loot/SceneLootBox.h"

namespace rooftop {

class Animator;
class Renderer;

// All times are seconds.
struct LootBoxConfig
{
	float TimeToStart = 0;     // from the lid's opening until it begins to dissolve
	float TimeToDisappear = 0; // how long it takes to dissolve

	DESCRIBED(LootBoxConfig)
};

// A chest. Its lid opens, and it dissolves.
class ChestLootBox : public SceneLootBox
{
public:
	std::shared_ptr<const rooftop::LootBoxConfig> LootBoxConfig;
	List<Ref<Renderer>> Renderers = Empty;    // whose materials can dissolve
	Ref<rooftop::Animator> Animator;
	List<Ref<Renderer>> VfxRenderers = Empty; // its glow, which fades

	rooftop::LootBoxType LootBoxType() const override { return LootBoxType::Chest; }
	OpenedBoxes& OpenedIn(LootBoxProgressState& progress) const override;
	void SetCollected() override;

	DESCRIBED(ChestLootBox)

protected:
	Flow<> OpenLootBox() override;

private:
	Flow<> DissolveLootBox();
	void SetVfxAlpha(float alpha);
};

} // namespace rooftop

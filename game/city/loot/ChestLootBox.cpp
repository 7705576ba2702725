/*
 * Opens a chest in three steps: OpenLootBox saves and announces it, triggers the lid's animation
 * and then hands over to DissolveLootBox, which drives the materials frame by frame. SetCollected
 * takes the shorter way and switches the object off.
 */
#include "game/city/loot/ChestLootBox.h"

#include "engine/animation/Animator.h"
#include "engine/flow/Waits.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/SoundKey.h"
#include "game/core/GameTime.h"
#include "metagame/core/AnalyticEvent.h"
#include "metagame/state/LootBoxProgressState.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(LootBoxConfig, TimeToStart, TimeToDisappear)
DESCRIBE_DERIVED(ChestLootBox, SceneLootBox, LootBoxConfig, Renderers, Animator, VfxRenderers)

SceneLootBox::OpenedBoxes& ChestLootBox::OpenedIn(LootBoxProgressState& progress) const { return progress.OpenedChest; }

void ChestLootBox::SetCollected()
{
	SceneLootBox::SetCollected();
	Object().SetActive(false);
}

Flow<> ChestLootBox::OpenLootBox()
{
	SaveAndTell(AnalyticEvent::LocationLootboxOpened, SoundKey("ChestLootBox_OpenChest"));
	Animator->SetTrigger("Open");
	return DissolveLootBox();
}

Flow<> ChestLootBox::DissolveLootBox()
{
	static const ShaderProperty DissolveValue("_DissolveValue");
	const float duration = LootBoxConfig->TimeToDisappear;
	if (LootBoxConfig->TimeToStart > 0)
		co_await Seconds(LootBoxConfig->TimeToStart);
	// The value stays below 1, since the loop ends before time reaches the duration. A duration of
	// 0 skips the loop, so nothing is divided by it.
	for (float time = 0; time < duration; time += FrameTime())
	{
		for (const Ref<Renderer>& renderer : Renderers)
			renderer->OwnMaterial().Floats[DissolveValue] = time / duration;
		// With a duration of 3 the glow is untouched for the first second, has an alpha of 0.5 at
		// 1.5 seconds and is gone from 2 on, a second before the dissolve ends.
		SetVfxAlpha(duration - time - 1);
		co_await NextFrame();
	}
}

void ChestLootBox::SetVfxAlpha(float alpha)
{
	static const ShaderProperty Alpha("_Alpha");
	if (alpha > 1)
		return;
	for (const Ref<Renderer>& renderer : VfxRenderers)
		renderer->OwnMaterial().Floats[Alpha] = std::max(alpha, 0.0f);
}

} // namespace rooftop
